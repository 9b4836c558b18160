/*
 * Shows the climbing tower and adds two buttons to `TowerPage`, one for rewards and one that leads
 * to the trial tower. Both carry a red dot, which `showBadges` works out anew from the models. It
 * runs with each view update, on `TOWER_GET_REWARD` and as the callback of `watchBadges`. A chosen
 * floor opens in `towerInfo`.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { openTrialTower } from '../open-tower';
import type { Floor } from '../tower';
import { climbTower } from '../towers';
import { TowerPage } from './tower-page';

export class TowerMain extends GameLayerProxy {
  override getUIClass = () => LayerTowerMain;
  override getUrl = () => 'ui://试炼塔/组件_试练塔';
  override GetIsGameLayer = () => true;
}

const { RDTower, RDTowerS, RDTaskTower1, RDTaskTowerS0, RDTaskTowerS1 } = RedDotType;

class LayerTowerMain extends TowerPage<TowerMain> {
  override readonly tables = ['climbTowerRef', 'systemDescRef', 'gamePriceRef', 'ornamentRef'] as const;
  protected override readonly tower = climbTower;

  override init(): void {
    super.init();
    const { com } = this;
    com.tm('btn_gift').setClick(() => DI.CtrlMgr.CtrlTower!.towerReward.load());
    com.tm('btn_enter').setClick(() => {
      // The screen stays open if `openTrialTower` reports failure.
      if (openTrialTower()) this.unload();
    });
  }

  override enter(): void {
    super.enter();
    this.listen(DI.DIEvent, DIEventType.TOWER_GET_REWARD, this.showBadges);
    const badges = [RDTower, RDTowerS, RDTaskTower1, RDTaskTowerS0, RDTaskTowerS1];
    watchBadges(this, badges, () => this.showBadges());
  }

  protected override updateView(): void {
    super.updateView();
    // The player's floor decides which prizes are within reach, so new progress can light the dot.
    this.showBadges();
  }

  protected override openFloor(floor: Floor): void {
    DI.CtrlMgr.CtrlTower!.towerInfo.load(floor);
  }

  private showBadges(): void {
    const { ModelRedDot, ModelTask, ModelTower } = DI.ModelMgr;
    const floor = ModelTower.getMyFloor();
    // A prize counts if its row has rewards, its floor is reached and it isn't collected yet. On
    // floor 30, an uncollected row for floor 30 lights the dot, one for floor 40 doesn't.
    const hasPrize = DI.Ref.RefMgrclimbTowerRef.getRefAll().some(
      row => row.targetReward.length && row.floor <= floor && !ModelTower.checkGot(row.climbTowerRefId),
    );
    const isLit = hasPrize || ModelRedDot.getIsActive([RDTaskTower1]);
    this.com.tm('btn_gift').setSelectedPage('红点', isLit);
    const hasTrials = ModelRedDot.getIsActive([RDTowerS, RDTaskTowerS0, RDTaskTowerS1]);
    const isOpen = ModelTask.checkOpen(eCARD_FUNCTION_TYPE.SHI_LIAN_TA, false);
    // Active trial badges stay hidden here until the trial tower is open to the player.
    this.com.tm('btn_enter').setSelectedPage('红点', isOpen && hasTrials);
  }
}
