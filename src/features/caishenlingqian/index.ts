import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { CaishenlingqianMain } from './main';

/** The draw of lots before the god of wealth. */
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
