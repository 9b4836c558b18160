/*
 * Lets the player pick queues of the event and claim their heroes. Entering requests the state,
 * and the info event then draws the cards from the copy kept in ModelSummon. Taps on cards change
 * the local selection, which take checks and confirm sends after the player has agreed. The
 * selection lives in this layer alone until then.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Goods } from '#app/ref/row-shapes';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { hasTaken, heroesIn, maxQueues, nameOf, queues, showQueuedHero } from './crazy-thousand-state';
import { heroOf } from './hero-card';

/** Minimum stars of heroes who join the player. The others are converted to goods. */
const starsToJoin = 4;

/** Selects the queues whose heroes the player takes. */
export class SummonCrazyThousandTake extends GameLayerProxy {
  override getUIClass = () => LayerSummonCrazyThousandTake;
  override getUrl = () => 'ui://疯狂千抽/组件_疯狂千抽3';
  override getSortOrder = () => LayerOrder.EjectLevelP;
}

class LayerSummonCrazyThousandTake extends GameLayer<SummonCrazyThousandTake> {
  override openEffectName = 'LayerSummonCrazyThousandTake';
  override readonly tables = ['poolConfigRef'] as const;
  override readonly closesForOthers = true;

  /** Selected queues, in the order of selection. */
  private chosen: number[] = [];

  override init(): void {
    this.com.setSelectedPage('有无', true);
    const list = this.com.tm('list', List);
    list.of(ViewHeroItem).initVirtualList(this, (_index, item, hero: Goods) => showQueuedHero(item, hero));
    const key = this.com.tm('btn_get');
    key.setClick(this.take, this);
    // Hidden until the number of claimable queues has loaded.
    key.visible = false;
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SUMMON_CRAZY_THOUSAND_INFO, this.show);
    void DI.ModelMgr.ModelSummon.CmdSummonCrazyThousandInfoReqMsg();
  }

  /**
   * Non-null because the model stores the answer before it dispatches the info event, and the
   * cards and the button become usable only in show.
   */
  private get state() {
    return DI.ModelMgr.ModelSummon.crazyThousandInfo!;
  }

  private show(): void {
    const { com, state } = this;
    com.setSelectedPage('类型', maxQueues(state) === 1 ? '3选1' : '3选2');
    com.tm('btn_get').visible = !hasTaken(state);
    for (const queue of queues()) {
      // The model sorts each queue by stars when the state loads, so the first hero stands for the
      // whole queue. An empty queue hides its card.
      const [best] = heroesIn(state, queue);
      const card = com.tm(`com_hero_${queue}`, ViewHeroItem);
      card.visible = !!best;
      if (best) showQueuedHero(card, best, () => this.choose(queue));
    }
    com.setSelectedPage(
      '有无',
      queues().some(queue => heroesIn(state, queue).length > 0),
    );
    this.showChosen();
    // The list follows the latest selection, or else the first queue with heroes. If all are empty
    // the result is undefined, which showHeroes ignores.
    this.showHeroes(this.chosen.at(-1) ?? queues().find(queue => heroesIn(state, queue).length));
  }

  /**
   * A second tap deselects a queue. With a limit of 2 and 1 and 3 chosen, tapping 1 leaves only 3,
   * while tapping 2 shows a tip and changes nothing. The tapped queue's heroes are listed in each
   * case, so the player can look before choosing.
   */
  private choose(queue: number): void {
    if (this.chosen.includes(queue)) this.chosen = this.chosen.filter(other => other !== queue);
    else if (this.chosen.length < maxQueues(this.state)) this.chosen.push(queue);
    else DI.showTipFW('已达最大选择数量');
    this.showChosen();
    this.showHeroes(queue);
  }

  /** Lists the heroes of a queue. */
  private showHeroes(queue: number | undefined): void {
    if (!queue) return;
    this.com.tm('lb_queue').text = nameOf(queue);
    this.com.tm('list', List).update(heroesIn(this.state, queue));
  }

  private showChosen(): void {
    for (const queue of queues()) this.com.setSelectedPage(`选中${queue}`, this.chosen.includes(queue));
  }

  private take(): void {
    const { chosen, state } = this;
    const heroes = chosen.flatMap(queue => heroesIn(state, queue));
    // Only heroes who join need room: of ten heroes with three at four stars or more, 3 places are
    // enough.
    const joining = heroes.filter(({ refId }) => heroOf(refId).initialStar >= starsToJoin);
    if (chosen.length < maxQueues(state)) {
      DI.showTipFW(StringUtil.format(FW.G_W('请选择{0}组奖励'), maxQueues(state)));
    } else if (chosen.some(queue => !heroesIn(state, queue).length)) {
      // Reached only when the number of queues is right, so this tip is about an empty queue among
      // them.
      DI.showTipFW('奖励为空');
    } else if (DI.ModelMgr.ModelSummon.hasRoomForHeroes(joining.length)) {
      // No branch is needed for a lack of room, since hasRoomForHeroes opens the offer to extend
      // the limit itself.
      DI.CtrlMgr.CtrlTip.showPanelTip({
        tip: FW.G_W('您确定领取该组武将奖励吗'),
        isRich: true,
        isDouble: true,
        rightCallback: () => this.confirm(),
      });
    }
  }

  private async confirm(): Promise<void> {
    // The period may have ended since the question, which closes this screen.
    if (!this.isValid) return;
    const answer = await DI.ModelMgr.ModelSummon.CmdSummonCrazyThousandTakeReqMsg(this.chosen);
    // The layer may have closed during the request, so it is checked again. Without an answer it
    // stays open with the selection intact.
    if (answer && this.isValid) this.unload();
  }
}
