import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { COLOR_GAME } from '#app/enum/colours';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { PrivilegeType } from '#app/enum/recharge';
import { eActivityCopyPrice } from '#app/enum/shop';
import { offerAttempt } from '#app/game/three-war/offer-attempt';
import { CmdRankType } from '#app/generated/enums';
import type {
  CmdElementPlaneChallengeInfo,
  CmdElementPlaneChallengeInfoRspMsg,
  CmdElementPlaneOverChallengeBC,
  CmdElementPlaneStageInfosRspMsg,
  CmdElementPlaneSweepRspMsg,
  CmdEPStageInfo,
  CmdGetTargetRankInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestElementPlaneChallengeAll,
  RequestElementPlaneChallengeInfo,
  RequestElementPlaneChargeCount,
  RequestElementPlaneStageInfos,
  RequestElementPlaneSweep,
  RequestStartBattle,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';

/** How the player stands to the stages that the server has told of, by their site. */
export type KnownStages = ReadonlyMap<number, ReadonlyMap<number, CmdEPStageInfo>>;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ELEMENT_PLANE_COUNT_INFO]: [counts: CmdElementPlaneChallengeInfo | undefined];
    [DIEventType.ELEMENT_PLANE_CHALLENG_INFO]: [stages: KnownStages];
    /** Whether a site can be swept with one key. */
    [DIEventType.ELEMENT_PLANE_CHALLENG_INFO_ALL_CHALLENGE]: [isOffered: boolean];
  }
}

/** How many places the ranking shows. */
const placesShown = 50;

/** Milliseconds that the server has to begin its day. */
const dayBegins = 1000;

const hint = '激活特权每日额外增加2次免费挑战次数，6次购买次数';

/** Knows the ruins: a few sites that open on their days, each with a row of stages. */
export class ModelElementPlane extends ModelBehavior {
  declare static readonly instance: ModelElementPlane;

  override readonly tables = ['stageRef_19', 'rechargeRef'] as const;

  /** The stage of the battle that was begun last in each site. */
  NowFightStageId = new Map<number, number>();

