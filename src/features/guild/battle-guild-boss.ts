import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';
import { FW } from '#framework/fw';

/** Options of battles against the boss of a guild. Only the damage counts, so every battle is a victory. */
export default {
  [enumBattleType.guildBoss]: {
    enemyTitle: (_stageName, { stageRefId }) =>
      FW.G_W(DI.Ref.RefMgrguildBossRef.getRef('stageRefId', stageRefId)?.name ?? ''),
    canBeLeft: true,
    isWon: () => true,
  },
} satisfies BattleModes;
