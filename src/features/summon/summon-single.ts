import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { scorePoolId } from '#app/enum/summon';
import type { CmdSummonVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { showDrawnSkills } from './drawn-skills';
import { heroOf, lightOf, openBook, showHeroOn, turnCard } from './hero-card';
import { showPriceOfNext } from './price-of-next';
import { freeDrawsLeft, startDraw } from './start-draw';

/**
 * `next` is the index from which the next hero with a card is searched, -1 for a single draw. After the last card,
 * `showAll` is called. Default: shows all ten heroes.
 */
type RevealParams = readonly [
  poolId: number,
  drawn: CmdSummonVO | readonly CmdSummonVO[],
  next: number,
  showAll?: () => void,
];

/** Shows a drawn hero on a card that the player turns. */
export class SummonSingle extends GameLayerProxy<RevealParams> {
  override getUIClass = () => LayerSummonSingle;
  override getUrl = () => 'ui://招募/组件_招募_单抽';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSummonSingle extends GameLayer<SummonSingle> {
  override readonly tables = ['poolInfoRef'] as const;

  private hero!: RefRow<'monsterRef'>;
  /** Index at which the search for the next hero continues; -1 for a single draw. */
  private next = -1;
  private isOpen = false;

  override init(params: RevealParams): void {
    const { com } = this;
    this.getCloseBtn()!.setClick(this.goOn, this);
    com.tm('btn_pass').setClick(this.skip, this);
    com.tm('按钮_牌').setClick(this.tapCard, this);
    com.tm('btn_again').setClick(this.drawAgain, this);
    this.begin(params);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SUMMON_REFRESH_TIME_N, this.showWhetherFree);
  }

  /** Shows the next hero or the result of a new draw. */
  override onReload(params: RevealParams): void {
    this.begin(params);
  }

  private begin([poolId, drawn, next]: RevealParams): void {
    if (!('itemRefId' in drawn)) {
      this.showNext(drawn, next);
    } else {
      this.next = -1;
      this.showHero(drawn);
      showPriceOfNext(this.com, poolId, 1);
      this.showWhetherFree();
    }
  }

  private showNext(drawn: readonly CmdSummonVO[], from: number): void {
    const place = DI.ModelMgr.ModelSummon.indexOfNextCard(drawn, from);
    if (place < 0) {
      this.showAll();
      return;
    }
    this.next = place + 1;
    this.showHero(drawn[place]);
  }

  private get isTour(): boolean {
    return this.next >= 0;
  }

  // ---- Card

  private showHero({ itemRefId }: CmdSummonVO): void {
    const { com } = this;
    this.hero = heroOf(itemRefId);
    com.setSelectedPage('类型', this.isTour ? '1' : '0');
    com.setSelectedPage('品质', lightOf(this.hero));
    showHeroOn(com.tm('eff.card.card'), this.hero);
    showDrawnSkills(com.tm('list', List), this.hero, this.proxy);
    this.isOpen = false;
    com.tm('eff.card.card').tmt('pose').stop();
    if (DI.ModelMgr.ModelSummon.PASS_MOVIE) this.showFace();
    else this.deal();
  }

  /** The card comes in with its back up. */
  private deal(): void {
    const { com } = this;
    this.turnTo('0', '0');
    this.showSkip(false);
    com.tmt('deal').play();
    com
      .tm('eff')
      .tmt('t0')
      .play({ onEnd: () => this.showSkip(true) });
  }

  /** The card trembles, and light comes from under it: one breath, then it turns. */
  private open(): void {
    if (this.isOpen) return;
    this.isOpen = true;
    const { com } = this;
    com.tmt('deal').stop();
    com.tm('eff').tmt('t0').stop(true);
    com.tmt('breath').play({ onEnd: () => turnCard(com.tm('eff.card.back'), () => this.showFace()) });
  }

  private showFace(): void {
    const { com } = this;
    this.isOpen = true;
    DI.CtrlMgr.CtrlAudio.playSound('sound_herogain');
    this.showSkip(this.isTour);
    this.turnTo('1', '2');
    com.tmt('flash').play();
    com.tm('eff').tmt('t1').play();
  }

  /** A running tutorial has its own skip button (跳过). */
  private showSkip(canSkip: boolean): void {
    this.com.tm('btn_pass').visible = canSkip && !DI.CtrlMgr.CtrlGuide.isGuideRunning();
  }

  private turnTo(screen: string, card: string): void {
    const { com } = this;
    com.setSelectedPage('状态', screen);
    com.tm('eff.card').setSelectedPage('状态', card);
    com.setSelectedPage('遮罩', screen);
  }

  // ---- Actions

  private tapCard(): void {
    if (!this.isOpen) this.open();
    else if (this.isArriving) return;
    else if (this.isTour) this.goOn();
    else openBook(this.hero);
  }

  /** Whether the hero is still appearing. Further taps are ignored then, since they were meant for the card. */
  private get isArriving(): boolean {
    const { com } = this;
    return com.tmc('状态').selectedPage === '0' || com.tm('eff').tmt('t1').playing;
  }

  private skip(): void {
    if (this.isTour) this.showAll();
    else if (!this.isOpen) this.showFace();
  }

  /** Shows the next hero, or returns to the pools. */
  private goOn(): void {
    const [, drawn] = this.proxy.initParams;
    if (this.isTour) this.showNext(drawn as readonly CmdSummonVO[], this.next);
    else this.leave();
  }

  private leave(): void {
    this.unload();
    const { CtrlSummon, CtrlActivity } = DI.CtrlMgr;
    CtrlSummon!.summon.load();
    if (!DI.ModelMgr.ModelSummon.showSpecialGoods()) CtrlActivity?.checkOpenSuperGift();
  }

  private showAll(): void {
    const [poolId, drawn, , showAll] = this.proxy.initParams;
    if (showAll) {
      this.unload();
      showAll();
    } else {
      DI.CtrlMgr.CtrlSummon!.showTen(poolId, drawn as readonly CmdSummonVO[]);
    }
  }

  private drawAgain(): void {
    if (this.isArriving) return;
    const [poolId] = this.proxy.initParams;
    startDraw(poolId, 1, poolId === scorePoolId ? '积分不足' : undefined);
  }

  private showWhetherFree(): void {
    this.com.setSelectedPage('免费', freeDrawsLeft(this.proxy.initParams[0]) > 0 ? '1' : '0');
  }
}
