/*
 * Window of the first charge: three tabs for the steps, seven buttons for the days, and one button
 * each to pay and to claim. The day states live in `ModelAct.firstRechargeInfo`; the window keeps
 * only the selected step and day and reads the states afresh each time. Taps, server answers and
 * claims all end in `show`, mostly with a choice made by `firstDay`. `init` has to build `steps`
 * first, because nearly everything else looks up rows in it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RechargeType } from '#app/enum/recharge';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Tween } from '#platform/ui/tween';
import { FirstChargeDay } from './first-charge-day';
import { type Choice, firstDay, type StepDays } from './first-day';

/** Rewards for a player's first payments: each of three steps gives gifts on seven days. */
export class ActivityFirstCharge extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerActivityFirstCharge;
  override getUrl = () => 'ui://超值首充/组件_超值首充';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * In the order of `steps`: the position of a tab is the index of its step.
 */
const tabs = ['btn_type0', 'btn_type1', 'btn_type2'] as const;
const dayButtons = [0, 1, 2, 3, 4, 5, 6].map(day => `btn_day${day}`);

class LayerActivityFirstCharge extends GameLayer<ActivityFirstCharge> {
  override readonly tables = [
    'rechargeTypeRef_201',
    'rechargeTypeRef_3601',
    'rechargeFirstRewardRef',
    'payChannelRef',
  ] as const;
  override readonly closesForOthers = true;

  private steps!: readonly RechargeRow[];
  private step = 0;
  /** Selected day, counted from 0. */
  private day = 0;
  /**
   * True while `load` goes through the steps; `onInfo` ignores answers during that time.
   */
  private isLoading = false;

  override init(): void {
    const { com } = this;
    const { RefMgrrechargeTypeRef_201, RefMgrrechargeTypeRef_3601 } = DI.Ref;
    // The steps are the rows of the first table followed by one row of the second. `charge` and
    // the discount take index 2 for that last row, so the first table has to hold exactly two.
    this.steps = [...RefMgrrechargeTypeRef_201.getRefAll(), RefMgrrechargeTypeRef_3601.getRefAll()[0]];
    com.tm('btn_charge').setClick(this.charge, this);
    com.tm('btn_get').setClick(() => {
      // Step and day are read at the time of the tap, so the claim is for what is selected then.
      void DI.ModelMgr.ModelAct.cmdActivityFirstChargeGiftRewardReqMsg(this.refId, this.day);
    });
    for (const [step, tab] of tabs.entries()) {
      // A tab selects its first claimable day, or else its first closed one, and not the day that
      // was selected before.
      com.tm(tab).setClick(() => this.tap(firstDay(this.days, step)));
      com.tm2(`${tab}.price`).text = priceText(this.steps[step].goodsId);
    }
    for (const [day, button] of dayButtons.entries()) {
      com.tm2(button).text = StringUtil.format(FW.G_W('第{0}天'), day + 1);
      com.tm2(button).setClick(() => this.tap({ step: this.step, day }));
    }
    this.fanOutDays();
  }

  override enter(step: number | undefined): void {
    this.listen(DI.DIEvent, DIEventType.ACT_FIRST_RECHARGE_INFO, this.onInfo);
    // The model marks the day as taken before it sends this event, so `stepToTake` no longer
    // counts the day just claimed.
    this.listen(DI.DIEvent, DIEventType.ACT_FIRST_GET_REWARD, () => this.load(this.stepToTake));
    // Asks about the selected step alone. The answer comes back through `onInfo`, which keeps that
    // step selected.
    this.listen(DI.Net, 'CmdPayBC', () => {
      DI.ModelMgr.ModelAct.cmdActivityFirstChargeGiftInfoReqMsg(this.refId);
    });
    // The last step is never opened automatically.
    void this.load(step === undefined ? undefined : Math.min(step, 1));
  }

  private get refId(): number {
    return this.steps[this.step].refId;
  }

  /**
   * Step with another claimable day, or else the selected step. It doesn't change without a reason: a second tap could
   * pay for something else.
   */
  private get stepToTake(): number {
    // `firstDay` also returns closed days and a fallback, so its result counts only if that day is
    // really claimable. With step 0 at taken, closed and step 1 at taken, open, this gives 1.
    const { step, day } = firstDay(this.days);
    return isOpen(this.days[step]?.[day]) ? step : this.step;
  }

  /**
   * In the order of `steps`, with `undefined` for a step whose answer hasn't arrived.
   */
  private get days(): StepDays[] {
    return this.steps.map(({ refId }) => DI.ModelMgr.ModelAct.firstRechargeInfo.get(refId));
  }

