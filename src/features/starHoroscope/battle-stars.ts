import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles of three players against the guardian of a star. */
export default { [enumBattleType.xingchentiaozhan]: { scene: 107 } } satisfies BattleModes;
