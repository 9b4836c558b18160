import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { type Pack, showPacks } from '#app/widgets/offers/show-packs';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import { List } from '#platform/ui/list';

/** Shows the window in which a wheel sells its packs, as long as it is open. */
export function showGiftShop(view: AnyView, type: CmdActivityTypeEnum, jsonName: string): void {
  showPacks(view, view.com.tm('list', List), offersOfEvent(type, jsonName), { limit: limitWords });
}

function limitWords({ left }: Pack): string {
  if (left === undefined) return '';
  return left ? StringUtil.format(FW.G_W('可购买{0}次'), left) : FW.G_W('达到购买上限');
}
