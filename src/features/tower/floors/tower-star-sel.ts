/*
 * Lists floors by their number of stars in two tabs and opens the chosen one in `towerInfoS`. The
 * list holds plain floor numbers, derived from the positions in `tlPass`. `choose` turns a number
 * back into its table row, since the floor's screen is opened with a row.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Completed floors of the trial tower that lack stars. */
export class TowerStarSel extends GameLayerProxy {
  override getUIClass = () => LayerTowerStarSel;
  override getUrl = () => 'ui://试炼塔/组件_高级试练塔_筛选星级01';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerTowerStarSel extends GameLayer<TowerStarSel> {
  override readonly tables = ['trialTowerRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showFloor, this.choose);
    for (const tab of [0, 1]) com.tm(`btn_tpye${tab}`).setClick(() => this.turnTo(tab));
    // Fills the list, so it has to follow `initVirtualList`.
    this.turnTo(0);
  }

  /** @param tab - 0 for floors with one star, 1 for floors with two */
  private turnTo(tab: number): void {
    this.com.tm('com_bar').setSelectedIndex('标签', tab);
    // Filters and converts in one pass, as `flatMap` drops empty arrays. Stars of 3, 1 and 2 on
    // the first three floors give [2] for tab 0 and [3] for tab 1.
    const floors = DI.ModelMgr.ModelTowerS.tlPass.flatMap(({ star }, at) => (star === tab + 1 ? at + 1 : []));
    this.com.setSelectedPage('有无', floors.length > 0);
    this.com.tm('list', List).update(floors);
  }

  private showFloor(_index: number, cell: Component, floor: number): void {
    cell.tm('lb_floor', Label).setVar('n', floor).flushVars();
  }

  private choose(_index: number, _cell: Component, floor: number): void {
    // If the table has no such floor, nothing opens, but the selection still closes.
    const row = DI.Ref.RefMgrtrialTowerRef.getRef('floor', floor);
    if (row) DI.CtrlMgr.CtrlTower!.towerInfoS.load(row);
    this.unload();
  }
}
