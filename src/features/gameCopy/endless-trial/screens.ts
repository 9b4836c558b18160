import type { Screens } from '#app/controller/added-screens';
import { GameCopyEndlessTrial } from './game-copy-endless-trial';
import { GameCopyEndlessTrialChooseBuff } from './game-copy-endless-trial-choose-buff';
import { GameCopyEndlessTrialRankMain } from './game-copy-endless-trial-rank-main';
import { GameCopyEndlessTrialRewardPreview } from './game-copy-endless-trial-reward-preview';

const screens = {
  gameCopyEndlessTrial: GameCopyEndlessTrial,
  gameCopyEndlessTrialRankMain: GameCopyEndlessTrialRankMain,
  gameCopyEndlessTrialRewardPreview: GameCopyEndlessTrialRewardPreview,
  gameCopyEndlessTrialChooseBuff: GameCopyEndlessTrialChooseBuff,
};

export default { CtrlGameCopy: screens };

declare module '..' {
  interface CtrlGameCopy extends Screens<typeof screens> {}
}
