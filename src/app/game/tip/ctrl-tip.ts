import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import type { effectHeadType } from '#app/enum/reward-heading';
import { StageTip } from '#app/game/stage/stage-tip';
import type { CmdChatContent, CmdTips } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { openWhenIdle } from '#app/widgets/when-idle';
import { EngineMain } from '#engine/engine-main';
import type { Callback } from '#framework/callback';
import { FW } from '#framework/fw';
import { NetSocket } from '#framework/net-socket';
import { UIOrder } from '#framework/ui/ui-order';
import { type Amount, BigNum } from '#libutil/big-num';
import { keys } from '#platform/host/keys';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { CustomerService } from './customer-service';
import { FloatingText } from './floating-text';
import { showFloatingIcon, showFloatingNumber, showFloatingSkillName } from './floats';
import { newHeroesIn } from './new-heroes';
import { ProxyRewardGet, type RewardParams } from './proxy-reward-get';
import { ProxyRewardSee } from './proxy-reward-see';
import { ProxyTip, type TipParams } from './proxy-tip';
import { ReconnectFail } from './reconnect-fail';
import { ResourceFlights } from './resource-flights';
import { ShortcutKeys } from './shortcut-keys';
import { ViewScrollNotice } from './view-scroll-notice';

export const notOpenText = '功能未开启，敬请期待！！！';

/** Ids of the two currencies by the names that the server uses in texts. */
const currencies = { 铜币: Currency.gold, 元宝: Currency.diamonds };

/**
 * Toasts, dialogs, reward popups and flying coins.
 *
 * ```ts
 * const { CtrlTip } = DI.CtrlMgr;
 * CtrlTip.showTip(FW.G_W('领取成功'));
 * CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
 * CtrlTip.showPanelTip({ tip: FW.G_W('确定退出联盟？'), isDouble: true, rightCallback: () => this.leaveGuild() });
 * ```
 */
export class CtrlTip extends CtrlBehavior {
  declare static readonly instance: CtrlTip;

  /** Positions of the counters for gold and diamonds. Screens with such counters set them. */
  static shouJiGoldPos: Point | undefined;
  static shouJiDiamondPos: Point | undefined;

  private readonly flights = new ResourceFlights();
  /** Popup with the player's rewards. */
  readonly rewardGet = this.createUI(ProxyRewardGet);
  private readonly rewardSee = this.createUI(ProxyRewardSee);
  private readonly panelTip = this.createUI(ProxyTip);
  private readonly reconnectFail = this.createUI(ReconnectFail);
  /** Popup with the idle income while the player was away. */
  readonly StageTip = this.createUI(StageTip);

  private readonly tips = new FloatingText({ interval: 100, life: 1300 });
  private readonly bagTips = new FloatingText({ interval: 100, life: 1300 });
  private readonly taskTips = new FloatingText({ interval: 2000, life: 3000, isFull: true });
  private readonly heroPanelTips = new FloatingText({ interval: 400, life: 3000, queues: true });
  private readonly powerTips = new FloatingText({ interval: 0, life: 1000, order: UIOrder.TipBuildUpgrade });
  private readonly shortcutKeys = new ShortcutKeys();
  private scrollNotice: ViewScrollNotice | undefined;
  /** After a reconnection, the server sends the notice on idle income again. Skip it. */
  private skipsOnlineTip = false;
  private readonly stopListening = [
    keys.down.add(key => this.onKeyDown(key)),
    keys.up.add(key => this.onKeyUp(key)),
  ];

  constructor() {
    super();
    NetSocket.msgEventProxy.addListener('errorTips', this, this.showTipsNetError);
  }

  override async enter(): Promise<void> {
    await super.enter();
    this.skipsOnlineTip = false;
    DI.Net.addEventStarReconnect(this.skipOnlineTip, this);
    this.onClose(() => DI.Net.removeEventStarReconnect(this.skipOnlineTip, this));
  }

