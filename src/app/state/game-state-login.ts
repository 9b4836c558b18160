import { DI } from '#app/controller/di';
import { GameState } from './game-state';

/** The login screen is open and no session runs. */
export class GameStateLogin extends GameState {
  /**
   * Whether the player has been in the game. A client that has just started doesn't look for a newer one: servers with
   * different versions would make it restart endlessly.
   */
  private isBack = false;

  override async enter(): Promise<void> {
    DI.CtrlMgr.CtrlLogin.login.load();
    if (this.isBack) void DI.GameStateMgr.restartIfOutdated();
    this.isBack = true;
  }
}
