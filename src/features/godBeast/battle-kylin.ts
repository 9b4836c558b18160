import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Options of battles against the kylin. A victory only shows the rewards. */
export default {
  [enumBattleType.kyLin]: {
    showVictory: ({ report }) => DI.CtrlMgr.CtrlTip.showRewardGet(report.cmdBattleReward?.reward?.tlCmdGoods),
  },
} satisfies BattleModes;
