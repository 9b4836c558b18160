/*
 * Sets up the controller that creates and holds the proxies of the tower screens. Other code
 * reaches them through `DI.CtrlMgr` and opens them with `load`. When this module is imported, it
 * collects the subfolders' screens and hands them to `initCtrl` together with the class.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { TowerCampMain } from './floors/tower-camp-main';
import { TowerMain } from './floors/tower-main';
import { TowerSMain } from './floors/tower-s-main';
import { TowerStarSel } from './floors/tower-star-sel';
import { TowerInfo } from './info/tower-info';
import { TowerInfoCamp } from './info/tower-info-camp';
import { TowerInfoS } from './info/tower-info-s';
import { TowerRP } from './info/tower-rp';
import { TowerSelect } from './tower-select';

/** All towers. The folders of the passes and the shop add their screens in `screens.ts`. */
export class CtrlTower extends CtrlBehavior {
  /**
   * `declare` only states the type. A real field would start as `undefined` and hide an inherited
   * value.
   */
  declare static readonly instance: CtrlTower;

  readonly towerSelect = this.createUI(TowerSelect);
  readonly tower = this.createUI(TowerMain);
  readonly towerS = this.createUI(TowerSMain);
  readonly towerCampMain = this.createUI(TowerCampMain);
  readonly towerStarSel = this.createUI(TowerStarSel);
  readonly towerInfo = this.createUI(TowerInfo);
  readonly towerInfoS = this.createUI(TowerInfoS);
  readonly towerInfoCamp = this.createUI(TowerInfoCamp);
  readonly towerRP = this.createUI(TowerRP);
}

/**
 * `eager` imports the modules at once, so their default exports are ready for `initCtrl`. The
 * pattern covers direct subfolders, not deeper ones.
 */
const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlTower, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTower: CtrlTower;
  }
}
