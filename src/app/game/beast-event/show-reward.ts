import { DI } from '#app/controller/di';
import type { CmdGoodsList } from '#app/generated/messages';

/** Shows what an answer has brought. Gives whether there was an answer. */
export function showReward(answer: { reward: CmdGoodsList | null } | undefined): boolean {
  if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  return !!answer;
}
