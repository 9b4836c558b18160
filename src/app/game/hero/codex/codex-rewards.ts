import { DI } from '#app/controller/di';
import { RequestMonsterHasInfo, RequestMonsterHasTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

/**
 * Returns the heroes whose codex reward can be claimed. Each hero gives one when the player gets him for the first
 * time.
 */
export function claimableRewards(): readonly number[] {
  return DI.ModelMgr.ModelBag.tlLgRefId ?? [];
}

/** Requests the claimable rewards. Returns false if the server doesn't answer. */
export async function askForRewards(): Promise<boolean> {
  const answer = await DI.Net.send(new RequestMonsterHasInfo());
  if (answer) DI.ModelMgr.ModelBag.tlLgRefId = answer.refId;
  return !!answer;
}

/** Claims the rewards of some heroes and shows them. */
export async function takeRewards(refId: readonly number[]): Promise<boolean> {
  const answer = await sendOnce(new RequestMonsterHasTakeReward({ refId: [...refId] }));
  if (!answer) return false;
  DI.ModelMgr.ModelBag.tlLgRefId = answer.refId;
  DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  return true;
}
