import { loadPatiently } from '#platform/host/load-patiently';

/** Waits between the tries, in milliseconds. */
const pauses = [1000, 3000];

let loading: Promise<boolean> | undefined;

/**
 * Loads all that the login does without, however often it is called: most models, core controllers and screens. Nobody
 * enters the game before. Gives whether it is there; after a failure it can be asked for again.
 */
export function loadGame(): Promise<boolean> {
  loading ??= load();
  return loading;
}

async function load(): Promise<boolean> {
  try {
    const { addGame } = await loadPatiently(() => import('./game-modules'), pauses);
    addGame();
    return true;
  } catch (error) {
    console.error(error);
    loading = undefined;
    return false;
  }
}
