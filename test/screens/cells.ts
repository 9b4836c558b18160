/*
 * Shows widgets of mixed designs side by side in one list. The cells reach the layer as its
 * parameters. It first loads the packages their addresses name, then gives the list two callbacks:
 * one returns the address for a row, the other lets the cell fill the widget made from it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { splitAddress } from '#platform/ui/factory';
import { List } from '#platform/ui/list';

/** A widget's address, and a function that fills it. */
export interface Cell {
  url: string;
  show(widget: Component): unknown;
}

/** Shows widgets side by side: `cells.load([{ url: 'ui://公用0组件/公用_道具_all', show: … }])`. */
export class Cells extends GameLayerProxy<readonly Cell[]> {
  override getUIClass = () => LayerCells;
  override getUrl = () => 'ui://示例/组件_格子';
}

class LayerCells extends GameLayer<Cells> {
  override async initAsync(cells: readonly Cell[]): Promise<void> {
    await super.initAsync(cells);
    // Cells of the same package share one load: two addresses in `公用0组件` leave a single entry in
    // the set.
    const packages = new Set(cells.map(({ url }) => splitAddress(url).packageName));
    await Promise.all([...packages].map(name => FW.UIPackageMgr.loadByPkgNameAsync(name)));
  }

  override async preloadRefs(): Promise<void> {
    await DI.Ref.initAsync();
    await DI.ModelMgr.ModelBag.preloadBagRefs();
  }

  override init(cells: readonly Cell[]): void {
    const list = this.com.tm('list_cells', List);
    list.init(
      this,
      (_index, widget, cell: Cell) => cell.show(widget),
      undefined,
      (_index, { url }: Cell) => url,
    );
    list.update(cells);
  }
}
