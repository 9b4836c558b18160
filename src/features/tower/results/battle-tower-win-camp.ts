/*
 * Shows the victory in a camp's tower with the behaviour inherited from TowerVictory, and calls
 * showTowerWinCamp when the screen has closed.
 */
import { DI } from '#app/controller/di';
import { TowerVictory, TowerVictoryProxy } from './tower-victory';

/** Victory in a camp's tower. */
export class BattleTowerWinCamp extends TowerVictoryProxy {
  override getUIClass = () => LayerBattleTowerWinCamp;

  override closed(): void {
    super.closed();
    void DI.CtrlMgr.CtrlBattle.showTowerWinCamp();
  }
}

class LayerBattleTowerWinCamp extends TowerVictory<BattleTowerWinCamp> {}
