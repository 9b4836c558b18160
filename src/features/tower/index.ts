import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';

/** All towers. Passes and the shop stand in folders of their own, whose files `screens.ts` add their screens. */
export class CtrlTower extends CtrlBehavior {
  static override __cname = 'CtrlTower';
  declare static readonly instance: CtrlTower;

  override readonly toCome = [
    'towerReward',
    'towerRewardS',
    'towerCard',
    'towerCardS',
    'towerShop',
    'tower',
    'towerS',
    'towerInfo',
    'towerInfoS',
    'towerRP',
    'towerStarSel',
    'towerSelect',
    'towerCampMain',
    'towerInfoCamp',
  ] as const;
}

const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlTower, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTower: CtrlTower;
  }
}
