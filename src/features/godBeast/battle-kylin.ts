import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Battles against the kylin. Whoever wins sees only what it has brought. */
export default {
  [enumBattleType.kyLin]: {
    showVictory: ({ report }) => DI.CtrlMgr.CtrlTip.showRewardGet(report.cmdBattleReward?.reward?.tlCmdGoods),
  },
} satisfies BattleModes;
