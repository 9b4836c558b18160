import { DI } from '#app/controller/di';
import type { CmdShopListRspMsg, CmdShopRefreshRspMsg } from '#app/generated/messages';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { UIObject } from '#platform/ui/ui-object';
import { unlessDayChanged } from './unless-day-changed';

/** Refreshes of a shop that the player has left and bought today. */
type Refreshes = Pick<CmdShopListRspMsg, 'freeRefreshCount' | 'todayRefreshBuyCount'>;

/** Shows the price of a shop's next paid refresh on a button with `icon` and `title`. */
export function showRefreshPrice(button: UIObject, label: ShopLabelRow, refreshes: Refreshes): void {
  const price = DI.ModelMgr.ModelShop.getRefreshPrice(label, refreshes.todayRefreshBuyCount);
  if (!price) return;
  DI.ModelMgr.ModelBag.setResIcon(button.tm('icon'), price.refId, false);
  button.tm('title').text = StringUtil.format(FW.G_W('{0}刷新'), price.number);
}

/**
 * Replaces a shop's items and disables the button meanwhile. Resolves to `undefined` if the screen was closed or the
 * server refused.
 */
export async function refreshShop(
  view: { readonly isEnter: boolean },
  button: UIObject,
  { id }: ShopLabelRow,
): Promise<CmdShopRefreshRspMsg | undefined> {
  if (!view.isEnter) return undefined;
  button.enabled = false;
  const news = await DI.ModelMgr.ModelShop.requestCmdShopRefresh(id);
  if (!button.destroyed) button.enabled = true;
  return view.isEnter ? news : undefined;
}

/** Refreshes a shop, after asking the player if it costs something. */
export function askToRefresh(label: ShopLabelRow, refreshes: Refreshes, refresh: () => unknown): void {
  const price = DI.ModelMgr.ModelShop.getRefreshPrice(label, refreshes.todayRefreshBuyCount);
  if (refreshes.freeRefreshCount > 0 || !price) {
    refresh();
    return;
  }
  const name = DI.ModelMgr.ModelBag.getRefByRefId(price.refId)?.name ?? ` ${price.refId}`;
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: StringUtil.format(FW.G_W('是否消耗{0}刷新？'), price.number + FW.G_W(name)),
    isDouble: true,
    rightCallback: unlessDayChanged(refresh, () => DI.showTipFW('商品已刷新')),
  });
}
