/*
 * Registers the controller that owns the sign-in window, and extends the controller types so that
 * DI.CtrlMgr offers it by name.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SignInAct } from './sign-in-act';

export class CtrlSignInAct extends CtrlBehavior {
  declare static readonly instance: CtrlSignInAct;

  readonly SignInAct = this.createUI(SignInAct);
}

DI.CtrlMgr.initCtrl(CtrlSignInAct);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSignInAct: CtrlSignInAct;
  }
}
