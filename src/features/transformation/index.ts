/*
 * Registers the controller that creates and holds the altar's screens. Importing the module is
 * enough for that, and the screens then reach each other through DI.CtrlMgr.CtrlTransHero.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { TransHeroMain } from './trans-hero-main';
import { TransHeroSelect } from './trans-hero-select';
import { TransRebornReward } from './trans-reborn-reward';

/** Altar that swaps heroes, removes their stars or resets them. */
export class CtrlTransHero extends CtrlBehavior {
  /**
   * Only declares the type; no field is emitted that could overwrite a value.
   */
  declare static readonly instance: CtrlTransHero;

  readonly transHeroMain = this.createUI(TransHeroMain);
  readonly transHeroSelect = this.createUI(TransHeroSelect);
  readonly transRebornReward = this.createUI(TransRebornReward);
}

DI.CtrlMgr.initCtrl(CtrlTransHero);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTransHero: CtrlTransHero;
  }
}
