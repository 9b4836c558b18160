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
import { floatIcon, floatNumber, floatWord } from './floats';
import { newHeroesIn } from './new-heroes';
import { ProxyRewardGet, type RewardParams } from './proxy-reward-get';
import { ProxyRewardSee } from './proxy-reward-see';
import { ProxyTip, type TipParams } from './proxy-tip';
import { ReconnectFail } from './reconnect-fail';
import { ResourceFlights } from './resource-flights';
import { ShortcutKeys } from './shortcut-keys';
import { ViewScrollNotice } from './view-scroll-notice';

export const notOpenText = '功能未开启，敬请期待！！！';

/** The two currencies as the server's texts call them, with their ids. */
const currencies = { 铜币: Currency.gold, 元宝: Currency.diamonds };

/**
 * Tells the player what has happened, and asks him.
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

  /** Where the counters of gold and diamonds stand on the screen: whoever shows them sets it. */
  static shouJiGoldPos: Point | undefined;
  static shouJiDiamondPos: Point | undefined;

  private readonly flights = new ResourceFlights();
  /** Shows what the player has won. */
  readonly rewardGet = this.createUI(ProxyRewardGet);
  private readonly rewardSee = this.createUI(ProxyRewardSee);
  private readonly panelTip = this.createUI(ProxyTip);
  private readonly reconnectFail = this.createUI(ReconnectFail);
  /** Tells what was earned while the player was away. */
  readonly StageTip = this.createUI(StageTip);

  private readonly tips = new FloatingText({ interval: 100, life: 1300 });
  private readonly bagTips = new FloatingText({ interval: 100, life: 1300 });
  private readonly taskTips = new FloatingText({ interval: 2000, life: 3000, isFull: true });
  private readonly heroPanelTips = new FloatingText({ interval: 400, life: 3000, queues: true });
  private readonly powerTips = new FloatingText({ interval: 0, life: 1000, order: UIOrder.TipBuildUpgrade });
  private readonly shortcutKeys = new ShortcutKeys();
  private scrollNotice: ViewScrollNotice | undefined;
  /** After a reconnect the server tells once more what the player knows already. */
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

  /** The first reward must not have to wait for its drawings. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    FW.UIPackageMgr.loadByPkgNameAsync('奖励').catch(reportError);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.panelTip.forgetSettled();
    this.skipsOnlineTip = false;
    this.scrollNotice?.clear();
  }

  override destroy(): void {
    for (const stop of this.stopListening) stop();
    super.destroy();
  }

  // ---- Texts that float over everything for a moment. The offset is how far below the middle they stand.

  showTip(text: string, offset?: number): void {
    this.tips.show('ui://提示/组件_提示_飘字', { text_msg: text }, offset);
  }

  /** Hides them: what they were about is over. */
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

  /** Tells that a task is done, below the phone's notch. */
  showTaskTip(title: string, description: string, offset = 0): void {
    const top = offset + (EngineMain.isNeedLiuHaiAdjust() ? EngineMain.liuhaiHeight : 0);
    this.taskTips.show('ui://任务/组件_任务_tips', { lb_title: title, lb_desc: description }, top);
  }

  /** Tells of a hero's attribute that changed. Those of one change follow each other. */
  showHeroPanelTip(url: string, text: string, offset?: number): void {
    this.heroPanelTips.show(url, { text_msg: text }, offset);
  }

  showHeroPanelAddTip(text: string, offset?: number): void {
    this.showHeroPanelTip('ui://提示/组件_提示_飘字_战力_加', text, offset);
  }

  showHeroPanelSubTip(text: string, offset?: number): void {
    this.showHeroPanelTip('ui://提示/组件_提示_飘字_战力_减', text, offset);
  }

  /** Ends them all, also those that were still to come. */
  hideAllHeroPanelAddTip(): void {
    this.heroPanelTips.clear();
  }

  showHeroPowerAddTips(amount: Amount | undefined): void {
    const text = amount ? `+${BigNum.shortNum(amount)}` : '';
    this.powerTips.show('ui://提示/组件_提示_英雄战力提升', { text_add: text });
  }

  // ---- Dialogs

  /** Asks or tells something. What is asked while a question is open follows it. */
  showPanelTip(params: TipParams): void {
    this.panelTip.load(params);
  }

  /** Closes the question that is open: what it was about is over. */
  closePanelTip(): void {
    if (this.panelTip.isLoad) this.panelTip.close();
  }

  /** Tells that play can't go on, and calls back when the player has seen it. */
  showReconnectFail<Caller>(text: string, onClose?: Callback<Caller>, caller?: Caller): void {
    this.reconnectFail.load({ text, onClose: () => onClose?.call(caller as Caller) });
  }

  openCustomerService(): void {
    this.createUI(CustomerService).load();
  }

  // ---- Goods

  /**
   * Shows what the player has won, if anything.
   *
   * @param concat - whether every kind of goods is shown only once
   */
  showRewardGet(goods: readonly Goods[] | undefined, head?: effectHeadType, concat = true): void {
    if (goods?.length) this.showReward({ tlCmdGoods: goods, effectHeadType: head, concat });
  }

  /** Shows what heroes gave that were dismissed as soon as they came. */
  showRewardSpGet(goods: readonly Goods[] | undefined): void {
    if (goods?.length) this.rewardGet.load({ tlCmdGoods: goods, sp: true, concat: true });
  }

  /** Marks the goods of which luck brought more than usual. */
  showRewardGetMayCrit(reward: readonly Goods[], normal: readonly Goods[]): void {
    if (reward.length) this.showReward({ tlCmdGoods: reward, normal, concat: true });
  }

  /** First come the heroes who are new, one by one. Then follows the list, unless they were all. */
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
        onSeen: monsterRefId === heroes.at(-1) ? showList : undefined,
      });
    }
  }

  hideRewardGet(): void {
    if (this.rewardGet.isLoad) this.rewardGet.next();
  }

  /** Shows what the player can win. */
  showRewardSee(goods: readonly Goods[], title?: string, desc?: string): void {
    this.rewardSee.load({ tlCmdGoods: goods, title, desc });
  }

  // ---- What flies and floats for a moment

  /** Everything that flies lies in here, in the coordinates of the screen. */
  get topRootFlyRes(): Component {
    return this.flights.root;
  }

  /** Lets coins fly from one place of the screen to another. Ends when the first one has arrived. */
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

  /** Lets coins fly from where they were collected to the counter of their kind, if the screen has one. */
  async showShouJiAni(source: UIObject, type = 'gold'): Promise<true | undefined> {
    const target = {
      gold: CtrlTip.shouJiGoldPos,
      bank: CtrlTip.shouJiGoldPos,
      diamond: CtrlTip.shouJiDiamondPos,
    }[type];
    if (!target) return undefined;
    return this.flights.fly({ from: source.localToGlobal(), to: target, type });
  }

  /** @param kind - how the number is written: 0 hurt, 1 healed, 2 shielded, 3 critical */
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
    void floatNumber(parent, { x, y, value, kind, isShort, prefix, isCentred });
  }

  showResNumAniIcon(parent: Component | undefined, icon: string, _flag = false, mirror = 0): void {
    void floatIcon(parent, icon, mirror !== 0);
  }

  showResNumAniIcon2(parent: Component | undefined, _x: number, _y: number, icon: string): void {
    void floatWord(parent, icon);
  }

  playResFinish(effect: Component): void {
    FW.UIPackageMgr.deleteObject(effect);
  }

  // ---- What the server tells

  /** An answer brought a reason why something could not be done. */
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

  /** Lets a message of the chat pass by over all screens. */
  showScrollNotice(message: CmdChatContent): void {
    if (!this.scrollNotice) {
      this.scrollNotice = new ViewScrollNotice();
      this.scrollNotice.init();
    }
    this.scrollNotice.playNotice(message);
  }

  // ---- Tools of those who make and test the game

  showGM(): void {
    this.gm.load();
  }

  showBattleGM(): void {
    this.battleGM.load();
  }

  showTestPool(): void {
    this.testPool.load();
  }

  /** @param key - its place on the keyboard: `KeyP`, `AltLeft`, `F2` */
  onKeyDown(key: string): void {
    this.shortcutKeys.press(key);
  }

  onKeyUp(key: string): void {
    this.shortcutKeys.release(key);
  }

  /** Whether Shift, Control or Alt is held. */
  hasSetKeyEvent(key: string): boolean {
    return this.shortcutKeys.isHeld(key);
  }
}

/** Other editions of the game call the currencies by other names than the server. */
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
