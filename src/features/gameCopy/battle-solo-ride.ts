import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';
import { FW } from '#framework/fw';

/** Options of battles in the solo ride, against teams of other players or the army of a stage. */
export default {
  [enumBattleType.expedition]: {
    canBeLeft: true,
    enemyTitle: (stageName, { rightBattleInfo }) => rightBattleInfo.playerInfo.name || FW.G_W(stageName),
  },
} satisfies BattleModes;
