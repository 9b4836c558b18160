import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';
import { FW } from '#framework/fw';

/** Battles against the boss of a guild. They are about how much harm is done: nobody can lose them. */
export default {
  [enumBattleType.guildBoss]: {
    enemyTitle: (_stageName, { stageRefId }) =>
      FW.G_W(DI.Ref.RefMgrguildBossRef.getRef('stageRefId', stageRefId)?.name ?? ''),
    canBeLeft: true,
    isWon: () => true,
  },
} satisfies BattleModes;
