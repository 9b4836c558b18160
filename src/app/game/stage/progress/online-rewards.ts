import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdOnlineRewardInfoRspMsg, CmdOnlineRewardTakeRspMsg } from '#app/generated/messages';
import { RequestOnlineRewardInfo, RequestOnlineRewardTake } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has claimed online rewards. */
    [DIEventType.ONLINE_REWARD]: [answer: CmdOnlineRewardTakeRspMsg];
  }
}

type OnlineReward = RefRow<'onlineRewardRef'>;

/** State of today's online rewards. */
interface OnlineRewardInfo {
  onlineReceivedId: readonly number[];
  canReceived: boolean;
  /** Whether all rewards of the day are claimed. */
  finished: boolean;
  canReceivedRefs: readonly OnlineReward[];
  /** The next reward that isn't claimable yet. */
  nextTargetRef: OnlineReward | undefined;
}

/** Rewards for the daily online time, which `ModelTime` counts. */
export class OnlineRewards extends ModelBehavior {
  override readonly tables = ['onlineRewardRef'] as const;

  /** Ids of the rewards that were claimed today. */
  onlineReceivedId: readonly number[] = [];

  getOnlineRewardInfo(): OnlineRewardInfo {
    const { onlineReceivedId } = this;
    const { onlineTimeToday } = DI.ModelMgr.ModelTime;
    const left = DI.Ref.RefMgronlineRewardRef.getRefAll().filter(
      ({ refId }) => !onlineReceivedId.includes(refId),
    );
    const canReceivedRefs = left.filter(({ time }) => time <= onlineTimeToday);
    return {
      onlineReceivedId,
      canReceived: canReceivedRefs.length > 0,
      finished: left.length === 0,
      canReceivedRefs,
      nextTargetRef: left.find(({ time }) => time > onlineTimeToday),
    };
  }

  /** Requests the claimed rewards. `ModelTime` requests the online time itself. */
  async CmdOnlineRewardInfoReqMsg(): Promise<CmdOnlineRewardInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestOnlineRewardInfo());
    if (answer?.cmdOnlineInfo) this.onlineReceivedId = answer.cmdOnlineInfo.receivedId;
    return answer;
  }

  async CmdOnlineRewardTakeReqMsg(refId: readonly number[]): Promise<CmdOnlineRewardTakeRspMsg | undefined> {
    const answer = await sendOnce(new RequestOnlineRewardTake({ refId: [...refId] }));
    if (!answer) return undefined;
    this.onlineReceivedId = [...this.onlineReceivedId, ...answer.refId];
    if (answer.reward) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.ONLINE_REWARD, answer);
    return answer;
  }
}
