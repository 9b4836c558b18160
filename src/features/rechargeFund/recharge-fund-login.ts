/*
 * The tab lists the steps of the login fund and claims all open days with a single button. Each
 * Fund from watchFund is first stored in `fund` and then drawn, because isDue and showStep read
 * that field instead of getting the fund passed in. The button and the rows share isDue, so they
 * agree on which days are open.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { showDay } from '#app/widgets/offers/show-day';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type Fund, takeSteps, watchFund } from './fund';

/** Fund that pays for each login day. */
export class RechargeFundLogin extends GameTabProxy {
  readonly rechargeType = RechargeType.FundLogin;

  override getUIClass = () => TabRechargeFundLogin;
  override getUrl = () => 'ui://超值基金/组件_超值基金_登录基金';
}

class TabRechargeFundLogin extends GameTab<RechargeFundLogin> {
  override readonly tables = ['rechargeRef', 'payChannelRef', 'rechargeTypeRef_503'] as const;

  private fund: Fund | undefined;

  override enter(): void {
    this.com.tm('list', List).initVirtualList(this, this.showStep);
    watchFund(this, this.proxy.rechargeType, fund => {
      this.fund = fund;
      this.updateView(fund);
    });
  }

  private updateView({ steps, isBought, reached }: Fund): void {
    const { com } = this;
    const due = steps.filter(step => this.isDue(step));
    com.tm('lb_get_day').text = StringUtil.format(FW.G_W('{0}天'), reached);
    // isDue ignores the purchase, so reached days look open in the list even before it. Until then
    // the sign button stays hidden.
    com.tm('imgzk').visible = !isBought;
    com.tm('list', List).update(steps);
    const key = com.tm('btn_sign');
    key.visible = isBought;
    key.grayed = !due.length;
    key.setSelectedPage('红点', due.length > 0);
    // Set again on each update, because the handler holds the `due` list of this fund. With 3 days
    // reached and none taken, one tap claims days 1 to 3.
    key.setClick(() =>
      due.length ? takeSteps(this.proxy.rechargeType, due) : DI.showTipFW('今天已经签到了'),
    );
  }

  private showStep(_index: number, com: Component, step: RechargeRow): void {
    const { refId, number: day = 0, reward } = step;
    const isTaken = !!this.fund?.taken.includes(refId);
    const state = isTaken ? 'taken' : this.isDue(step) ? 'open' : 'closed';
    showDay(com, { day, goods: reward, state, title: '累计{0}天' });
  }

  /** Returns whether a day can be claimed. Missed days are claimed together with the current one. */
  private isDue({ refId, number = 0 }: RechargeRow): boolean {
    // The assertion holds because enter stores the fund before anything is drawn.
    const { reached, taken } = this.fund!;
    return number <= reached && !taken.includes(refId);
  }
}
