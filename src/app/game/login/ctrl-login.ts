import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { Login } from './login';
import { LoginAccount } from './login-account';
import { Regist } from './regist';
import { Server } from './server';
import { XiaomiPrivateTips } from './xiaomi-private-tips';

/** Holds the screens between the start and the game. */
export class CtrlLogin extends CtrlBehavior {
  declare static readonly instance: CtrlLogin;

  readonly login = this.createUI(Login);
  readonly loginAccount = this.createUI(LoginAccount);
  readonly regist = this.createUI(Regist);
  readonly _xiaomiTips = this.createUI(XiaomiPrivateTips);
  /** Lets testers change the server at any time. */
  readonly quickSelectServer = this.createUI(Server);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLogin: CtrlLogin;
  }
}
