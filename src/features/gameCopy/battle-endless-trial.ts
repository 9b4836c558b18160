import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/** Waves of the endless trial. Its model takes up those that still run, and shows how the trial has ended. */
export default {
  [enumBattleType.endlessTrail]: {
    enemyTitle: stageName => stageName,
    endKey: {
      title: '退出战斗',
      run: () => DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialGiveUpReqMsg(),
    },
    setIsShown: isShown => {
      DI.ModelMgr.ModelGameCopyEndlessTrial.ishowBattle = isShown;
    },
    hasResult: false,
    resume: () => {},
  },
} satisfies BattleModes;
