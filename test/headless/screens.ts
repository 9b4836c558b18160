import { UIMgr } from '#framework/ui/ui-mgr';
import { frames } from '#platform/time/time';

/** Lets frames of so many milliseconds pass until every screen that was asked for has opened or closed, with its tabs. */
export async function screensSettled(elapsed = 16): Promise<void> {
  const manager = UIMgr.instance;
  do {
    frames.turn(elapsed);
    // Packages are read from files, for which turned clocks don't wait.
    await new Promise(resolve => setTimeout(resolve, 1));
  } while (manager.isWorking() || manager.taskQueue.getIsRunning());
}
