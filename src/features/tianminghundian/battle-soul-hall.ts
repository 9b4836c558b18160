import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles for the souls of heroes. Their stages are not known outside the hall. */
export default {
  [enumBattleType.tianminghundian]: { scene: 102, canBeLeft: true },
} satisfies BattleModes;
