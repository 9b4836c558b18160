import { isClientReplaced } from '#platform/host/newer-client';
import { FW } from './fw';

/** Tells the player that something did not load. Where a newer client is the reason he can start that instead. */
export async function tellFailure(text: string): Promise<void> {
  if (await isClientReplaced()) FW.askToRestart();
  else FW.showTip(FW.G_W(text));
}
