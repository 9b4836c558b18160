/*
 * Shows a weekly card, lets the player activate it and claims its daily gift. The two proxies
 * differ in card id and layout and share one tab class. The view is drawn only from a fresh server
 * answer: entering, a payment, a new day and both buttons all end in requestInfo, which passes the
 * matching card to updateView.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdWeekCardInfo } from '#app/generated/messages';
import {
  RequestWeekCardActive,
  RequestWeekCardInfo,
  RequestWeekCardTakeDayReward,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import { WelfareTabProxy } from './welfare-tab';

/** Free weekly card with daily gifts. */
export class WelfareCenterWeekCard extends WelfareTabProxy {
  /** Id in `limitTimeCardRef`. */
  readonly cardId: number = 10_001;

  override getUIClass = () => TabWelfareCenterWeekCard;
  override getUrl = () => 'ui://福利中心/组件_福利中心_周卡';
}

export class WelfareCenterSuperiorWeekCard extends WelfareCenterWeekCard {
  /**
   * The shared tab class reads this id for the reward table, for both requests and to find its
   * card in the answer.
   */
  override readonly cardId = 10_002;

  override getUrl = () => 'ui://福利中心/组件_福利中心_至尊周卡';
}

class TabWelfareCenterWeekCard extends GameTab<WelfareCenterWeekCard> {
  override readonly tables = ['limitTimeCardRef'] as const;

  override init(): void {
    const { com, proxy } = this;
    com.tm('btn_get').setClick(this.onClickGet, this);
    // The button stays until the new state has loaded.
    com.tm('btn_buy').setClick(() => void this.askOnce(() => this.onClickActive()));
    com.tm('btn_buy').text = FW.G_W('免费激活');
    const card = DI.Ref.RefMgrlimitTimeCardRef.getRef('refId', proxy.cardId);
    showGoods(com.tm('list_reward', List), card?.dayReward);
  }

  override enter(): void {
    this.listen(DI.Net, 'CmdPayBC', this.requestInfo);
    this.whenDayBegins(this.requestInfo);
    void this.requestInfo();
  }

  private async requestInfo(): Promise<void> {
    const answer = await DI.Net.send(new RequestWeekCardInfo());
    // One answer holds the state of several cards; without a match the view stays as it was.
    const info = answer?.weekCardInfo.find(({ refId }) => refId === this.proxy.cardId);
    if (info && this.isEnter) this.updateView(info);
  }

  private updateView({ active, takeToday, endTime = 0 }: CmdWeekCardInfo): void {
    // An inactive card shows '未激活' whatever takeToday says; an active one with takeToday unset
    // shows '未领取'.
    this.com.setSelectedPage('状态', active ? (takeToday ? '已领取' : '未领取') : '未激活');
    // A missing end time counts as 0, and once no seconds are left the label is empty.
    const write = (seconds: number) =>
      seconds > 0 ? FW.G_W('剩余: ') + TimeUtil.timeSec2HMSStr2(seconds) : '';
    showTimeLeft(this, this.com.tm('lb_time'), endTime, { write });
  }

  private async onClickGet(): Promise<void> {
    const answer = await sendOnce(new RequestWeekCardTakeDayReward({ refId: this.proxy.cardId }));
    if (!answer || !this.isValid) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    await this.requestInfo();
  }

  private async onClickActive(): Promise<void> {
    const answer = await sendOnce(new RequestWeekCardActive({ refId: this.proxy.cardId }));
    if (!answer || !this.isValid) return;
    DI.showTipFW('激活成功');
    // Has to be awaited: askOnce gets this promise, and without the wait the button would be free
    // again before the new state is drawn.
    await this.requestInfo();
  }
}
