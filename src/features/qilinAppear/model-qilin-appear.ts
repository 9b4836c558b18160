/*
 * Sends the event's requests and keeps the answers that several screens need: the end time, the
 * hunt's data and the array's data. Spirit and array answers replace what is stored, and a wish
 * changes the stored hunt data in place. Board answers are just returned, so their callers must
 * hold them. A failed request leaves the stored values as they were, and `exit` clears them.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { showReward } from '#app/game/beast-event/show-reward';
import type { KyLinBoxType, KyLinDiceType } from '#app/generated/enums';
import type {
  CmdKyLinBuySpecialDiceRspMsg,
  CmdKyLinTanBaoInfoRspMsg,
  CmdKyLinTanSuoInfoRspMsg,
  CmdKyLinUseDiceRspMsg,
  CmdKyLinZhenLingInfoRspMsg,
  CmdKyLinZhiZhenInfoRspMsg,
  CmdMonsterVO,
} from '#app/generated/messages';
import {
  RequestKyLinBoxReward,
  RequestKyLinBuySpecialDice,
  RequestKyLinLottery,
  RequestKyLinResetting,
  RequestKyLinSelectLike,
  RequestKyLinShowBattle,
  RequestKyLinStageInfo,
  RequestKyLinTanBaoInfo,
  RequestKyLinTanSuoInfo,
  RequestKyLinUseDice,
  RequestKyLinZhenLingActivation,
  RequestKyLinZhenLingInfo,
  RequestKyLinZhiZhenInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { TimeUtil } from '#app/utils/time-util';

/**
 * Requests of the fiery kirin event. Shows rewards that no screen shows. Requests return `undefined` if the server
 * refuses them.
 */
export class ModelQilinAppear extends ModelBehavior {
  declare static readonly instance: ModelQilinAppear;

  /** In milliseconds. 0 until the spirit's data has loaded. */
  endTime = 0;
  /**
   * Unset until the hunt's data has loaded. Wishes update its `groupList`.
   */
  tanBaoInfo: CmdKyLinTanBaoInfoRspMsg | undefined;
  /**
   * Replaced by each successful array request; it can be older than the last attempt to load it.
   */
  zhenFaInfo: CmdKyLinZhiZhenInfoRspMsg | undefined;

  /**
   * The fields are cleared after the base class has finished, and must be, or the next session
   * would start with this one's end time and data.
   */
  override async exit(): Promise<void> {
    await super.exit();
    this.endTime = 0;
    this.tanBaoInfo = undefined;
    this.zhenFaInfo = undefined;
  }

  /** Returns the event's remaining time as a text. */
  getEndTime(): string {
    // Rounds up, so 1500 ms left shows as 2 seconds and the text reaches zero no earlier than the
    // event ends. A past or unloaded end time gives 0 instead of a negative number.
    const left = Math.max(Math.ceil((this.endTime - TimeUtil.now()) / 1000), 0);
    return TimeUtil.timeSec2HMSStr22(left);
  }

  // ---- Spirit

  async CmdKyLinZhenLingInfoReqMsg(): Promise<CmdKyLinZhenLingInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestKyLinZhenLingInfo());
    if (answer) this.endTime = Number(answer.endTime);
    return answer;
  }

  /**
   * Callback form for `toPromise`. `tell` is also called with `undefined` after a refusal, so
   * whoever waits for it isn't left waiting.
   */
  async CmdKyLinZhenLingInfoReqMsgCallBack(
    tell: (answer: CmdKyLinZhenLingInfoRspMsg | undefined) => void,
  ): Promise<void> {
    tell(await this.CmdKyLinZhenLingInfoReqMsg());
  }

  async CmdKyLinZhenLingActivationReqMsg(): Promise<boolean> {
    return showReward(await DI.Net.send(new RequestKyLinZhenLingActivation()));
  }

  /** Returns the id of a battle that demonstrates the beast's skills. */
  async CmdKyLinShowBattleReqMsg(): Promise<string | undefined> {
    return (await DI.Net.send(new RequestKyLinShowBattle()))?.reportId;
  }

  // ---- Hunt

  async CmdKyLinTanBaoInfoReqMsg(): Promise<CmdKyLinTanBaoInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestKyLinTanBaoInfo());
    if (answer) this.tanBaoInfo = answer;
    return answer;
  }

  async CmdKyLinSelectLikeReqMsg(refId: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestKyLinSelectLike({ refId }));
    // The answer carries just the groups, so they are written into the stored data. If the hunt
    // hasn't loaded, there is nothing to update, yet the wish still counts as accepted.
    if (answer && this.tanBaoInfo) this.tanBaoInfo.groupList = answer.groupList;
    return !!answer;
  }

  /**
   * Doesn't touch `tanBaoInfo`; the hunt's data has to be requested again to reflect the draw.
   */
  async CmdKyLinLotteryReqMsg(): Promise<boolean> {
    return showReward(await DI.Net.send(new RequestKyLinLottery()));
  }

  async CmdKyLinResettingReqMsg(): Promise<boolean> {
    return !!(await DI.Net.send(new RequestKyLinResetting()));
  }

  // ---- Board

  CmdKyLinTanSuoInfoReqMsg(): Promise<CmdKyLinTanSuoInfoRspMsg | undefined> {
    return DI.Net.send(new RequestKyLinTanSuoInfo());
  }

  /** @param number - chosen result of a golden die */
  CmdKyLinUseDiceReqMsg(
    diceType: KyLinDiceType,
    number?: number,
  ): Promise<CmdKyLinUseDiceRspMsg | undefined> {
    // Leaves `number` out of the request when it is `undefined` or 0, since spreading either adds
    // no fields. A chosen 4 sends both `diceType` and `number: 4`.
    return DI.Net.send(new RequestKyLinUseDice({ diceType, ...(number && { number }) }));
  }

  CmdKyLinBuySpecialDiceReqMsg(): Promise<CmdKyLinBuySpecialDiceRspMsg | undefined> {
    return DI.Net.send(new RequestKyLinBuySpecialDice());
  }

  async CmdKyLinStageInfoReqMsg(stageRefId: number): Promise<CmdMonsterVO[] | undefined> {
    return (await DI.Net.send(new RequestKyLinStageInfo({ stageRefId })))?.monsters;
  }

  // ---- Array, and chests of all pages

  async CmdKyLinZhiZhenInfoReqMsg(): Promise<boolean> {
    // Stores the answer and returns just whether there was one; `askArray` reads the data from
    // `zhenFaInfo` afterwards.
    const answer = await DI.Net.send(new RequestKyLinZhiZhenInfo());
    if (answer) this.zhenFaInfo = answer;
    return !!answer;
  }

  async CmdKyLinBoxRewardReqMsg(refId: number, type: KyLinBoxType): Promise<boolean> {
    return showReward(await sendOnce(new RequestKyLinBoxReward({ refId, type })));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelQilinAppear: ModelQilinAppear;
  }
}
