import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { crazyThousandPoolId } from '#app/enum/summon';
import type {
  CmdSummonCrazyThousandInfoRspMsg,
  CmdSummonCrazyThousandSaveRspMsg,
  CmdSummonCrazyThousandTakeRspMsg,
  CmdSummonVO,
} from '#app/generated/messages';
import {
  RequestSummonCrazyThousandInfo,
  RequestSummonCrazyThousandSave,
  RequestSummonCrazyThousandTake,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SUMMON_CRAZY_THOUSAND_INFO]: [state: CmdSummonCrazyThousandInfoRspMsg];
  }
}

/** Event with a thousand draws. Each queue keeps the heroes of one ten-draw, and the player takes one or two queues. */
export class CrazyThousand extends ModelBehavior {
  readonly crazyThousandPoolId = crazyThousandPoolId;
  /** Latest state of the event. The heroes of each queue are sorted by stars. */
  crazyThousandInfo: CmdSummonCrazyThousandInfoRspMsg | undefined;
  /** Queue of the next draws, from 1. */
  crazyThousandNum = 0;

  override async exit(): Promise<void> {
    await super.exit();
    this.crazyThousandInfo = undefined;
    this.crazyThousandNum = 0;
  }

  async CmdSummonCrazyThousandInfoReqMsg(): Promise<CmdSummonCrazyThousandInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestSummonCrazyThousandInfo());
    if (!answer) return undefined;
    for (const { tlCmdGoods } of answer.group) tlCmdGoods.sort(bestFirst);
    this.crazyThousandInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SUMMON_CRAZY_THOUSAND_INFO, answer);
    return answer;
  }

  /** Stores a ten-draw. The heroes stay undecided until the player keeps them or draws again. */
  takeTenDrawn(item: CmdSummonVO[], index: number | undefined): void {
    const info = this.crazyThousandInfo;
    if (info) Object.assign(info, { times: info.times - 10, item, index });
  }

  /** Keeps the latest ten heroes in a queue. This is final. */
  async CmdSummonCrazyThousandSaveReqMsg(
    index: number,
  ): Promise<CmdSummonCrazyThousandSaveRspMsg | undefined> {
    // An unanswered draw would replace the heroes first.
    const answer = await DI.ModelMgr.ModelSummon.draw(new RequestSummonCrazyThousandSave({ index }));
    if (answer) void this.CmdSummonCrazyThousandInfoReqMsg();
    return answer;
  }

  /** Takes the heroes of these queues. Heroes of up to three stars are converted to other goods. */
  async CmdSummonCrazyThousandTakeReqMsg(
    index: readonly number[],
  ): Promise<CmdSummonCrazyThousandTakeRspMsg | undefined> {
    const answer = await sendOnce(new RequestSummonCrazyThousandTake({ index }));
    if (!answer) return undefined;
    void this.CmdSummonCrazyThousandInfoReqMsg();
    const heroes = (answer.reward?.tlCmdGoods ?? []).filter(({ refId }) => starsOf(refId) > 3);
    DI.CtrlMgr.CtrlTip.showRewardSpGet([...heroes, ...(answer.resolveReward?.tlCmdGoods ?? [])]);
    return answer;
  }
}

/** Returns 0 for other goods. */
function starsOf(heroId: number): number {
  return DI.Ref.RefMgrmonsterRef.getRef('refId', heroId)?.initialStar ?? 0;
}

export function bestFirst(one: Goods, other: Goods): number {
  for (const { refId } of [one, other]) if (!starsOf(refId)) FW.Log.error('武将表不存在', refId);
  return starsOf(other.refId) - starsOf(one.refId) || one.refId - other.refId;
}
