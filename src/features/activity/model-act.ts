import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdCollectRewardStatus, GodDemonState } from '#app/generated/enums';
import type { CmdRechargeGodDemonInfoRspMsg, CmdRechargeTypeInfoRspMsg } from '#app/generated/messages';
import {
  RequestCollectInfo,
  RequestRechargeFirstInfo,
  RequestRechargeGodDemonInfo,
  RequestRechargeTypeInfo,
} from '#app/generated/requests';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import type { Int64 } from '#framework/proto/int64';
import { ActivityList } from './activity-list';
import { ActivityRequests } from './activity-requests';
import { nextRefresh, type RefreshParam } from './next-refresh';
import { FullReduceRequests } from './requests-full-reduce';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** What the player has bought of a kind of offers is known anew. */
    [DIEventType.RECHARGE_TYPE_INFO_CHANGE]: [type: number];
  }
}

/** Days of a first charge that are not paid yet have this state. */
const unpaidDay = 3;

/**
 * Knows the timed activities and what the player has bought of the offers that go with them.
 *
 * ```ts
 * const { ModelAct } = DI.ModelMgr;
 * if (ModelAct.isOpenAct(CmdActivityTypeEnum.luckyStar)) showLuckyStar();
 * ```
 */
export class ModelAct extends modelOf({
  list: ActivityList,
  requests: ActivityRequests,
  fullReduce: FullReduceRequests,
}) {
  static override __cname = 'ModelAct';
  declare static readonly instance: ModelAct;

  /** How much experience as a VIP a yuan brings. */
  readonly vipExpRate = 10;
  wineHeroRound = 0;
  /** In seconds. The button of the weekend's offer sets it. */
  weekPreferentialEndTime = 0;
  cmdGodDemonInfo: CmdRechargeGodDemonInfoRspMsg | undefined;

  private readonly purchases = new Map<number, CmdRechargeTypeInfoRspMsg>();
  /** Whose purchases these are. */
  private buyer: Int64 | undefined;
  private collectStatus: CmdCollectRewardStatus | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.updateWineHeroRound);
  }

  /** The bar of activities calls it again whenever it opens. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.forgetPurchasesOfOthers();
    await DI.Ref.preload('taskConfigRef', 'rechargeTypeRef_201', 'rechargeConfigRef');
    this.updateWineHeroRound();
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.cmdGodDemonInfo = undefined;
  }

  // ---- When things begin anew

  /** The next refresh of something, in seconds; nothing when it has none. */
  getNextRefreshTimeByRefreshParam(param: RefreshParam): number | undefined {
    return nextRefresh(param, DI.ModelMgr.ModelTime.serverTime);
  }

  getNextRefreshTime({ refreshParam }: { readonly refreshParam?: RefreshParam }): number | undefined {
    return refreshParam && this.getNextRefreshTimeByRefreshParam(refreshParam);
  }

  /** Which round of the talk about heroes it is: 25 and 27 to 32 take turns. 0 before its first day. */
  getWineHeroRound(): number {
    const { RefMgrtaskConfigRef } = DI.Ref;
    const setting = (key: string): number => RefMgrtaskConfigRef.getRef('key', key)?.value ?? 0;
    const days = DI.ModelMgr.ModelTime.openServerDay - setting('boilWineHeroOpenDay');
    const period = setting('boilWineHeroPeriod');
    if (days < 0 || !period) return 0;
    const day = days % period;
    return day === 1 ? 25 : 25 + (day || 7);
  }

  private updateWineHeroRound(): void {
    this.wineHeroRound = this.getWineHeroRound();
  }

  // ---- Offers for money. They come in kinds, the rows of `rechargeRef`.

  /** What the player has bought of a kind, as far as it was asked for. */
  getCacheCmdRechargeTypeInfo(type: number): CmdRechargeTypeInfoRspMsg | null {
    return this.purchases.get(type) ?? null;
  }

  async requestCmdRechargeTypeInfo(type: number): Promise<CmdRechargeTypeInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRechargeTypeInfo({ type }));
    if (!answer) return undefined;
    this.purchases.set(answer.info.type, answer);
    DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_TYPE_INFO_CHANGE, answer.info.type);
    return answer;
  }

  /** The price of an offer in yuan. One that is not on sale may still say it in its name. */
  getRechargeAmount(goodsId: string): number | undefined {
    const price = DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId)?.price;
    const [digits] = /\d+/.exec(goodsId) ?? [];
    return price ?? (digits ? Number(digits) : undefined);
  }

  private forgetPurchasesOfOthers(): void {
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    if (playerId !== this.buyer) this.purchases.clear();
    this.buyer = playerId;
  }

  // ---- The first charge

  /** Offers the first of its steps that the player has not paid for yet. */
  async checkOpenFirstCharge(): Promise<void> {
    if (DI.CtrlMgr.CtrlGuide.isGuideRunning()) return;
    for (const [step, { refId }] of DI.Ref.RefMgrrechargeTypeRef_201.getRefAll().entries()) {
      if (await this.requestFirstChargeInfo(refId)) continue;
      const activities = await DI.CtrlMgr.getCtrlActivity();
      activities?.openFirstCharge(step);
      return;
    }
  }

  /** Whether the player has paid for a step of it. */
  async requestFirstChargeInfo(refId: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestRechargeFirstInfo({ refId }));
    return !!answer?.infos.some(({ status }) => status < unpaidDay);
  }

  // ---- The gift of gods and demons

  async cmdRechargeGodDemonInfo(
    callback?: (answer: CmdRechargeGodDemonInfoRspMsg | undefined) => void,
  ): Promise<CmdRechargeGodDemonInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRechargeGodDemonInfo());
    if (answer) this.cmdGodDemonInfo = answer;
    callback?.(answer);
    return answer;
  }

  async getGodDemonIsReceived(): Promise<boolean> {
    const answer = await this.cmdRechargeGodDemonInfo();
    return answer?.state === GodDemonState.RECEIVED;
  }

  // ---- The game's icon on the device's home screen

  set douYinCollectState(status: CmdCollectRewardStatus) {
    this.collectStatus = status;
  }

  /** Whether the host can add it and the player has not had his reward for that. */
  checkIsShowAddShortCut(): boolean {
    return DI.SDKMgr.getSDK().hasShortcut() && this.collectStatus !== CmdCollectRewardStatus.ACHIEVE_REWARD;
  }

  async requestDouYinCollectInfo(): Promise<void> {
    if (!DI.SDKMgr.getSDK().hasShortcut()) return;
    const answer = await DI.Net.send(new RequestCollectInfo());
    if (!answer) return;
    this.log('collectStatus', answer.collectStatus);
    this.collectStatus = answer.collectStatus;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelAct: ModelAct;
  }
}
