import { DI } from '#app/controller/di';
import { GameState } from './game-state';

/** Before the game: nobody plays, and the login screen is open. */
export class GameStateLogin extends GameState {
  /** A client that has just started doesn't look for a newer one: servers that differ would make it start again and again. */
  private isBack = false;

  override async enter(): Promise<void> {
    DI.CtrlMgr.CtrlLogin.login.load();
    if (this.isBack) void DI.GameStateMgr.restartIfOutdated();
    this.isBack = true;
  }
}
