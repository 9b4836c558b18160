/*
 * Shows the player's voyages in a list and turns taps into requests to start, claim, speed up or
 * refresh them. The voyage model stores the answers and dispatches VOYAGE_INFO_UPDATE, upon which
 * the layer takes a new snapshot and redraws the list and the refresh price. Remaining time and
 * completion follow from the clock, so a timer redraws the list between events. The proxy owns the
 * automatic starts and their switch; the layer only displays and flips that switch.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { PrivilegeType } from '#app/enum/recharge';
import { TaskState } from '#app/enum/task';
import { VoyageQualityType } from '#app/generated/enums';
import { goodsTables } from '#app/ref/goods-ranges';
import { mergeGoods } from '#app/utils/merge-goods';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Toggle } from '#platform/ui/toggle';
import { privilegeOffers } from '../income/quick-fight-offers';
import { AutoAccept } from './auto-accept';
import { getRefreshBtnState, tokenPrice } from './refresh-price';
import { StageMeetingInfo } from './stage-meeting-info';
import { showVoyage } from './voyage-row';
import {
  getPayCompleteCost,
  isComplete,
  isNotStarted,
  knownVoyages,
  secondsLeft,
  type Voyage,
  voyagesInOrder,
} from './voyage-state';
import { cheapVoyages } from './voyages';

/** Screen with the voyages on which heroes can be sent. */
export class StageMeeting extends GameLayerProxy {
  /** Continues while the screen is closed. */
  readonly autoAccept = new AutoAccept(text => {
    // Automatic starts can succeed or fail without the screen, but their tips appear only while it
    // is loaded.
    if (this.isLoad) DI.showTipFW(text);
  });

  override getUIClass = () => LayerStageMeeting;
  override getUrl = () => 'ui://征战/组件_征战_奇遇任务';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Milliseconds after midnight before the server has also switched to the next event. */
const eventDelay = 1500;

class LayerStageMeeting extends GameLayer<StageMeeting> {
  override readonly tables = [
    'voyageTaskRef',
    'voyageTaskPayCompleteRef',
    'mainStageConfigRef',
    'gamePriceRef',
    'proudGiftTaskRef',
    'rechargeRef',
    ...goodsTables(),
  ] as const;

  private list!: List;
  /**
   * Snapshot of the model from the last updateVoyages. The timer, the claim buttons and the
   * refresh question work with it, not with the model.
   */
  private voyages: readonly Voyage[] = [];

  override init(): void {
    const { com } = this;
    const { autoAccept } = this.proxy;
    const { CtrlMgr, ModelMgr, SDKMgr } = DI;
    this.list = com.tm('list_task', List);
    this.list.initVirtualList(this, this.renderTaskListItem);
    com.tm('btn_refresh').setClick(this.onBtnRefreshClick, this);
    com.tm('btn_quickGet').setClick(this.onBtnQuickGetClick, this);
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.qiyurenwu));
    com.tm('btn_go').setClick(this.openPrivileges, this);
    // Both controls flip the stored switch instead of reading a toggle's own state. showQuick then
    // copies the switch to both toggles, so they can't disagree.
    com.tm('btn_select').setOn('changed', () => this.setQuick(!autoAccept.isQuick));
    com.tm('auto.btn_auto').setClick(() => this.setQuick(!autoAccept.isQuick));
    com.tm('auto.btn_set').setClick(() => CtrlMgr.CtrlStage._stageMeetAuto.load());

    const { vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    com.setSelectedPage('自动接取', vipLevel >= ModelMgr.ModelStage.autoMeetTaskVIP);
    com.setSelectedPage('激活显示', SDKMgr.getSDK().isCanPay());
    com.tm('text_tips').text = FW.G_W('VIP4开启自动接取');
    com.tm('btn_quickGet').setSelectedPage('按钮颜色', '绿');
    // Must come before showQuick, which copies the switch to the toggles.
    autoAccept.restore();
    this.showQuick();
    void this.checkBuy();
  }

