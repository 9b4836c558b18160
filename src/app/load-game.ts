import { loadWithRetry } from '#platform/host/load-with-retry';

/** Milliseconds before each retry. */
const retryDelays = [1000, 3000];

/**
 * Everything that the login doesn't need: most models, core controllers and screens. The player can't enter the game
 * before it is loaded.
 */
export class GameFile {
  private static loading: Promise<boolean> | undefined;

  /**
   * Loads the code once, however often it is called. Returns whether it is loaded. After a failure the next call tries
   * again.
   */
  static load(): Promise<boolean> {
    GameFile.loading ??= GameFile.add();
    return GameFile.loading;
  }

  private static async add(): Promise<boolean> {
    try {
      const { addGame } = await loadWithRetry(() => import('./game-modules'), retryDelays);
      addGame();
      return true;
    } catch (error) {
      console.error(error);
      GameFile.loading = undefined;
      return false;
    }
  }
}
