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
 * Timed activities, and the player's purchases of the offers that go with them.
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

  /** VIP experience for each yuan. */
  readonly vipExpRate = 10;
  wineHeroRound = 0;
  /** End of the weekend pack, in seconds. The pack's button sets it. */
  weekPreferentialEndTime = 0;

  private collectStatus: CmdCollectRewardStatus | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.updateWineHeroRound);
    this.listen(DI.Net, 'CmdCollectRewardRspMsg', () => {
      this.douYinCollectState = CmdCollectRewardStatus.ACHIEVE_REWARD;
    });
  }

  /** The activity bar calls this again whenever it opens. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    await DI.Ref.preload('taskConfigRef');
    this.updateWineHeroRound();
  }

  // ---- Refresh times

  /** Next refresh, in seconds. `undefined` when there is none. */
  getNextRefreshTimeByRefreshParam(param: RefreshParam): number | undefined {
    return nextRefresh(param, DI.ModelMgr.ModelTime.serverTime);
  }

  getNextRefreshTime({ refreshParam }: { readonly refreshParam?: RefreshParam }): number | undefined {
    return refreshParam && this.getNextRefreshTimeByRefreshParam(refreshParam);
  }

  /**
   * Current round of the wine and heroes event. The rounds 25 and 27 to 32 rotate daily. 0 before the event's first
   * day.
   */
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

  // ---- Shortcut on the device's home screen

  set douYinCollectState(status: CmdCollectRewardStatus) {
    this.collectStatus = status;
  }

  /** Whether the host can add a shortcut and the reward for that is unclaimed. */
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
