/*
 * Fills a list with the rows of `beautiesInOrder` on entering the tab, while `init` sets up the
 * row renderer and the tap handler beforehand. Taps pass `true` to `openBeautyDetails`, where
 * WifeMenu does so just for beauties without a record.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type BeautyRow, beautiesInOrder, openBeautyDetails, showBeauty } from './show-beauty';

/** Tab with all beauties at maximum values. */
export class WifeBook extends GameTabProxy {
  override getUIClass = () => TabWifeBook;
  override getUrl = () => 'ui://凝香阁/组件_凝香阁_芳华鉴tab';
}

class TabWifeBook extends GameTab<WifeBook> {
  override init(): void {
    this.com
      .tm('list', List)
      .init(this, this.showPage, (_index, _page, beauty) => openBeautyDetails(beauty, true));
  }

  override enter(): void {
    this.com.tm('list', List).update(beautiesInOrder());
  }

  private showPage(_index: number, page: Component, beauty: BeautyRow): void {
    showBeauty(page, beauty, this.proxy);
  }
}
