import { climbTower } from '../towers';
import { FloorInfo, FloorInfoProxy } from './floor-info';

/** A floor of the climb tower. */
export class TowerInfo extends FloorInfoProxy {
  override getUIClass = () => LayerTowerInfo;
}

class LayerTowerInfo extends FloorInfo<TowerInfo> {
  protected override readonly tower = climbTower;
}
