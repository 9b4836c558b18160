import { climbTower } from '../towers';
import { FloorInfo, FloorInfoProxy } from './floor-info';

/** A floor of the climb tower. */
export class TowerInfo extends FloorInfoProxy {
  static override __cname = 'TowerInfo';

  override getUIClass = () => LayerTowerInfo;
}

class LayerTowerInfo extends FloorInfo<TowerInfo> {
  static override __cname = 'LayerTowerInfo';

  protected override readonly tower = climbTower;
}
