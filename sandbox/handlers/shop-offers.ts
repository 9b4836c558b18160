/*
 * Sells the shop's offers and the bundle of deals. For other kinds of recharge it gives undefined,
 * which leaves the purchase to another seller.
 */
import { RechargeType } from '#app/enum/recharge';
import type { GoodsList } from '../goods';
import { boughtOffers, noteOffer, sellOffer } from '../offers';
import type { Player } from '../player';
import type { Purchase } from '../purchase';
import { refuse } from '../refusal';
import { getRow } from '../tables';

const typeOf = (kind: RechargeType) => getRow('rechargeRef', kind, 'key').refId;

export function sell(player: Player, purchase: Purchase): GoodsList | undefined {
  const { rechargeType, id } = purchase.extend;
  if (rechargeType === RechargeType.TickPack) return sellBundle(player, purchase, Number(id));
  const isOurs = rechargeType === RechargeType.shopshifu || rechargeType === RechargeType.Tick;
  return isOurs ? sellOffer(player, purchase) : undefined;
}

/** All deals of the day at once. From then on none of them can be bought alone. */
function sellBundle(player: Player, purchase: Purchase, id: number): GoodsList {
  const { refIdList = [] } = getRow('rechargeTypeRef_3801', id);
  const deals = typeOf(RechargeType.Tick);
  // A single deal bought alone is enough to rule out the bundle.
  if (boughtOffers(player, deals).length) refuse('单独购买后无法打包');
  const goods = sellOffer(player, purchase);
  // The deals are noted under the kind for single ones, not under that of the bundle, because that
  // is where a purchase of one alone is looked up.
  for (const refId of refIdList) noteOffer(player, deals, refId);
  return goods;
}
