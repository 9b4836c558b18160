/*
 * Takes the coin from the first price of the first ware in the exchange table, so no fair names
 * its coin separately.
 */
import { DI } from '#app/controller/di';
import type { ShopItemRow } from '#app/widgets/trade/shop-item';
import type { AnyView } from '#framework/ui/ui-base';
import { BigNum } from '#libutil/big-num';
import type { Fair } from './fair';

/** Shows the number of the player's fair coins, and updates it until the screen closes. */
export async function showCoins(view: AnyView, { type, tables }: Fair): Promise<void> {
  const wares = await DI.ModelMgr.ModelAct.tableOf<ShopItemRow>(type, tables.exchange);
  const coin = wares?.[0]?.price[0]?.refId;
  // An empty table yields no coin, and the view may have closed during the await; both end here,
  // before anything is subscribed.
  if (!coin || !view.isValid) return;
  const { ModelBag } = DI.ModelMgr;
  const count = () => {
    view.com.tm('text_resNum').text = BigNum.shortNumNew(ModelBag.getBagItemNum(coin));
  };
  ModelBag.setResIcon(view.com.tm('loader_res'), coin, false);
  view.listen(DI.CacheMgr.changed, 'CmdItemVO', count);
  // The listener reports only later changes, so the first number is written here.
  count();
}
