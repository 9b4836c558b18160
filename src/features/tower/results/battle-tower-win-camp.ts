import { DI } from '#app/controller/di';
import { TowerVictory, TowerVictoryProxy } from './tower-victory';

/** A victory in the tower of a camp. */
export class BattleTowerWinCamp extends TowerVictoryProxy {
  override getUIClass = () => LayerBattleTowerWinCamp;

  override closed(): void {
    super.closed();
    void DI.CtrlMgr.CtrlBattle.showTowerWinCamp();
  }
}

class LayerBattleTowerWinCamp extends TowerVictory<BattleTowerWinCamp> {}
