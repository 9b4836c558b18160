/*
 * Registers the event's controller on import. Its `main` proxy opens the main screen, which in
 * turn adds the ranking, gift and description panels.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { CaishenlingqianMain } from './main';

/** Fortune lots of the god of wealth (财神灵签). */
export class CtrlCaishenlingqian extends CtrlBehavior {
  declare static readonly instance: CtrlCaishenlingqian;

  readonly main = this.createUI(CaishenlingqianMain);
}

DI.CtrlMgr.initCtrl(CtrlCaishenlingqian);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCaishenlingqian: CtrlCaishenlingqian;
  }
}
