import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { closeIfOpen } from './close-if-open';

/** The city is part of the home view, although it opens and closes like other screens. */
export const cityScreen = 'MainCity';

/** Returns the screens that the player has opened above the home view, the topmost last. */
export function openedScreens(): AnyProxy[] {
  return UIMgr.instance
    .getAllRunning()
    .filter(proxy => !proxy.getIsRedsident() && proxy.className !== cityScreen);
}

/**
 * Closes the screens that cover the one that was opened last. Screens with a higher sorting order would otherwise hide
 * it.
 */
export async function uncoverLatest(): Promise<void> {
  const { instance } = UIMgr;
  await FW.Task.waitUntil(() => !instance.isWorking());
  const latest = instance.getAllRunningByNotRedsident().filter(isBelowBattles).at(-1);
  if (latest) close(({ sortOrder }) => sortOrder > latest.sortOrder);
}

/** Closes all screens above the home view. */
export function uncoverHome(): void {
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  close(() => true);
}

/** Battles stay open: they hide by themselves. */
function close(which: (proxy: AnyProxy) => boolean): void {
  for (const proxy of openedScreens()) if (isBelowBattles(proxy) && which(proxy)) closeIfOpen(proxy);
}

function isBelowBattles({ sortOrder }: AnyProxy): boolean {
  return sortOrder < LayerOrder.Combat;
}
