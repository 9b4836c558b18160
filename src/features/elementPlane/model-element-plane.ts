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

/** States of the stages that the server has sent, by site and `stageRefId`. */
export type StageStates = ReadonlyMap<number, ReadonlyMap<number, CmdEPStageInfo>>;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ELEMENT_PLANE_COUNT_INFO]: [counts: CmdElementPlaneChallengeInfo | undefined];
    [DIEventType.ELEMENT_PLANE_CHALLENG_INFO]: [stages: StageStates];
    /** Whether one button can sweep the whole site. */
    [DIEventType.ELEMENT_PLANE_CHALLENG_INFO_ALL_CHALLENGE]: [isOffered: boolean];
  }
}

/** Number of ranks to load. */
const maxRanks = 50;

/** Milliseconds after midnight until the server has reset the attempts. */
const resetDelay = 1000;

const hint = '激活特权每日额外增加2次免费挑战次数，6次购买次数';

/** Client state and requests of the ruins. The ruins have several sites, each with a row of stages. */
export class ModelElementPlane extends ModelBehavior {
  declare static readonly instance: ModelElementPlane;

  override readonly tables = ['stageRef_19', 'rechargeRef'] as const;

  /** Stage of the last battle that was started, by site. */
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
      this.toolSet.addDelay(resetDelay, this.askAgain, this),
    );
    // The privilege card of the ruins adds attempts at once.
    this.listen(DI.Net, 'CmdPayBC', this.askAgain);
    void this.askOnceOpen();
  }

  private askAgain(): void {
    this.#hasAsked = false;
    void this.askOnceOpen();
  }

  /** Loads the attempts as soon as the ruins are unlocked, because the badge in the city counts them. */
  private async askOnceOpen(): Promise<void> {
    if (this.#hasAsked || !DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ElementPlane, false)) return;
    this.#hasAsked = true;
    this.#hasAsked = !!(await this.CmdElementPlaneChallengeInfoReqMsg());
  }

  /** Clears everything, since the next login may be another player's. */
  override async exit(): Promise<void> {
    await super.exit();
    this.NowFightStageId = new Map();
    this.#hasAsked = false;
    this.#counts = undefined;
    this.#stages.clear();
  }

  // ---- State

  /** Attempts and purchases that are left today. `undefined` before the first answer. */
  get challengeInfo(): CmdElementPlaneChallengeInfo | undefined {
    return this.#counts;
  }
  set challengeInfo(counts: CmdElementPlaneChallengeInfo | undefined) {
    this.#counts = counts;
    DI.DIEvent.dispatchEvent(DIEventType.ELEMENT_PLANE_COUNT_INFO, counts);
  }

  get CmdEPStageInfo(): StageStates {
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

  /** Loads the ranking by cleared stages. */
  cmdGetTargetRankInfoReqMsg(): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    return DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.ElementPlane,
      maxRanks,
      (one, other) => Number(other.playerScore) - Number(one.playerScore),
    );
  }

  // ---- Battles

  /** @param bossId - id of the site */
  async challengeReqMsg(bossId: number, stageRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestStartBattle({ bossId, stageRefId }));
    if (!answer?.report) return;
    this.NowFightStageId.set(bossId, stageRefId);
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType: bossId });
  }

  /** Called when the server reports the outcome of a battle in the ruins. */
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

  /** Offers another attempt for diamonds, with a link to the privilege card that adds free ones. */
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
      askAgain: () => this.buyCount(),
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
