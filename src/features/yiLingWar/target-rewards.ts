/*
 * Lists a chapter's chests with their goods and state, lets the player open one, or leads to the
 * chapter's map. Rows come from the reward table; the stars come from the open parameters and stay
 * fixed while the list is open. A tap on the get key goes to the model, whose event brings back
 * the opened chests, and the rows are drawn again from them.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdChapterReward } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

interface YiLingTargetRewardParam {
  readonly chapter: number;
  /** The player's stars in the chapter. */
  readonly totalStart: number;
  /** Opened chests. */
  readonly tlBoxReward: readonly CmdChapterReward[];
}

/** List of a chapter's three chests. */
export class YiLingWarTargetReward extends GameLayerProxy<YiLingTargetRewardParam> {
  override getUIClass = () => LayerYiLingWarTargetReward;
  override getUrl = () => 'ui://夷陵之战/夷陵之战_目标奖励';
  /** Below the tips of its goods. */
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
  override getHasBackground = () => true;
}

class LayerYiLingWarTargetReward extends GameLayer<YiLingWarTargetReward> {
  private opened: readonly CmdChapterReward[] = [];

  override init({ chapter, tlBoxReward }: YiLingTargetRewardParam): void {
    this.opened = tlBoxReward;
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showChest);
    list.update(DI.Ref.RefMgryiLingRewardRef.getTlRef('chapter', chapter));
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.YILING_CHAPTERREWARD, opened => {
      // Set before the refresh, because the rows read it while they are drawn.
      this.opened = opened;
      this.com.tm('list', List).refreshVirtualList();
    });
  }

  private showChest(_index: number, row: Component, { star, reward }: RefRow<'yiLingRewardRef'>): void {
    const { chapter, totalStart } = this.proxy.initParams;
    row
      .tm('lb_desc', Label)
      .setVar('count', String(star))
      .setVar('total', `(${totalStart}/${star})`)
      .flushVars();
    showGoods(row.tm('list', List), reward);
    const isOpened = this.opened.some(chest => chest.star === star);
    // Opened wins over the stars. With 22 stars and the chest for 10 opened, the rows for 10, 20
    // and 30 read opened, ready and not reached.
    row.setSelectedPage('state', isOpened ? '已领取' : totalStart >= star ? '可领取' : '未达成');
    row.tm('btn_get').setClick(() => {
      void DI.ModelMgr.ModelYiLingWar.sendYiLingChapterRewardReqMsg(chapter, star);
    });
    row.tm('btn_go').setClick(() => this.goToChapter(chapter));
  }

  private goToChapter(chapter: number): void {
    // Chapter 1 is passed as 0. Without an open chapter list the call is skipped and this layer
    // just closes.
    DI.CtrlMgr.CtrlYiLingWar!.yiLingWarChapter.ui?.goToBattleStage(chapter - 1);
    this.unload();
  }
}
