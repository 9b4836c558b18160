/*
 * Shows a floor of the climbing tower; apart from the tower, everything comes from `FloorInfo`.
 */
import { climbTower } from '../towers';
import { FloorInfo, FloorInfoProxy } from './floor-info';

export class TowerInfo extends FloorInfoProxy {
  override getUIClass = () => LayerTowerInfo;
}

class LayerTowerInfo extends FloorInfo<TowerInfo> {
  protected override readonly tower = climbTower;
}