  /**
   * Listens before it sends the request, so that no event raised by the answer is missed.
   * Meanwhile updateView draws what the model already knows.
   */
  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.STAGE_INFO_UPDATE, this.updateView);
    this.listen(DI.DIEvent, DIEventType.VOYAGE_INFO_UPDATE, this.voyageInfoUpdateCall);
    this.listen(DI.DIEvent, DIEventType.WELFARECENTER_Info, this.openSkyActivityCall);
    this.whenDayBegins(this.nextDayCheck, eventDelay);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.updateView);
    // No event tells that a voyage has become complete. The timer calls updateViewTaskList rather
    // than updateVoyages, so the refresh price isn't determined again every second.
    this.toolSet.addTimer(1000, this.updateViewTaskList, this);
    this.updateView();
    void DI.ModelMgr.ModelWelfareCenter.CmdWelfareInfoReqMsg();
  }

  private updateView(): void {
    const { ModelBag, ModelStage } = DI.ModelMgr;
    const points = DI.CacheMgr.getCmdPlayer()?.informationPoints ?? 0;
    const most = ModelStage.getInformationPointsMax() ?? 0;
    ModelBag.setResIcon(this.com.tm('loader_res2'), ModelStage.getInformationPointsRefId() ?? 0, false);
    this.com.tm('text_progress').text = `${points}/${most}`;
    const bar = this.com.tm('progress_vip', ProgressBar);
    bar.max = most;
    bar.value = points;
    this.updateVoyages();
  }

  private updateVoyages(): void {
    this.voyages = knownVoyages();
    this.updateViewTaskList();
    void this.updateRefreshCost();
  }

  /**
   * Order and pages depend on the current time, even if the snapshot is unchanged. Claimed voyages
   * are still in the snapshot, but isComplete is false for them, so they don't keep the claim page
   * on.
   */
  private updateViewTaskList(): void {
    const shown = voyagesInOrder(this.voyages);
    this.list.update(shown);
    this.com.setSelectedPage('有无', shown.length > 0);
    this.com.setSelectedPage('领奖励', this.voyages.some(isComplete));
  }

  private voyageInfoUpdateCall(state?: TaskState): void {
    this.updateVoyages();
    // No state means a whole new board, Accepted that a voyage has just started: in both cases
    // another voyage may be next. A claim reports Finished and brings no new voyages, so it
    // doesn't trigger a run.
    if (state === undefined || state === TaskState.Accepted) void this.proxy.autoAccept.run();
  }

  /**
   * The click handler is set with every rendering because a virtual list reuses its rows for other
   * voyages.
   */
  private renderTaskListItem(_index: number, row: Component, voyage: Voyage): void {
    showVoyage(row, voyage);
    row.tm('btn_get').setClick(() => this.onClickGet(voyage));
  }

  // ---- Starting voyages and claiming rewards

  private onClickGet(voyage: Voyage): void {
    const { autoAccept } = this.proxy;
    const { cmdVoyageVO } = voyage;
    // One button serves all phases. A started voyage is claimed or paid for; one that hasn't
    // started is sent at once in quick mode, otherwise the panel for choosing heroes opens.
    if (!isNotStarted(voyage)) this.claimVoyage(voyage);
    // The next voyage moves below the finger.
    else if (autoAccept.isQuick) void this.decideOnce(() => autoAccept.send(voyage, '接取成功'));
    else this.proxy.addPanel(StageMeetingInfo, { cmdVoyageVO });
  }

  /**
   * Claims a reward. Asks first if the voyage is still running and would be paid for: its row may just have moved below
   * the finger.
   */
  private claimVoyage(voyage: Voyage): void {
    const take = () => this.takeReward([voyage.cmdVoyageVO.id]);
    // There is no price if the voyage is complete or no price row covers the remaining seconds;
    // then the request goes out without a question. The price serves only for the text, since the
    // request carries just the id.
    const price = isComplete(voyage) ? undefined : getPayCompleteCost(secondsLeft(voyage))?.[0];
    if (!price) {
      void take();
      return;
    }
    const cost = `${price.number}${DI.Ref.getItemNameById(price.refId)}`;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(FW.G_W('是否花费{0}，让武将立即归来？'), cost),
      isDouble: true,
      rightCallback: take,
    });
  }

  private async onBtnQuickGetClick(): Promise<void> {
    // Passes complete voyages only, so this button doesn't pay for running ones.
    await this.takeReward(this.voyages.filter(isComplete).map(({ cmdVoyageVO }) => cmdVoyageVO.id));
  }

  private async takeReward(ids: readonly Int64[]): Promise<void> {
    if (!ids.length) return;
    // Collected before the request, because the snapshot can be replaced while the answer is
    // pending.
    const promised = this.voyages
      .filter(({ cmdVoyageVO }) => ids.includes(cmdVoyageVO.id))
      .flatMap(({ ref }) => ref.reward);
    await this.askOnce(async () => {
      const answer = await DI.ModelMgr.ModelStage.requestCmdVoyageTakeReward(ids);
      if (!answer) return;
      // The dialog gets the goods received and the regular ones, as a critical claim brings more:
      // twice the amount in the test.
      DI.CtrlMgr.CtrlTip.showRewardGetMayCrit(answer.items?.tlCmdGoods ?? [], mergeGoods(promised));
    });
  }

  // ---- Refreshing

  private async updateRefreshCost(): Promise<void> {
    const { ModelBag } = DI.ModelMgr;
    const token = tokenPrice();
    if (token) {
      ModelBag.setResIcon(this.com.tm('loader_res'), token.refId, false);
      this.com.tm('text_diamond').text = String(ModelBag.getBagItemNum(token.refId));
    }
    const { isFree, price } = await getRefreshBtnState();
    // The screen may have been closed during the wait.
    if (!this.isValid) return;
    const button = this.com.tm('btn_refresh');
    button.setSelectedPage('免费', isFree);
    // Icon and title keep their last price while a refresh is free, so only the page tells whether
    // it costs something.
    if (isFree || !price) return;
    ModelBag.setResIcon(button.tm('icon'), price.refId, false);
    button.tm('title').text = StringUtil.format(FW.G_W('{0}刷新'), price.number);
  }

  private onBtnRefreshClick(): void {
    // A refresh would replace voyages that the automatic run is still working through.
    if (this.proxy.autoAccept.isRunning) {
      DI.showTipFW('正在处理自动接取的任务，请勿重复刷新！');
      return;
    }
    // Started voyages don't count. The comparison includes the qualities above purple: 4, 5 and 6
    // are a loss, 3 isn't.
    const isLoss = (voyage: Voyage) =>
      isNotStarted(voyage) && voyage.ref.precious >= VoyageQualityType.PURPLE;
    // A refresh may cost something after a free one.
    const refresh = () => this.decideOnce(() => this.refresh());
    if (!this.voyages.some(isLoss)) {
      void refresh();
      return;
    }
    // The question can stay open past midnight. Confirming it then shows a tip, so that consent
    // given for yesterday's voyages doesn't replace today's.
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('当前有品质紫色及以上的寻宝任务，是否要继续刷新'),
      isDouble: true,
      rightCallback: unlessDayChanged(refresh, () => DI.showTipFW('任务已刷新')),
    });
  }

  private async refresh(): Promise<void> {
    // Determined anew instead of taken from the button, whose price may be outdated by now.
    const { isFree, price } = await getRefreshBtnState();
    const { ModelBag, ModelStage } = DI.ModelMgr;
    if (isFree || !price || ModelBag.checkGoodsEnough([price])) await ModelStage.requestCmdVoyageRefresh();
    else DI.showTip(StringUtil.format(FW.G_W('{0}不足，无法刷新任务'), DI.Ref.getItemNameById(price.refId)));
  }

  // ---- Automatic voyages

  private setQuick(isQuick: boolean): void {
    this.proxy.autoAccept.setQuick(isQuick);
    this.showQuick();
  }

  private showQuick(): void {
    const { isQuick } = this.proxy.autoAccept;
    for (const name of ['btn_select', 'auto.tg']) this.com.tm(name, Toggle).selected = isQuick;
  }

  // ---- Discount event and privileges

  private openSkyActivityCall({ proudGiftTaskType }: { proudGiftTaskType: number }): void {
    // Any other type switches the discount off. The flag changes the result of taskMeetLostNum, so
    // the rows must be redrawn.
    DI.ModelMgr.ModelStage.isOpenSkyActivity = proudGiftTaskType === cheapVoyages;
    this.updateVoyages();
  }

  private async nextDayCheck(): Promise<void> {
    const { ModelStage, ModelWelfareCenter } = DI.ModelMgr;
    // Must be read before the request, whose answer can lead to openSkyActivityCall and overwrite
    // the flag. The tip appears only if the flag went from true to false.
    const wasCheap = ModelStage.isOpenSkyActivity;
    await ModelWelfareCenter.CmdWelfareInfoReqMsg();
    await ModelStage.requestCmdVoyageInfo();
    if (!this.isValid || !wasCheap || ModelStage.isOpenSkyActivity) return;
    DI.showTipFW('天缘奇遇活动已结束，情报值消耗已恢复！');
  }

  private async checkBuy(): Promise<void> {
    const type = privilegeOffers();
    // Without an offer type no request is sent, and the page stays as it is.
    const answer = type && (await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type));
    if (!answer || !this.isValid) return;
    const isBought = answer.info.buyInfo.some(({ refId }) => refId === PrivilegeType.SaoDangTeQuan);
    if (isBought) this.com.setSelectedPage('特权激活', '激活');
  }

  private openPrivileges(): void {
    const page = PrivilegeType.ZhiZunZhongShenKa;
    void DI.CtrlMgr.getCtrlActivity(activity => activity.showLayerActivityGloryPrivilege(page));
    this.proxy.unload();
  }
}
