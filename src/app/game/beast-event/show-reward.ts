import { DI } from '#app/controller/di';
import type { CmdGoodsList } from '#app/generated/messages';

/** Shows the reward of an answer. Returns whether there was an answer. */
export function showReward(answer: { reward: CmdGoodsList | null } | undefined): boolean {
  if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  return !!answer;
}
