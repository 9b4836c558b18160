import { isRestartNeeded } from '#platform/host/newer-client';
import { FW } from './fw';

/** Tells the player that something did not load. Where only a restart helps, it is offered instead. */
export async function showFailure(text: string): Promise<void> {
  if (await isRestartNeeded()) FW.askToRestart();
  else FW.showTip(FW.G_W(text));
}
