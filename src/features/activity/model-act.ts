import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { CmdCollectRewardStatus } from '#app/generated/enums';
import { RequestCollectInfo } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { ActivityList } from './activity-list';
import { ActivityRequests } from './activity-requests';
import { FirstChargeRequests } from './first-charge/requests-first-charge';
import { FullReduceRequests } from './full-reduce/requests-full-reduce';
import { GodDemonRequests } from './gods-and-demons/requests-gods-and-demons';
import { nextRefresh, type RefreshParam } from './next-refresh';
import { AccumulativeDayRequests } from './requests-accumulative-day';
import { OfferRequests } from './requests-offers';
import { SevenDayGoalRequests, SevenDayManeuverRequests } from './seven-days/requests-seven-days';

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
  offers: OfferRequests,
  firstCharge: FirstChargeRequests,
  accumulativeDay: AccumulativeDayRequests,
  godDemon: GodDemonRequests,
  fullReduce: FullReduceRequests,
  sevenDayGoal: SevenDayGoalRequests,
  sevenDayManeuver: SevenDayManeuverRequests,
}) {
  declare static readonly instance: ModelAct;

  /** How much experience as a VIP a yuan brings. */
  readonly vipExpRate = 10;
  wineHeroRound = 0;
  /** In seconds. The button of the weekend's offer sets it. */
  weekPreferentialEndTime = 0;

  private collectStatus: CmdCollectRewardStatus | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.updateWineHeroRound);
    this.listen(DI.Net, 'CmdCollectRewardRspMsg', () => {
      this.douYinCollectState = CmdCollectRewardStatus.ACHIEVE_REWARD;
    });
  }

  /** The bar of activities calls it again whenever it opens. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    await DI.Ref.preload('taskConfigRef');
    this.updateWineHeroRound();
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
    const firstDay = DI.Ref.findSetting('taskConfigRef', 'boilWineHeroOpenDay') ?? 0;
    const days = DI.ModelMgr.ModelTime.openServerDay - firstDay;
    const period = DI.Ref.findSetting('taskConfigRef', 'boilWineHeroPeriod');
    if (days < 0 || !period) return 0;
    const day = days % period;
    return day === 1 ? 25 : 25 + (day || 7);
  }

  private updateWineHeroRound(): void {
    this.wineHeroRound = this.getWineHeroRound();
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
