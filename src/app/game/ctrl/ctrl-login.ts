import { CtrlBehavior } from '../ctrl-behavior';
import { Login } from '../login/login';
import { LoginAccount } from '../login/login-account';
import { Regist } from '../login/regist';
import { Server } from '../login/server';
import { XiaomiPrivateTips } from '../login/xiaomi-private-tips';

/** Holds the screens between the start and the game. */
export class CtrlLogin extends CtrlBehavior {
  static override __cname = 'CtrlLogin';
  declare static readonly instance: CtrlLogin;

  readonly login = this.createUI(Login);
  readonly loginAccount = this.createUI(LoginAccount);
  readonly regist = this.createUI(Regist);
  readonly _xiaomiTips = this.createUI(XiaomiPrivateTips);
  /** Lets testers change the server at any time. */
  readonly quickSelectServer = this.createUI(Server);
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlLogin: CtrlLogin;
  }
}
