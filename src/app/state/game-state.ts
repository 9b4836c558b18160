import { AsyncFSMState } from '#framework/async-fsm';

/** Base class of the states of {@link GameStateMgr}. */
export abstract class GameState extends AsyncFSMState {
  /** Called when the connection to the game server is lost. */
  disconnect(): void {}

  /** Called when the connection was restored. */
  reconnectSuc(): void {}

  /** Called when the connection can't be restored. */
  reconnectFail(): void {}
}
