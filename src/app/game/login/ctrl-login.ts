import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { Login } from './login';
import { LoginAccount } from './login-account';
import { Regist } from './regist';
import { Server } from './server';
import { XiaomiPrivateTips } from './xiaomi-private-tips';

/** Screens for login, registration and server choice. */
export class CtrlLogin extends CtrlBehavior {
  declare static readonly instance: CtrlLogin;

  readonly login = this.createUI(Login);
  readonly loginAccount = this.createUI(LoginAccount);
  readonly regist = this.createUI(Regist);
  readonly _xiaomiTips = this.createUI(XiaomiPrivateTips);
  /** Server list that testers can open at any time. */
  readonly quickSelectServer = this.createUI(Server);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLogin: CtrlLogin;
  }
}