  /** Preload the package, so that the first reward appears at once. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    FW.UIPackageMgr.loadByPkgNameAsync('奖励').catch(reportError);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.panelTip.clearAutoConfirmed();
    this.skipsOnlineTip = false;
    this.scrollNotice?.clear();
  }

  override destroy(): void {
    for (const stop of this.stopListening) stop();
    super.destroy();
  }

  // ---- Toasts. `offset` is the distance below the middle of the display.

  showTip(text: string, offset?: number): void {
    this.tips.show('ui://提示/组件_提示_飘字', { text_msg: text }, offset);
  }

  /** Hides all toasts that are no longer relevant. */
  hideTips(): void {
    this.tips.clear();
  }

  showTipsUseSucess(): void {
    this.showTip(FW.G_W('使用成功'));
  }

  showNotOpen(): void {
    this.showTip(FW.G_W(notOpenText));
  }

  showTipBag(text: string, offset?: number): void {
    this.bagTips.show('ui://武将升星_进阶成功提示/组件_悬浮提示', { text_msg: text }, offset);
  }

  /** Shows that a task is completed, below the notch. */
  showTaskTip(title: string, description: string, offset = 0): void {
    const top = offset + (EngineMain.isNeedLiuHaiAdjust() ? EngineMain.liuhaiHeight : 0);
    this.taskTips.show('ui://任务/组件_任务_tips', { lb_title: title, lb_desc: description }, top);
  }

  /** Shows the change of a hero's attribute. Several changes follow one another. */
  showHeroPanelTip(url: string, text: string, offset?: number): void {
    this.heroPanelTips.show(url, { text_msg: text }, offset);
  }

  showHeroPanelAddTip(text: string, offset?: number): void {
    this.showHeroPanelTip('ui://提示/组件_提示_飘字_战力_加', text, offset);
  }

  showHeroPanelSubTip(text: string, offset?: number): void {
    this.showHeroPanelTip('ui://提示/组件_提示_飘字_战力_减', text, offset);
  }

  /** Hides the tips about a hero's attributes and drops the queued ones. */
  hideAllHeroPanelAddTip(): void {
    this.heroPanelTips.clear();
  }

  showHeroPowerAddTips(amount: Amount | undefined): void {
    const text = amount ? `+${BigNum.shortNum(amount)}` : '';
    this.powerTips.show('ui://提示/组件_提示_英雄战力提升', { text_add: text });
  }

  // ---- Dialogs

  /**
   * Shows a message or question. If one is open already, the new one follows it. Questions close with the screen below.
   */
  showPanelTip(params: TipParams): void {
    this.panelTip.load(params);
  }

  /** Closes the open question when it is no longer relevant. */
  closePanelTip(): void {
    if (this.panelTip.isLoad) this.panelTip.close();
  }

  /** Shows that the session can't continue, and calls back when the player closes the message. */
  showReconnectFail<Caller>(text: string, onClose?: Callback<Caller>, caller?: Caller): void {
    this.reconnectFail.load({ text, onClose: () => onClose?.call(caller as Caller) });
  }

  openCustomerService(): void {
    this.createUI(CustomerService).load();
  }

  // ---- Goods

  /**
   * Shows the player's rewards. Does nothing for an empty list.
   *
   * @param concat - whether to merge goods of the same kind
   */
  showRewardGet(goods: readonly Goods[] | undefined, head?: effectHeadType, concat = true): void {
    if (goods?.length) this.showReward({ tlCmdGoods: goods, effectHeadType: head, concat });
  }

  /** Shows the refund for heroes that were dismissed automatically. */
  showRewardSpGet(goods: readonly Goods[] | undefined): void {
    if (goods?.length) this.rewardGet.load({ tlCmdGoods: goods, sp: true, concat: true });
  }

  /**
   * Shows rewards and marks those with a bonus.
   *
   * @param normal - rewards without the bonus
   */
  showRewardGetMayCrit(reward: readonly Goods[], normal: readonly Goods[]): void {
    if (reward.length) this.showReward({ tlCmdGoods: reward, normal, concat: true });
  }

  /** Shows new heroes first, one by one, then the list of rewards if it contains anything else. */
  private showReward(params: RewardParams): void {
    const heroes = newHeroesIn(params.tlCmdGoods);
    const hasMore = params.tlCmdGoods.some(({ refId, number }) => number > 1 || !heroes.includes(refId));
    const showList = () => {
      if (hasMore) this.rewardGet.load(params);
      else DI.DIEvent.dispatchEvent(DIEventType.RewardGetClose);
    };
    if (!heroes.length) showList();
    for (const monsterRefId of heroes) {
      DI.CtrlMgr.CtrlHero.heroGained.load({
        monsterRefId,
        onClosed: monsterRefId === heroes.at(-1) ? showList : undefined,
      });
    }
  }

