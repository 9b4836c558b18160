import { AsyncFSMState } from '#framework/async-fsm';

/** Where the player is on the way into the game, and what a change of his connection means there. */
export abstract class GameState extends AsyncFSMState {
  /** The connection to the game server is lost. */
  disconnect(): void {}

  /** It is back. */
  reconnectSuc(): void {}

  /** It can't be brought back. */
  reconnectFail(): void {}
}
