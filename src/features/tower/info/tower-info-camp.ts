import type { Tower } from '../tower';
import { campTowers } from '../towers';
import { FloorInfo, FloorInfoProxy } from './floor-info';

/** A floor of a camp's tower. */
export class TowerInfoCamp extends FloorInfoProxy {
  static override __cname = 'TowerInfoCamp';

  override getUIClass = () => LayerTowerInfoCamp;
}

class LayerTowerInfoCamp extends FloorInfo<TowerInfoCamp> {
  static override __cname = 'LayerTowerInfoCamp';

  protected override get tower(): Tower {
    return campTowers[this.floor.type! - 1];
  }
}
