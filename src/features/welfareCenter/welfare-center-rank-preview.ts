/*
 * Lists the rewards for each range of ranks, straight from `proudGiftConfigRef` and without a
 * request to the server. The list is filled once in `init`, and `showPrize` draws its rows.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showRankRange } from '#app/widgets/players/show-rank';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards for ranks, paid when the tasks end. */
export class WelfareCenterRankPreview extends GameTabProxy {
  override getUIClass = () => TabWelfareCenterRankPreview;
  override getUrl = () => 'ui://福利中心/组件_福利中心_排行奖励';
}

class TabWelfareCenterRankPreview extends GameTab<WelfareCenterRankPreview> {
  override readonly tables = ['proudGiftConfigRef', ...goodsTables()] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, showPrize);
    list.update(DI.Ref.RefMgrproudGiftConfigRef.getRefAll());
  }
}

/**
 * The list is virtual and reuses its cells while scrolling, so each call must set everything that
 * differs between rows, here the range and the goods.
 */
function showPrize(_index: number, row: Component, band: RefRow<'proudGiftConfigRef'>): void {
  showRankRange(row, band, 'text_rank');
  showGoods(row.tm('list_reward', List), band.reward);
}
