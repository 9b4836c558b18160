import { LayerOrder } from '#framework/ui/layer-order';
import { UIMgr } from '#framework/ui/ui-mgr';
import { closeIfOpen } from './close-if-open';

/** To be called before the player goes elsewhere: what he goes to would open unseen below dialogs and what lies there. */
export function closeAboveFullScreens(): void {
  const { OneLevel, Combat } = LayerOrder;
  for (const proxy of UIMgr.instance.getAllRunningByNotRedsident()) {
    if (proxy.sortOrder > OneLevel && proxy.sortOrder < Combat) closeIfOpen(proxy);
  }
}