  #hasAsked = false;
  #counts: CmdElementPlaneChallengeInfo | undefined;
  readonly #stages = new Map<number, Map<number, CmdEPStageInfo>>();

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdElementPlaneOverChallengeBC', over => {
      if (over) this.CmdElementPlaneOverChallengeBC(over);
    });
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.askOnceOpen);
    this.listen(FW.FWEvent, FWEventType.theNextDay, () =>
      this.toolSet.addDelay(dayBegins, this.askAgain, this),
    );
    // The card of the ruins brings more of them at once.
    this.listen(DI.Net, 'CmdPayBC', this.askAgain);
    void this.askOnceOpen();
  }

  private askAgain(): void {
    this.#hasAsked = false;
    void this.askOnceOpen();
  }

  /** The badge in the city counts the attempts of each day from the moment on when the player has come so far. */
  private async askOnceOpen(): Promise<void> {
    if (this.#hasAsked || !DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ElementPlane, false)) return;
    this.#hasAsked = true;
    this.#hasAsked = !!(await this.CmdElementPlaneChallengeInfoReqMsg());
  }

  /** Another player's stages are not his. */
  override async exit(): Promise<void> {
    await super.exit();
    this.NowFightStageId = new Map();
    this.#hasAsked = false;
    this.#counts = undefined;
    this.#stages.clear();
  }

  // ---- What is known

  /** How often the player can still fight and buy today; nothing before the first answer. */
  get challengeInfo(): CmdElementPlaneChallengeInfo | undefined {
    return this.#counts;
  }
  set challengeInfo(counts: CmdElementPlaneChallengeInfo | undefined) {
    this.#counts = counts;
    DI.DIEvent.dispatchEvent(DIEventType.ELEMENT_PLANE_COUNT_INFO, counts);
  }

  get CmdEPStageInfo(): KnownStages {
    return this.#stages;
  }

  get stageRef() {
    return DI.Ref.RefMgrstageRef_19;
  }

  setCmdEPStageInfo(site: number, stageRefId: number, info: CmdEPStageInfo): void {
    const known = this.#stages.get(site) ?? new Map<number, CmdEPStageInfo>();
    this.#stages.set(site, known.set(stageRefId, info));
  }

  async CmdElementPlaneChallengeInfoReqMsg(): Promise<CmdElementPlaneChallengeInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestElementPlaneChallengeInfo());
    if (answer) this.challengeInfo = answer.info;
    return answer;
  }

  async CmdElementPlaneStageInfosReqMsg(site: number): Promise<CmdElementPlaneStageInfosRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestElementPlaneStageInfos({ refId: site }));
    if (!answer) return undefined;
    for (const info of answer.stageInfo) this.setCmdEPStageInfo(answer.refId, info.stageRefId, info);
    DI.DIEvent.dispatchEvent(DIEventType.ELEMENT_PLANE_CHALLENG_INFO, this.#stages);
    DI.DIEvent.dispatchEvent(DIEventType.ELEMENT_PLANE_CHALLENG_INFO_ALL_CHALLENGE, answer.challengeAll);
    return answer;
  }

  /** Who has broken through most stages. */
  cmdGetTargetRankInfoReqMsg(): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    return DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.ElementPlane,
      placesShown,
      (one, other) => Number(other.playerScore) - Number(one.playerScore),
    );
  }

  // ---- Battles

  /** @param bossId - the site */
  async challengeReqMsg(bossId: number, stageRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestStartBattle({ bossId, stageRefId }));
    if (!answer?.report) return;
    this.NowFightStageId.set(bossId, stageRefId);
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType: bossId });
  }

  /** The server tells what a battle in the ruins has changed. */
  private CmdElementPlaneOverChallengeBC(over: CmdElementPlaneOverChallengeBC): void {
    const { stageRefId, info, challengeInfo } = over;
    this.challengeInfo = challengeInfo;
    const stage = this.stageRef.getRef('stageRefId', stageRefId);
    if (!stage) return;
    this.setCmdEPStageInfo(stage.fightType, stageRefId, info);
    DI.DIEvent.dispatchEvent(DIEventType.ELEMENT_PLANE_CHALLENG_INFO, this.#stages);
  }

  // ---- Sweeps

  async CmdElementPlaneSweepReqMsg(stageRefId: number): Promise<CmdElementPlaneSweepRspMsg | undefined> {
    const answer = await sendOnce(new RequestElementPlaneSweep({ stageRefId }));
    if (answer) this.showSwept(answer);
    return answer;
  }

  /** Spends all attempts on a site at once. */
  async CmdElementPlaneChallengeAllReqMsg(site: number): Promise<CmdElementPlaneSweepRspMsg | undefined> {
    const answer = await sendOnce(new RequestElementPlaneChallengeAll({ refId: site }));
    if (answer) this.showSwept(answer);
    return answer;
  }

  private showSwept({ info, reward }: CmdElementPlaneSweepRspMsg): void {
    this.challengeInfo = info;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward?.tlCmdGoods);
  }

  // ---- More attempts

  /** Asks whether the player wants to pay for another attempt, and tells of the card that brings more. */
  async buyCount(): Promise<void> {
    const { challengeInfo } = this;
    if (!challengeInfo) return;
    if (challengeInfo.buyCount <= 0) {
      DI.showTipFW('已达最大购买次数');
      return;
    }
    const hasCard = await DI.ModelMgr.ModelAct.getHasPrivilegeBuy(PrivilegeType.ElementPlan, true);
    const link = `[url=event:elementPlane][color=${COLOR_GAME.GREEN}]${FW.G_W('前往激活')}[/color][/url]`;
    await offerAttempt({
      type: eActivityCopyPrice.ELEMENT_PLANE,
      time: challengeInfo.chargeCount + 1,
      hint: hasCard ? '' : `<br/>${FW.G_W(hint)}${link}`,
      buy: () => this.CmdElementPlaneChargeCountReqMsg(),
      askAnew: () => this.buyCount(),
    });
  }

  async CmdElementPlaneChargeCountReqMsg(): Promise<CmdElementPlaneChallengeInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestElementPlaneChargeCount());
    if (!answer) return undefined;
    this.challengeInfo = answer.info;
    DI.showTipFW('购买成功');
    return answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelElementPlane: ModelElementPlane;
  }
}
