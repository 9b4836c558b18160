/*
 * Registers the controller of the badge screens when the module is loaded. The controller creates
 * the list, the upgrade screen and the details, and the screens open each other through it, typed
 * by the declaration below.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { HeroBadgeAttribute } from './hero-badge-attribute';
import { HeroBadgeList } from './hero-badge-list';
import { HeroBadgeMain } from './hero-badge-main';

/** Controller of the badges that heroes wear. */
export class CtrlHeroBadge extends CtrlBehavior {
  declare static readonly instance: CtrlHeroBadge;

  readonly heroBadgeList = this.createUI(HeroBadgeList);
  readonly heroBadgeMain = this.createUI(HeroBadgeMain);
  readonly heroBadgeAttribute = this.createUI(HeroBadgeAttribute);
}

DI.CtrlMgr.initCtrl(CtrlHeroBadge);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHeroBadge: CtrlHeroBadge;
  }
}
