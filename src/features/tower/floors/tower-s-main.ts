/*
 * Shows the trial tower, whose rows also display the stars won. Besides what `TowerPage` offers,
 * its buttons lead to the star selection, the rewards, the shop and the climbing tower. The stars
 * are read from `ModelTowerS` whenever a row is drawn, and a chosen floor opens in `towerInfoS`.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { Component } from '#platform/ui/component';
import type { Floor } from '../tower';
import { trialTower } from '../towers';
import { TowerPage } from './tower-page';

export class TowerSMain extends GameLayerProxy {
  override getUIClass = () => LayerTowerSMain;
  override getUrl = () => 'ui://试炼塔/组件_高级试练塔';
  override GetIsGameLayer = () => true;
}

const { RDTower, RDTaskTower1, RDTaskTowerS0, RDTaskTowerS1 } = RedDotType;

class LayerTowerSMain extends TowerPage<TowerSMain> {
  override readonly tables = ['trialTowerRef', 'systemDescRef', 'gamePriceRef', 'ornamentRef'] as const;
  protected override readonly tower = trialTower;

  override init(): void {
    super.init();
    const { com } = this;
    const { CtrlMgr } = DI;
    com.tm('btn_selectStar').setClick(() => CtrlMgr.CtrlTower!.towerStarSel.load());
    com.tm('btn_gift').setClick(() => CtrlMgr.CtrlTower!.towerRewardS.load());
    com.tm('btn_shop').setClick(() => CtrlMgr.CtrlTower!.towerShop.load());
    com.tm('btn_enter').setClick(() => {
      CtrlMgr.CtrlTower!.tower.load();
      this.unload();
    });
  }

  override enter(): void {
    super.enter();
    // The gift button shows the trial tower's own tasks. The other button leads to the climbing
    // tower and therefore shows that tower's badges.
    showBadge(this, this.com.tm('btn_gift'), RDTaskTowerS0, RDTaskTowerS1);
    showBadge(this, this.com.tm('btn_enter'), RDTower, RDTaskTower1);
  }

  protected override openFloor(floor: Floor): void {
    DI.CtrlMgr.CtrlTower!.towerInfoS.load(floor);
  }

  protected override decorate(row: Component, { floor }: Floor): void {
    // `tlPass` holds floor 1 at index 0 and has entries for completed floors only. With 12
    // entries, floor 12 reads index 11, while floor 13 finds none and shows 0 stars.
    const { star = 0 } = DI.ModelMgr.ModelTowerS.tlPass[floor - 1] ?? {};
    row.tm('com_star').setSelectedIndex('star', star);
  }
}
