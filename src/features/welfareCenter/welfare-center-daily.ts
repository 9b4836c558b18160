/*
 * Shows the sign-in page in one of two forms, monthly or for draws, and sends the player's claims.
 * `refresh` finds out which form applies and requests its data; the model stores the answer and
 * sends an event, on which `refreshInfo` draws the days, buttons and chests. Claims come back
 * through the same event. `signType` holds the form, selects the table rows and goes with each
 * request.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { WelfareCenterDailySignType } from '#app/enum/daily-sign';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { type BarChest, showChestBar } from '#app/widgets/tasks/chest-bar';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { SecondGift, SignInRequest } from './month-sign-in';
import { WelfareTabProxy } from './welfare-tab';

type Day = RefRow<'monthSigninRef'>;

/** Monthly sign-in with daily gifts. */
export class WelfareCenterDaily extends WelfareTabProxy {
  override getUIClass = () => TabWelfareCenterDaily;
  override getUrl = () => 'ui://福利中心/组件_福利中心_每日签到';
}

const { signNormal, signSummom } = WelfareCenterDailySignType;

class TabWelfareCenterDaily extends GameTab<WelfareCenterDaily> {
  override readonly tables = ['monthSigninRef', 'monthSigninCumulativeRef'] as const;

  private signType = signNormal;

  private get info() {
    return DI.ModelMgr.ModelWelfareCenter.signInfo;
  }

  override init(): void {
    const { com } = this;
    com.tm('list_reward', List).initVirtualList(this, this.updateRenderListReward);
    com.tm('btn_sign').setClick(() => this.request(SignInRequest.sign));
    com.tm('btn_again').setClick(this.onclickSignAgain, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.meiriqiandao));
    // Hidden until the current day has loaded.
    com.tm('btn_sign').visible = false;
    com.tm('btn_help').visible = false;
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.WELFARECENTER_DAILY_INFO, this.refreshInfo);
    // The second gift can be locked until a purchase, so its state is loaded again when this
    // message arrives.
    this.listen(DI.Net, 'CmdPayBC', this.refresh);
    this.whenDayBegins(this.refresh);
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const { ModelWelfareCenter } = DI.ModelMgr;
    const isForDraws = await ModelWelfareCenter.isSignSummon();
    // The page may have been left while the answer was on its way.
    if (!this.isEnter) return;
    // Must be set before the request below, because its event makes `refreshInfo` filter the rows
    // by this type.
    this.signType = isForDraws ? signSummom : signNormal;
    this.com.setSelectedPage('类型', isForDraws ? '签到送千抽' : '每日签到');
    this.com.tm('btn_help').visible = !isForDraws;
    await ModelWelfareCenter.CmdMonthSigninInfoReqMsg(this.signType);
  }

  private refreshInfo(): void {
    // A claim sends the event even if no data has loaded yet.
    if (!this.info) return;
    const { signInRefIds, signInStatus, extSignInStatus } = this.info;
    const isForDraws = this.signType === signSummom;
    const words = isForDraws ? '累计签到:{0}天' : '本月累计签到:{0}天';
    const days = DI.Ref.RefMgrmonthSigninRef.getRefAll().filter(({ type }) => type === this.signType);
    // The monthly table is cut to the length of the current month: with 30 days, a row for day 31
    // is left out. The sign-in for draws shows all its rows.
    const shown = isForDraws ? days.length : TimeUtil.getMouthDayCount(TimeUtil.now());
    // The sign-in for draws has no second gift, so the first claim completes the day.
    const isOver = isForDraws || extSignInStatus === SecondGift.taken;
    this.com.tm('com_top.lb_sign_time').text = StringUtil.format(FW.G_W(words), signInRefIds.length);
    this.com.tm('list_reward', List).update(days.slice(0, shown));
    this.com.tm('btn_sign').visible = true;
    this.com.tm('btn_sign').setSelectedPage('红点', !signInStatus);
    this.com.tm('btn_again').setSelectedPage('红点', extSignInStatus === SecondGift.open);
    // After a monthly sign-in the page offers the second gift until it is taken, even while it is
    // still `unpaid`.
    this.com.setSelectedPage('状态', signInStatus ? (isOver ? '已签到' : '再领一次') : '签到');
    showChestBar(this.com.tm('com_top', Component), signInRefIds.length, this.chests());
  }

  private updateRenderListReward(index: number, cell: Component, { refId, reward }: Day): void {
    // The data is cleared when a new day begins, so a cell may be drawn without it. It then counts
    // as not signed.
    const { signInRefIds = [], signInStatus, extSignInStatus } = this.info ?? {};
    const isToday = refId === DI.ModelMgr.ModelWelfareCenter.getNextSignRefId();
    const isSigned = signInRefIds.includes(refId);
    // Takes precedence over `isSigned` below: today's cell is already in `signInRefIds` after the
    // first claim, but should still point to the second gift.
    const comesAgain =
      isToday && !!signInStatus && extSignInStatus !== SecondGift.taken && this.signType === signNormal;
    cell.tm('lb_day').text = String(index + 1);
    cell.setSelectedPage('状态', comesAgain ? '再领一次' : isSigned ? '已领取' : '未领取');
    cell.setSelectedPage('领取特效', comesAgain || (isToday && !isSigned));
    fillCell(cell.tm('com_icon'), reward[0]);
  }

  private chests(): BarChest[] {
    const { signType } = this;
    const rows = DI.Ref.RefMgrmonthSigninCumulativeRef.getRefAll().filter(({ type }) => type === signType);
    return rows.map(({ refId, cumulativeAttendance, cumulativeReward }) => {
      // The tooltip describes just the first item, so each row needs at least one. The chest still
      // gets the whole list.
      const [{ refId: resId, number: num }] = cumulativeReward;
      return {
        needed: cumulativeAttendance,
        label: cumulativeAttendance + FW.G_W('天'),
        reward: cumulativeReward,
        isOpened: !!this.info?.rewardRefIds.includes(refId),
        // Uses the type from when the chest was built, which matches its row even if the page has
        // changed its form since.
        open: () => DI.ModelMgr.ModelWelfareCenter.CmdMonthSigninDaysRewardReqMsg(refId, signType),
        look: () => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId, num }, '简略'),
      };
    });
  }

  /**
   * Claims the second gift if it is open, or explains the purchase it needs. In other states, or
   * without data, a click does nothing.
   */
  private onclickSignAgain(): void {
    const status = this.info?.extSignInStatus;
    if (status === SecondGift.open) {
      this.request(SignInRequest.again);
    } else if (status === SecondGift.unpaid) {
      const tip = FW.G_W('当天充值任意金额可额外获得一次奖励');
      DI.CtrlMgr.CtrlTip.showPanelTip({ title: FW.G_W('提示'), tip, isDouble: true });
    }
  }

  private request(type: SignInRequest): void {
    const { ModelWelfareCenter } = DI.ModelMgr;
    const today = ModelWelfareCenter.getNextSignRefId();
    // Without loaded data there is no row for today, and the click is ignored.
    if (today) void ModelWelfareCenter.CmdMonthSigninReqMsg(type, today, this.signType);
  }
}
