/*
 * Lists the types of stratagem from the reference table, the highest quality first, and opens a
 * type's details on a tap. Whether the player owns one is asked of the model as each cell is
 * drawn; the layer itself listens for no changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Codex of all stratagems. Missing ones are greyed out. */
export class SkyBookTuJian extends GameLayerProxy {
  override getUIClass = () => LayerSkyBookTuJian;
  override getUrl = () => 'ui://天书/组件_天书_奇策图鉴';
}

class LayerSkyBookTuJian extends GameLayer<SkyBookTuJian> {
  override readonly closesForOthers = true;

  override init(): void {
    const list = this.com.tm('list', List);
    list.init(this, this.showPloy, this.showDetails);
    const ploys = DI.Ref.RefMgrskyBookPloyRef.getRefAll();
    // `toSorted` leaves the table's own array in its order, and types of equal quality keep that
    // order. A missing quality sorts last, as 0.
    list.update(ploys.toSorted((left, right) => (right.quality ?? 0) - (left.quality ?? 0)));
  }

  private showPloy(_index: number, cell: Component, { refId, name }: RefRow<'skyBookPloyRef'>): void {
    cell.tm('com_icon', ViewGoods).updateByRefId(refId);
    cell.tm('lb_name').text = FW.G_W(name);
    cell.setSelectedPage('拥有', !!DI.ModelMgr.ModelSkyBook.getCmdSkyBookPloyVO(refId));
  }

  private showDetails(_index: number, _cell: Component, { refId }: RefRow<'skyBookPloyRef'>): void {
    // Passes a type rather than a unique id, so the details describe it at 0 stars.
    DI.CtrlMgr.CtrlBag.skyBootkSkillInfo.load({ refId, star: 0 });
  }
}
