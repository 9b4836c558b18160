import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Options of battles in the hidden valleys of the grassland. */
export default {
  [enumBattleType.Grassland_MiJing]: { canBeLeft: true },
} satisfies BattleModes;
