import { DI } from '#app/controller/di';
import { GameState } from './game-state';

/** Right after the start of the client. The login follows. */
export class GameStateStart extends GameState {
  override async enter(): Promise<void> {
    await DI.GameStateMgr.switchToLogin();
  }
}
