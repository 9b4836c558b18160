import { DI } from '#app/controller/di';
import { RequestMonsterHasInfo, RequestMonsterHasTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

/** Every hero whom the player meets for the first time brings a reward. These still wait for him. */
export function claimableRewards(): readonly number[] {
  return DI.ModelMgr.ModelBag.tlLgRefId ?? [];
}

/** Asks which ones there are. False when the server does not answer. */
export async function askForRewards(): Promise<boolean> {
  const answer = await DI.Net.send(new RequestMonsterHasInfo());
  if (answer) DI.ModelMgr.ModelBag.tlLgRefId = answer.refId;
  return !!answer;
}

/** Takes those of some heroes and shows what was in them. */
export async function takeRewards(refId: readonly number[]): Promise<boolean> {
  const answer = await sendOnce(new RequestMonsterHasTakeReward({ refId: [...refId] }));
  if (!answer) return false;
  DI.ModelMgr.ModelBag.tlLgRefId = answer.refId;
  DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  return true;
}
