import { DI } from '#app/controller/di';
import { GameState } from './game-state';

/** Initial state. The login follows at once. */
export class GameStateStart extends GameState {
  override async enter(): Promise<void> {
    await DI.GameStateMgr.switchToLogin();
  }
}
