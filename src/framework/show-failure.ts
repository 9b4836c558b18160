import { isRestartNeeded } from '#platform/host/newer-client';
import { FW } from './fw';

/** Shows the player that something didn't load, or offers a restart if nothing else helps. */
export async function showFailure(text: string): Promise<void> {
  if (await isRestartNeeded()) FW.askToRestart();
  else FW.showTip(FW.G_W(text));
}
