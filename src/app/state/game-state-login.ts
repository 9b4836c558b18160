import { DI } from '#app/controller/di';
import { GameState } from './game-state';

/** Nobody plays. The login screen leads on. */
export class GameStateLogin extends GameState {
  override async enter(): Promise<void> {
    DI.CtrlMgr.CtrlLogin.login.load();
  }
}
