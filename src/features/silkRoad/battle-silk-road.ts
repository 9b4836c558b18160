import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';
import { FW } from '#framework/fw';

/** The desert that the road leads through. */
const scene = 1010;

/** After the robbery of a caravan the player sees only what it has brought. */
const showReward: BattleMode['showVictory'] = ({ report }) => {
  DI.CtrlMgr.CtrlTip.showRewardGet(report.cmdBattleReward?.reward?.tlCmdGoods);
};

/** Battles for the caravans. Nobody can lose the one against the golden camel. */
export default {
  [enumBattleType.silkAtk]: { scene, showVictory: showReward },
  [enumBattleType.silkDef]: { scene, hasResult: false },
  [enumBattleType.silkBoss]: {
    enemyTitle: () => FW.G_W('黄金骆驼'),
    isWon: () => true,
    showVictory: showReward,
  },
} satisfies BattleModes;
