/*
 * Shows a floor of a camp's tower and finds that tower by the row's `type`, counted from 1: type 3
 * gives `campTowers[2]`.
 */
import type { Tower } from '../tower';
import { campTowers } from '../towers';
import { FloorInfo, FloorInfoProxy } from './floor-info';

export class TowerInfoCamp extends FloorInfoProxy {
  override getUIClass = () => LayerTowerInfoCamp;
}

class LayerTowerInfoCamp extends FloorInfo<TowerInfoCamp> {
  protected override get tower(): Tower {
    return campTowers[this.floor.type! - 1];
  }
}
