import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { MaterialPicker } from './material-picker';

/** Base class of windows in which the player picks pieces to consume. `take` gets them when he confirms. */
export abstract class MaterialChoice<Params, Piece> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  protected picker!: MaterialPicker<Piece>;
  /** Names of its parts in the design. */
  protected readonly names = { list: 'list', sure: 'btn_sure' };

  protected abstract pickerFor(params: Params): MaterialPicker<Piece>;

  protected abstract showPiece(row: Component, piece: Piece): void;

  /** Shows the number of picked pieces, and everything else that depends on them. */
  protected abstract showCount(picked: number, max: number): void;

  protected abstract take(ids: Int64[]): void;

  override init(params: Params): void {
    const { com, names } = this;
    this.picker = this.pickerFor(params);
    const showCount = () => this.showCount(this.picker.picked.length, this.picker.max);
    this.picker.showIn(com.tm(names.list, List), (row, piece) => this.showPiece(row, piece), showCount);
    com.tm(names.sure).setClick(() => {
      const { ids } = this.picker;
      this.unload();
      this.take(ids);
    });
    showCount();
  }
}
