import { loadWithRetry } from '#platform/host/load-with-retry';

/** Waits between the tries, in milliseconds. */
const pauses = [1000, 3000];

/** All that the login does without: most models, core controllers and screens. Nobody enters the game before. */
export class GameFile {
  private static loading: Promise<boolean> | undefined;

  /** Loads it, however often it is called. Gives whether it is there; after a failure it can be asked for again. */
  static load(): Promise<boolean> {
    GameFile.loading ??= GameFile.add();
    return GameFile.loading;
  }

  private static async add(): Promise<boolean> {
    try {
      const { addGame } = await loadWithRetry(() => import('./game-modules'), pauses);
      addGame();
      return true;
    } catch (error) {
      console.error(error);
      GameFile.loading = undefined;
      return false;
    }
  }
}
