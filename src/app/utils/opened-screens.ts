import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { closeIfOpen } from './close-if-open';

/** The city belongs to the home view, although it opens and closes like the others. */
export const cityScreen = 'MainCity';

/** The screens that the player has opened over the home view, the topmost last. */
export function openedScreens(): AnyProxy[] {
  return UIMgr.instance
    .getAllRunning()
    .filter(proxy => !proxy.getIsRedsident() && proxy.className !== cityScreen);
}

/** Lets the player see the screen that opens now: it closes those under which that would lie unseen. */
export async function uncoverLatest(): Promise<void> {
  const { instance } = UIMgr;
  await FW.Task.waitUntil(() => !instance.isWorking());
  const latest = instance.getAllRunningByNotRedsident().filter(isBelowBattles).at(-1);
  if (latest) close(({ sortOrder }) => sortOrder > latest.sortOrder);
}

/** Lets the player see the home view: it closes all that lies over it. */
export function uncoverHome(): void {
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  close(() => true);
}

/** Battles stay: they hide by themselves. */
function close(which: (proxy: AnyProxy) => boolean): void {
  for (const proxy of openedScreens()) if (isBelowBattles(proxy) && which(proxy)) closeIfOpen(proxy);
}

function isBelowBattles({ sortOrder }: AnyProxy): boolean {
  return sortOrder < LayerOrder.Combat;
}
