import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';
import { FW } from '#framework/fw';

/** The desert around the road. */
const scene = 1010;

/** Shows only the reward instead of a result screen. */
const showReward: BattleMode['showVictory'] = ({ report }) => {
  DI.CtrlMgr.CtrlTip.showRewardGet(report.cmdBattleReward?.reward?.tlCmdGoods);
};

/** The battle against the gold camel can't be lost. */
export default {
  [enumBattleType.silkAtk]: { scene, showVictory: showReward },
  [enumBattleType.silkDef]: { scene, hasResult: false },
  [enumBattleType.silkBoss]: {
    enemyTitle: () => FW.G_W('黄金骆驼'),
    isWon: () => true,
    showVictory: showReward,
  },
} satisfies BattleModes;
