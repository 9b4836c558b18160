import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles for a seat on the peak. */
export default { [enumBattleType.culmination]: { scene: 1011 } } satisfies BattleModes;
