/*
 * Shows the tower of one camp on the screen inherited from `TowerPage`. The camp's number in the
 * proxy selects both the tower and the page 阵营 of its rows. A chosen floor opens in
 * `towerInfoCamp`.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { campNames } from '#app/enum/camp';
import type { Component } from '#platform/ui/component';
import type { Floor, Tower } from '../tower';
import { campTowers } from '../towers';
import { TowerPage } from './tower-page';

/** Tower of a camp. Opened with the camp's number, from 1. */
export class TowerCampMain extends GameLayerProxy<number> {
  override getUIClass = () => LayerTowerCampMain;
  override getUrl = () => 'ui://试炼塔/组件_试练塔';
  override GetIsGameLayer = () => true;
}

class LayerTowerCampMain extends TowerPage<TowerCampMain> {
  override readonly tables = [
    'campTowerRef_1',
    'campTowerRef_2',
    'campTowerRef_3',
    'campTowerRef_4',
    'campTowerRef_5',
    'campTowerRef_6',
    'systemDescRef',
    'gamePriceRef',
    'ornamentRef',
  ] as const;

  /**
   * A getter, because the tower depends on the proxy's parameter: number 1 gives `campTowers[0]`.
   */
  protected override get tower(): Tower {
    return campTowers[this.proxy.initParams - 1];
  }

  override init(): void {
    super.init();
    // `TowerMain` uses the same layout and needs these two buttons. A camp's tower gives them no
    // action.
    for (const name of ['btn_gift', 'btn_enter']) this.com.tm(name).visible = false;
  }

  protected override openFloor(floor: Floor): void {
    DI.CtrlMgr.CtrlTower!.towerInfoCamp.load(floor);
  }

  protected override decorate(row: Component): void {
    row.setSelectedPage('阵营', campNames[this.proxy.initParams - 1]);
  }
}