  /** Loads the state of all steps, one after the other, and selects `step`. Default: the step with a claimable day. */
  private async load(step?: number): Promise<void> {
    // Each answer sends ACT_FIRST_RECHARGE_INFO. Without this flag `onInfo` would redraw after
    // every one and choose from states that are only partly up to date.
    this.isLoading = true;
    // Shows what is already known, so the window isn't blank while the requests run.
    this.show(firstDay(this.days, step));
    for (const { refId } of this.steps) {
      await DI.ModelMgr.ModelAct.cmdActivityFirstChargeGiftInfoReqMsgAsync(refId);
    }
    this.isLoading = false;
    // The window may have been left during the requests. `days` is read again here and now holds
    // the new answers.
    if (this.isEnter) this.show(firstDay(this.days, step));
  }

  private onInfo(): void {
    if (!this.isLoading) this.show(firstDay(this.days, this.step));
  }

  private tap(choice: Choice): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.show(choice);
  }

  // ---- View

  private show({ step, day }: Choice): void {
    // Both fields are set before `showDay`, which reads them directly and through `refId`.
    this.step = step;
    this.day = day;
    const { com } = this;
    com.setSelectedIndex('类型', step);
    for (const [at, tab] of tabs.entries()) {
      com.tm(tab).setSelectedPage('选中', at === step);
      com.tm(tab).setSelectedPage('红点', !!this.days[at]?.some(isOpen));
    }
    const days = this.days[step];
    for (const [at, name] of dayButtons.entries()) {
      const button = com.tm2(name);
      button.setSelectedIndex('类型', step);
      button.setSelectedPage('选中', at === day);
      button.setSelectedPage('红点', isOpen(days?.[at]));
      button.setSelectedPage('状态', days?.[at]?.status === FirstChargeDay.Taken);
    }
    this.showDay(days);
  }

  private showDay(days: StepDays): void {
    const { com, day, refId, step } = this;
    const { ModelAct, ModelPublicData } = DI.ModelMgr;
    // The table counts days from 1, the window from 0.
    const row = DI.Ref.RefMgrrechargeFirstRewardRef.getRef(['refId', 'day'], refId, day + 1);
    showGoods(com.tm('list', List), row?.reward);
    com.tm('lb_day', Label).setVar('day', ModelAct.day).flushVars();
    // Statuses 1 to 3 become indices 0 to 2. A day with no known state counts as closed and gives
    // 2.
    com.setSelectedIndex('状态', (days?.[day]?.status ?? FirstChargeDay.Closed) - 1);

    const pay = com.tm('btn_charge');
    // One claimable or taken day proves that the step is paid for, and the button disappears. With
    // no states known yet it stays visible.
    pay.visible = !days?.some(({ status }) => status !== FirstChargeDay.Closed);
    pay.text = priceText(this.steps[step].goodsId);
    pay.setSelectedPage('折扣', step === 2 && !ModelPublicData.isTiShenServer);
    const take = com.tm('btn_get');
    take.enabled = isOpen(days?.[day]);
    take.setSelectedPage('红点', isOpen(days?.[day]));
  }

  /** Moves the buttons of the days along an arc to their positions. */
  private fanOutDays(): void {
    const { x, y } = this.com.tm('middlePoint');
    for (const [at, name] of dayButtons.entries()) {
      const button = this.com.tm2(name);
      // The pair is an angle in degrees and a radius. All buttons start at 360 degrees and radius
      // 280 and end at radius 320, 12 degrees apart: the first at 220, the seventh at 220 - 12 * 6
      // = 148.
      Tween.to([360, 280], [220 - 12 * at, 320], 1, {
        target: button,
        ease: 'expoInOut',
        onStep(degrees, radius) {
          // `Math.cos` and `Math.sin` take radians.
          const angle = (degrees * Math.PI) / 180;
          button.setPosition(x + radius * Math.cos(angle) - 55, y + radius * Math.sin(angle) - 10);
        },
      });
    }
  }

  private charge(): void {
    // Steps 0 and 1 are bought as one kind of purchase and step 2 as another, matching the two
    // tables that `init` joins.
    const kind = this.step < 2 ? RechargeType.FirstRecharge : RechargeType.FirstRechargeshifu;
    DI.ModelMgr.ModelRechargeFund.cmdBuy(kind, this.steps[this.step]);
  }
}

/**
 * An unknown day is not claimable. As a `const` below the class this exists only once the module
 * has run, which is enough because only methods use it.
 */
const isOpen = (day: { readonly status: number } | undefined): boolean => day?.status === FirstChargeDay.Open;
