/*
 * Adds the screens of the endless trial to CtrlGameCopy. The keys are the names by which other
 * code opens them, as in CtrlGameCopy.gameCopyEndlessTrialRankMain.load().
 */
import type { Screens } from '#app/controller/added-screens';
import { GameCopyEndlessTrialChooseBuff } from './choose-buff';
import { GameCopyEndlessTrial } from './endless-trial';
import { GameCopyEndlessTrialRankMain } from './rank-main';
import { GameCopyEndlessTrialRewardPreview } from './reward-preview';

const screens = {
  gameCopyEndlessTrial: GameCopyEndlessTrial,
  gameCopyEndlessTrialRankMain: GameCopyEndlessTrialRankMain,
  gameCopyEndlessTrialRewardPreview: GameCopyEndlessTrialRewardPreview,
  gameCopyEndlessTrialChooseBuff: GameCopyEndlessTrialChooseBuff,
};

export default { CtrlGameCopy: screens };

/**
 * Derives the types from the object above, so a new entry there is typed without a change here.
 */
declare module '..' {
  interface CtrlGameCopy extends Screens<typeof screens> {}
}
