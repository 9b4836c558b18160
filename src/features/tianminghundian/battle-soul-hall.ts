import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles for the souls of heroes. */
export default {
  [enumBattleType.tianminghundian]: { canBeLeft: true },
} satisfies BattleModes;
