import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { factsOf, loadFacts } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

interface Piece {
  refId: number;
  id: Int64;
}

/** A kind of gear that can be taken apart. */
export interface SplitKind {
  /** Verb for title and button, two characters: "分解". */
  action: string;
  /** Name of the gear, which follows `action`: "宝石". */
  name: string;
  /** All pieces that the player can take apart. */
  pieces(): readonly Piece[];
  /** Asks the server to take the pieces apart. Returns the goods that the player gets. */
  split(ids: readonly Int64[]): Promise<readonly Goods[]>;
}

/** Popup in which the player takes gear apart. Lists either preselected pieces or all. */
export abstract class SplitProxy<Params = void> extends GameLayerProxy<Params> {
  abstract readonly kind: SplitKind;

  /** Ids of the preselected pieces. `undefined` lists all pieces. */
  chosen(_params: Params): readonly Int64[] | undefined {
    return undefined;
  }

  override getUIClass() {
    return SplitPanel<Params>;
  }

  override getUrl() {
    return 'ui://背包/组件_背包_分解';
  }
}

/** Highest quality that is selected by default: blue. */
const commonQuality = 3;

class SplitPanel<Params> extends GameLayer<SplitProxy<Params>> {
  private pieces: readonly Piece[] = [];

  override async initAsync(params: Params): Promise<void> {
    await super.initAsync(params as never);
    const chosen = this.proxy.chosen(params);
    this.pieces = this.proxy.kind.pieces().filter(({ id }) => chosen?.includes(id) ?? true);
    await Promise.all(this.pieces.map(({ refId }) => loadFacts(refId)));
  }

  override init(params: Params): void {
    const { com, pieces } = this;
    const { action, name } = this.proxy.kind;
    const isChosen = !!this.proxy.chosen(params);
    com.tm('title').text = FW.G_W(action + name);
    com.setSelectedPage('物品', pieces.length > 0);
    com.tm('btn_ok').text = FW.G_W(action);
    com.tm('btn_ok').setClick(this.ask, this);
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showPiece);
    list.update(pieces);
    pieces.forEach(({ refId }, index) => {
      if (isChosen || factsOf(refId).quality <= commonQuality) list.addSelection(index);
    });
  }

  private showPiece(_index: number, row: Component, { refId }: Piece): void {
    row.tm('item', ViewGoods).updateByRefId(refId);
  }

  private ask(): void {
    const ids = this.com.tm('list', List).selectedIndexes.map(index => this.pieces[index].id);
    const { action, name } = this.proxy.kind;
    if (!ids.length) {
      DI.showTipFW('请选择物品');
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W(`确定${action}选中的${ids.length}件${name}？`),
      isDouble: true,
      rightCallback: () => this.split(ids),
    });
  }

  private async split(ids: readonly Int64[]): Promise<void> {
    this.unload();
    DI.CtrlMgr.CtrlTip.showRewardGet(await this.proxy.kind.split(ids));
  }
}
