import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { showPacks, timesLeft } from '#app/widgets/offers/show-packs';
import type { AnyView } from '#framework/ui/ui-base';
import { List } from '#platform/ui/list';

/** Lists a wheel's packs, and updates them while the window is open. */
export function showGiftShop(view: AnyView, type: CmdActivityTypeEnum, jsonName: string): void {
  showPacks(view, view.com.tm('list', List), offersOfEvent(type, jsonName), { limit: timesLeft });
}
