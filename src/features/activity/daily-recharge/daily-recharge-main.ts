/*
 * Draws the reward tiers of the day against the amount paid so far, and lets the player claim them
 * or go on to pay. The screen keeps no state of its own: it reads the payments and claims from
 * `ModelDailyRecharge` each time it draws. Requests go through that model too, and its
 * `DAILY_RECHARGE` event brings the screen back to `showTiers` when new data is there.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Lists today's rewards for payments, each with the amount it requires. */
export class DailyRechargeMain extends GameLayerProxy {
  override getUIClass = () => LayerDailyRechargeMain;
  override getUrl = () => 'ui://每日累充/组件_每日累充';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

type Tier = RefRow<'dayAccumuRechargeRef'>;

class LayerDailyRechargeMain extends GameLayer<DailyRechargeMain> {
  override readonly tables = ['dayAccumuRechargeRef'] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showTier);
  }

  override enter(): void {
    // Must be in place before the request below, because the answer reaches the screen through
    // this event and not through the returned promise.
    this.listen(DI.DIEvent, DIEventType.DAILY_RECHARGE, this.showTiers);
    this.whenDayBegins(this.beginDay);
    // Draws what the model already holds. Without data yet, each tier shows 0 paid and nothing
    // claimed.
    this.showTiers();
    this.showTimeLeft();
    void model().cmdGetDailyRechargeInfo();
  }

  private beginDay(): void {
    this.showTimeLeft();
    // The new day's data redraws the list through the event, so `showTiers` is not called here.
    void model().cmdGetDailyRechargeInfo();
  }

  private showTimeLeft(): void {
    // The target time is in milliseconds and `showTimeLeft` is given seconds.
    showTimeLeft(this, this.com.tm('richTime'), TimeUtil.getNextDay12(TimeUtil.now()) / 1000, {
      write: seconds =>
        StringUtil.format(FW.G_W('剩余时间：[color=#8bff5e]{0}[/color]'), TimeUtil.timeSec2HMSStr2(seconds)),
    });
  }

  /** Claimed rewards come last. */
  private showTiers(): void {
    const today = DI.ModelMgr.ModelTime.openServerDay;
    // Tiers are added as the server gets older: one with `openDay` 5 is hidden on day 4 and listed
    // from day 5 on.
    const tiers = DI.Ref.RefMgrdayAccumuRechargeRef.getRefAll().filter(({ openDay }) => openDay <= today);
    // False counts 0 and true 1, so unclaimed tiers come first, and `refId` orders the tiers
    // within both groups. If tier 1 is claimed and 2 and 3 are not, the list reads 2, 3, 1.
    // `toSorted` leaves the filtered array unchanged.
    const sorted = tiers.toSorted((a, b) => Number(isTaken(a)) - Number(isTaken(b)) || a.refId - b.refId);
    this.com.tm('list', List).update(sorted);
  }

  private showTier(_index: number, row: Component, tier: Tier): void {
    const { number, reward, title } = tier;
    row.tm('labDesc').text = FW.G_W(title);
    row.tm('labRecharge').text = `${GameConsts.changeGold(charged())}/${GameConsts.changeGold(number)}`;
    // Claimed is tested first, because a claimed tier normally has its amount paid as well and
    // would otherwise look claimable.
    row.setSelectedPage('状态', isTaken(tier) ? '已领取' : charged() < number ? '不可领取' : '可领取');
    showGoods(row.tm('list', List), reward);
    row.tm('btnAward').setClick(() => this.claim(tier));
  }

  /**
   * The same button serves tiers that are paid and tiers that are not. With 60 paid and 300
   * required, it closes this screen and opens the one of `CtrlVip` instead of sending a request.
   */
  private claim({ number, refId }: Tier): void {
    if (charged() >= number) {
      void model().cmdTakeDailyRecahrgeAward(refId);
      return;
    }
    this.unload();
    DI.CtrlMgr.CtrlVip.openVip(1);
  }
}

/**
 * Looked up on each call, so no reference to the model is kept between draws.
 */
const model = () => DI.ModelMgr.ModelDailyRecharge;
/** Today's payments; each yuan counts 10. */
const charged = (): number => model().cmdData?.number ?? 0;
/**
 * A tier that the server's data does not mention counts as unclaimed.
 */
const isTaken = ({ refId }: Tier): boolean => !!model().getDailyRechargeInfoByRef(refId)?.status;
