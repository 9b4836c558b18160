import { DI } from '#app/controller/di';
import { GameState } from './game-state';

/** The client has just started. The login follows. */
export class GameStateStart extends GameState {
  override async enter(): Promise<void> {
    await DI.GameStateMgr.switchToLogin();
  }
}
