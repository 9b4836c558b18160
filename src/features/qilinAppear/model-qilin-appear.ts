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
 * Knows the event around the fiery kirin, and asks for what players do in it. Rewards that no screen shows are shown
 * here; nothing comes back when the server refuses.
 */
export class ModelQilinAppear extends ModelBehavior {
  declare static readonly instance: ModelQilinAppear;

  /** In milliseconds; 0 until the server was asked about the spirit. */
  endTime = 0;
  tanBaoInfo: CmdKyLinTanBaoInfoRspMsg | undefined;
  zhenFaInfo: CmdKyLinZhiZhenInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.endTime = 0;
    this.tanBaoInfo = undefined;
    this.zhenFaInfo = undefined;
  }

  /** How long the event still lasts. */
  getEndTime(): string {
    const left = Math.max(Math.ceil((this.endTime - TimeUtil.now()) / 1000), 0);
    return TimeUtil.timeSec2HMSStr22(left);
  }

  // ---- The spirit

  async CmdKyLinZhenLingInfoReqMsg(): Promise<CmdKyLinZhenLingInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestKyLinZhenLingInfo());
    if (answer) this.endTime = Number(answer.endTime);
    return answer;
  }

  async CmdKyLinZhenLingInfoReqMsgCallBack(
    tell: (answer: CmdKyLinZhenLingInfoRspMsg | undefined) => void,
  ): Promise<void> {
    tell(await this.CmdKyLinZhenLingInfoReqMsg());
  }

  async CmdKyLinZhenLingActivationReqMsg(): Promise<boolean> {
    return showReward(await DI.Net.send(new RequestKyLinZhenLingActivation()));
  }

  /** Gives the id of a battle in which the beast shows what it can do. */
  async CmdKyLinShowBattleReqMsg(): Promise<string | undefined> {
    return (await DI.Net.send(new RequestKyLinShowBattle()))?.reportId;
  }

  // ---- The hunt

  async CmdKyLinTanBaoInfoReqMsg(): Promise<CmdKyLinTanBaoInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestKyLinTanBaoInfo());
    if (answer) this.tanBaoInfo = answer;
    return answer;
  }

  async CmdKyLinSelectLikeReqMsg(refId: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestKyLinSelectLike({ refId }));
    if (answer && this.tanBaoInfo) this.tanBaoInfo.groupList = answer.groupList;
    return !!answer;
  }

  async CmdKyLinLotteryReqMsg(): Promise<boolean> {
    return showReward(await DI.Net.send(new RequestKyLinLottery()));
  }

  async CmdKyLinResettingReqMsg(): Promise<boolean> {
    return !!(await DI.Net.send(new RequestKyLinResetting()));
  }

  // ---- The board

  CmdKyLinTanSuoInfoReqMsg(): Promise<CmdKyLinTanSuoInfoRspMsg | undefined> {
    return DI.Net.send(new RequestKyLinTanSuoInfo());
  }

  /** @param number - what a golden die is to show */
  CmdKyLinUseDiceReqMsg(
    diceType: KyLinDiceType,
    number?: number,
  ): Promise<CmdKyLinUseDiceRspMsg | undefined> {
    return DI.Net.send(new RequestKyLinUseDice({ diceType, ...(number && { number }) }));
  }

  CmdKyLinBuySpecialDiceReqMsg(): Promise<CmdKyLinBuySpecialDiceRspMsg | undefined> {
    return DI.Net.send(new RequestKyLinBuySpecialDice());
  }

  async CmdKyLinStageInfoReqMsg(stageRefId: number): Promise<CmdMonsterVO[] | undefined> {
    return (await DI.Net.send(new RequestKyLinStageInfo({ stageRefId })))?.monsters;
  }

  // ---- The array, and the boxes of all pages

  async CmdKyLinZhiZhenInfoReqMsg(): Promise<boolean> {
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
