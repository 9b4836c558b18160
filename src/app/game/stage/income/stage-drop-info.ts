/*
 * Lists the rows of the stage table and unfolds at most one of them to show its goods. The only
 * state is the index of the unfolded row: a tap changes it and refreshes the list, and the row
 * renderer derives the page, the height and the goods from it.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

type Drops = RefRow<'stageRefId'>;

/** Panel with the possible drops in each chapter. */
export class StageDropInfo extends GamePanelProxy {
  override getUIClass = () => PanelStageDropInfo;
  override getUrl = () => 'ui://征战/组件_征战_掉落详情';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelStageDropInfo extends GamePanel<StageDropInfo> {
  override readonly tables = ['stageRefId'] as const;

  /** Index of the expanded row; -1 for none. */
  private selected = -1;
  private list!: List;

  override init(): void {
    this.list = this.com.tm('list_node', List);
    this.list.init(this, this.renderNodeListItem, this.onClickNodeItem);
    this.list.update(DI.Ref.RefMgrstageRefId.getRefAll());
  }

  private renderNodeListItem(index: number, row: Component, { name, subName, reward }: Drops): void {
    const isUnfolded = index === this.selected;
    row.tm('text_title').text = name;
    row.tm('text_title2').text = subName;
    row.setSelectedPage('展开', isUnfolded);
    // The two states differ in height, so every render sets it. A reused row would otherwise keep
    // the height of the row that it showed before.
    row.height = row.tm(isUnfolded ? 'mark2' : 'mark1').height;
    const list = row.tm('list_reward', List);
    list.of(ViewGoods).init(this, this.renderGoods);
    list.update(reward);
  }

  /** The amounts are random, so only the goods are shown. */
  private renderGoods(_index: number, cell: ViewGoods, { refId }: { refId: number | string }): void {
    cell.updateByRefId(Number(refId));
    cell.showTips = true;
  }

  private onClickNodeItem(index: number): void {
    // With row 3 unfolded, a tap on 3 gives -1 and folds it, while a tap on 5 folds 3 and unfolds
    // 5.
    this.selected = index === this.selected ? -1 : index;
    // Refresh before scrolling, because the scroll position depends on the new row heights.
    this.list.refreshVirtualList();
    if (this.selected === -1) this.list.scrollPane.scrollUp(0.01, true);
    else this.list.scrollToView(this.selected, true);
  }
}
