/*
 * Deals ten cards face down and turns each one by timers, with no tap needed. The first opening
 * and every reload go through the same path, which stores the parameters, drops old timers and
 * schedules three steps per card: appear, glow, turn. Drawing again waits until each card has
 * reached its face page, so a result can't be replaced before it was seen. The event pool shares
 * the cards but has its own price display, its own request and its own way of leaving.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { crazyThousandPoolId } from '#app/enum/summon';
import type { CmdSummonVO } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { heroOf, lightOf, openBook, showHeroOn, turnCard } from './hero-card';
import { showNeed, showPriceOfNext } from './price-of-next';
import { startDraw } from './start-draw';

type TenDrawn = readonly [poolId: number, drawn: readonly CmdSummonVO[]];

/** Milliseconds between two cards, and until a card has landed. */
const [interval, landing] = [50, 300];
/** Milliseconds before a card turns, by its glow. The best heroes take longest. */
const turnDelays: Record<string, number> = { 0: 0, 1: 150, 2: 900 };

/** Shows ten drawn heroes on cards that turn by themselves. */
export class SummonTen extends GameLayerProxy<TenDrawn> {
  override getUIClass = () => LayerSummonTen;
  override getUrl = () => 'ui://招募/组件_招募_十连抽卡';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSummonTen extends GameLayer<SummonTen> {
  override readonly tables = ['poolInfoRef'] as const;

  /**
   * Parameters of the cards on screen. They are compared by identity with the proxy's, which
   * differ as long as a newer draw hasn't been dealt.
   */
  private shown!: TenDrawn;

  override init(params: TenDrawn): void {
    const { com } = this;
    this.getCloseBtn()!.setClick(this.leave, this);
    com.tm('btn_again').setClick(this.drawAgain, this);
    com.tm('btn_sure').setClick(this.askToKeep, this);
    this.begin(params);
  }

  /** Shows the result of a new draw. */
  override onReload(params: TenDrawn): void {
    this.begin(params);
  }

  private begin(params: TenDrawn): void {
    const { com } = this;
    const [poolId, drawn] = params;
    this.shown = params;
    com.setSelectedPage('类型', this.isEvent ? '疯狂千抽' : '招募');
    com.tm('img_res').visible = !this.isEvent;
    if (this.isEvent) showNeed(com, this.timesLeft, 10);
    else showPriceOfNext(com, poolId, 10);
    // Timers of the previous draw would otherwise still turn the cards that are dealt anew below.
    this.toolSet.removeAllDelay();
    for (const [at, { itemRefId }] of drawn.entries()) {
      this.deal(com.tm(`card${at}`, Component), at, itemRefId);
    }
  }

  // ---- Cards

  private deal(card: Component, at: number, heroId: number): void {
    const light = lightOf(heroOf(heroId));
    card.visible = false;
    card.tm('card').setSelectedPage('状态', '0');
    // The glow starts neutral and gets its real page only on landing, so that it doesn't give the
    // hero away early.
    card.setSelectedPage('品质', '0');
    this.toolSet.addDelay(
      interval * at,
      () => {
        card.visible = true;
        card.tmt('t0').play();
      },
      this,
    );
    // The last card (9) appears after 450 ms and lands at 750 ms. With glow 0 it turns at once,
    // with glow 2 at 1650 ms.
    const landed = interval * at + landing;
    this.toolSet.addDelay(landed, () => card.setSelectedPage('品质', light), this);
    this.toolSet.addDelay(landed + turnDelays[light], () => this.turn(card, heroId), this);
  }

  private turn(card: Component, heroId: number): void {
    const hero = heroOf(heroId);
    const face = card.tm('card');
    // The hero is put on the card only in this callback, and page 2 is what isRevealing waits for
    // on every card.
    turnCard(card, () => {
      showHeroOn(face, hero);
      face.setSelectedPage('状态', '2');
      face.setClick(() => openBook(hero));
      DI.CtrlMgr.CtrlAudio.playSound('sound_herogain');
      card.tmt('t1').play();
    });
  }

  // ---- Actions

  private get isEvent(): boolean {
    return this.proxy.initParams[0] === crazyThousandPoolId;
  }

  private get timesLeft(): number {
    // Without event data this is 0, so drawing again shows the tip instead of sending a request.
    return DI.ModelMgr.ModelSummon.crazyThousandInfo?.times ?? 0;
  }

  /** Whether the result of the latest draw isn't fully visible yet. */
  private get isRevealing(): boolean {
    const { com, proxy, shown } = this;
    // While the single card screen is loaded, these cards don't count as seen yet.
    if (proxy.initParams !== shown || DI.CtrlMgr.CtrlSummon!.single.isLoad) return true;
    return shown[1].some((_hero, at) => com.tm(`card${at}.card`).tmc('状态').selectedPage !== '2');
  }

  private drawAgain(): void {
    if (this.isRevealing) return;
    const { ModelSummon } = DI.ModelMgr;
    if (!this.isEvent) startDraw(this.proxy.initParams[0], 10, '抽卡次数不足');
    else if (this.timesLeft < 10) DI.showTipFW('抽卡次数不足');
    else void ModelSummon.CmdSummonTenTimesReqMsg(crazyThousandPoolId, ModelSummon.crazyThousandNum);
  }

  /** Asks whether to keep the event's ten heroes in their queue. */
  private askToKeep(): void {
    const { ModelSummon } = DI.ModelMgr;
    const { initParams } = this.proxy;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: '每个队列只能暂存一组武将且不能更改，您确定要选定该组武将吗？',
      isRich: true,
      isDouble: true,
      rightCallback: async () => {
        // Another draw has replaced the heroes of the question.
        if (this.proxy.initParams !== initParams) return;
        // If the request yields nothing truthy, the screen stays open and the heroes can still be
        // kept.
        if (await ModelSummon.CmdSummonCrazyThousandSaveReqMsg(ModelSummon.crazyThousandNum)) this.unload();
      },
    });
  }

  private leave(): void {
    this.unload();
    // The event's draws don't lead back to the pools.
    if (this.isEvent) return;
    DI.CtrlMgr.CtrlSummon!.summon.load();
    DI.ModelMgr.ModelSummon.showSpecialGoods();
  }
}
