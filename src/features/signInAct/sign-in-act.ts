/*
 * Window with a list of the gift days and the details of the chosen one. Entering it requests the
 * list; the answer comes back as an event, upon which updateUI fills the rows and chooses a day. A
 * claim takes the same path through its own event, so the window moves on to the next open day by
 * itself. The state of a day is read from ModelSignInAct whenever it is drawn and is not kept
 * here.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { SignInState } from './model-sign-in-act';

type Day = RefRow<'signInRef'>;

/** Login gifts of the first seven days. */
export class SignInAct extends GameLayerProxy {
  override getUIClass = () => LayerSignInAct;
  override getUrl = () => 'ui://七天好礼/组件_七天好礼';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const pages: Record<SignInState, string> = {
  locked: '不可领取',
  open: '可领取',
  taken: '已领取',
};

const colours = { chosen: '#704731', waiting: '#B1ABF8', taken: '#bfbfbf' };

class LayerSignInAct extends GameLayer<SignInAct> {
  override openEffectName = 'LayerSignInAct';
  override readonly closesForOthers = true;
  override readonly tables = ['signInRef'] as const;

  private listDay!: List;
  /** Selected day. `undefined` until the data has loaded. */
  private chosen: Day | undefined;

  override init(): void {
    this.listDay = this.com.tm('list_day', List);
    this.listDay.initVirtualList(this, this.showDay, this.onClickDay);
    this.com.tm('btn_get').setClick(this.onclickBtnGet, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SIGNIN_ACT_INFO, this.updateUI);
    this.listen(DI.DIEvent, DIEventType.SIGNIN_ACT_SIGN_IN, this.updateUI);
    // Loads again when a day begins, since a new day can unlock a gift while the window is open.
    this.whenDayBegins(this.load);
    this.load();
  }

  private load(): void {
    void DI.ModelMgr.ModelSignInAct.CmdSignInListReqMsg();
  }

  private updateUI(): void {
    const days = DI.Ref.RefMgrsignInRef.getRefAll();
    this.listDay.update(days);
    this.autoChooseDay(days);
  }

  /** Selects the first unclaimed day, or else today. */
  private autoChooseDay(days: readonly Day[]): void {
    const { ModelSignInAct } = DI.ModelMgr;
    const today = ModelSignInAct.SignInInfo?.currentRefId;
    // With day 1 taken and days 2 and 3 open, this picks day 2. With nothing open it picks today's
    // row, and the last row if today has none, so the table must not be empty.
    const day =
      days.find(({ signInRefId }) => ModelSignInAct.stateOf(signInRefId) === 'open') ??
      days.find(({ signInRefId }) => signInRefId === today) ??
      days.at(-1)!;
    this.listDay.scrollToView(days.indexOf(day), true);
    this.chooseDay(day);
  }

  private onClickDay(_index: number, _item: Component, day: Day): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.chooseDay(day);
  }

  private chooseDay(day: Day): void {
    this.chosen = day;
    showGoods(this.com.tm('list_reward', List), day.reward);
    this.com.tm('lb_day').text = String(day.signInRefId);
    this.com.setSelectedPage('状态', pages[DI.ModelMgr.ModelSignInAct.stateOf(day.signInRefId)]);
    // The rows were drawn with the previous choice; redrawing moves the highlight to the new one.
    this.listDay.refreshVirtualList();
  }

  private showDay(index: number, item: Component, day: Day): void {
    const { signInRefId, desc, bestReward } = day;
    const state = DI.ModelMgr.ModelSignInAct.stateOf(signInRefId);
    // Compares row objects, not ids, so the chosen day must be the very object that the list
    // holds.
    const isChosen = day === this.chosen;
    item.setSelectedPage('选中', isChosen);
    item.setSelectedPage('单数', index % 2 === 0);
    item.setSelectedPage('已领取', state === 'taken');
    item.setSelectedPage('红点', state === 'open');
    // Being chosen takes precedence over being taken; open and locked days share the waiting
    // colour.
    const look = isChosen ? 'chosen' : state === 'taken' ? 'taken' : 'waiting';
    const number = StringUtil.format(FW.G_W('第{0}天'), signInRefId);
    for (const [name, text] of Object.entries({ lb_name: desc, lb_day: number })) {
      const label = item.tm(name, Label);
      label.text = text;
      label.color = colours[look];
    }
    const icon = item.tm('com_icon', ViewGoods);
    icon.updateByRefId(bestReward.refId);
    icon.hideStar();
  }

  private async onclickBtnGet(): Promise<void> {
    const { ModelSignInAct } = DI.ModelMgr;
    if (!this.chosen) return;
    // Read before the request, because a successful claim dispatches an event that makes updateUI
    // choose another day. Reading this.chosen afterwards could show the wrong reward.
    const { signInRefId, reward } = this.chosen;
    const state = ModelSignInAct.stateOf(signInRefId);
    // Only an open day reaches the server; the other two states just explain themselves with a
    // tip.
    if (state === 'taken') DI.showTipFW('已领取');
    else if (state === 'locked') DI.showTip(StringUtil.format(FW.G_W('登录第{0}天可领取'), signInRefId));
    else if (await ModelSignInAct.CmdSignInReqMsg(signInRefId, 1)) DI.CtrlMgr.CtrlTip.showRewardGet(reward);
  }
}