  hideRewardGet(): void {
    if (this.rewardGet.isLoad) this.rewardGet.next();
  }

  /** Shows a preview of possible rewards. */
  showRewardSee(goods: readonly Goods[], title?: string, desc?: string): void {
    this.rewardSee.load({ tlCmdGoods: goods, title, desc });
  }

  // ---- Flying coins and floating numbers

  /** Container of everything that flies, in the coordinates of the screen. */
  get topRootFlyRes(): Component {
    return this.flights.root;
  }

  /** Animates coins from one point of the screen to another. Resolves when the first one has arrived. */
  showFlyResToPos(
    _source: UIObject | undefined,
    startX: number,
    startY: number,
    targetX: number,
    targetY: number,
    type = 'gold',
    count?: number,
  ): Promise<true> {
    const from = { x: startX, y: startY };
    const to = { x: targetX, y: targetY };
    return this.flights.fly({ from, to, type, count });
  }

  /** Animates coins from an object to the counter of their currency, if a screen shows one. */
  async showShouJiAni(source: UIObject, type = 'gold'): Promise<true | undefined> {
    const target = {
      gold: CtrlTip.shouJiGoldPos,
      bank: CtrlTip.shouJiGoldPos,
      diamond: CtrlTip.shouJiDiamondPos,
    }[type];
    if (!target) return undefined;
    return this.flights.fly({ from: source.localToGlobal(), to: target, type });
  }

  /** @param kind - style of the number: 0 damage, 1 healing, 2 shield, 3 critical hit */
  showResNumAni2(
    parent: Component | undefined,
    x: number,
    y: number,
    value: Amount,
    kind: number,
    isShort = true,
    prefix = '',
    isCentred = false,
  ): void {
    void showFloatingNumber(parent, { x, y, value, kind, isShort, prefix, isCentred });
  }

  showResNumAniIcon(parent: Component | undefined, icon: string, _flag = false, mirror = 0): void {
    void showFloatingIcon(parent, icon, mirror !== 0);
  }

  showResNumAniIcon2(parent: Component | undefined, _x: number, _y: number, icon: string): void {
    void showFloatingSkillName(parent, icon);
  }

  playResFinish(effect: Component): void {
    FW.UIPackageMgr.deleteObject(effect);
  }

  // ---- Server messages

  /** Shows why the server refused a request. */
  showTipsNetError({ content }: CmdTips): void {
    this.showTip(DI.ModelMgr.ModelPublicData.vestCode ? renameCurrencies(content) : content);
  }

  showOnlineTip(): void {
    if (this.skipsOnlineTip) this.skipsOnlineTip = false;
    else void openWhenIdle(() => this.StageTip.load());
  }

  private skipOnlineTip(): void {
    this.skipsOnlineTip = true;
  }

  /** Scrolls a chat message across the screen. */
  showScrollNotice(message: CmdChatContent): void {
    if (!this.scrollNotice) {
      this.scrollNotice = new ViewScrollNotice();
      this.scrollNotice.init();
    }
    this.scrollNotice.playNotice(message);
  }

  // ---- Developers' and testers' tools

  showGM(): void {
    this.gm.load();
  }

  showBattleGM(): void {
    this.battleGM.load();
  }

  showTestPool(): void {
    this.testPool.load();
  }

  /** @param key - code of the physical key: `KeyP`, `AltLeft`, `F2` */
  onKeyDown(key: string): void {
    this.shortcutKeys.press(key);
  }

  onKeyUp(key: string): void {
    this.shortcutKeys.release(key);
  }

  /** Whether Shift, Control or Alt is pressed. */
  hasSetKeyEvent(key: string): boolean {
    return this.shortcutKeys.isHeld(key);
  }
}

/** Replaces the server's names of the currencies by those of this edition. */
function renameCurrencies(text: string): string {
  return Object.entries(currencies).reduce(
    (renamed, [name, refId]) => renamed.replaceAll(name, DI.Ref.getItemNameById(refId)),
    text,
  );
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTip: CtrlTip;
  }
}
