import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { UIMgr } from '#framework/ui/ui-mgr';
import { closeIfOpen } from './close-if-open';

/** Lets the player see the screen that opens now: it closes the dialogs and screens under which that would lie unseen. */
export async function uncoverLatest(): Promise<void> {
  const { instance } = UIMgr;
  await FW.Task.waitUntil(() => !instance.isWorking());
  const open = instance
    .getAllRunningByNotRedsident()
    .filter(({ sortOrder }) => sortOrder < LayerOrder.Combat);
  const latest = open.at(-1);
  for (const proxy of open) if (latest && proxy.sortOrder > latest.sortOrder) closeIfOpen(proxy);
}
