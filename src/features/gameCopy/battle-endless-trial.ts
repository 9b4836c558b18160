import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleModes } from '#app/game/battle/battle-mode';

/**
 * Options of battles in the endless trial. Its model resumes running waves, and shows the result of the whole trial.
 */
export default {
  [enumBattleType.endlessTrail]: {
    enemyTitle: stageName => stageName,
    endButton: {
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
