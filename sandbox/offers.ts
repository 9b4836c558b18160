import type { Body, Messages } from '#framework/proto/messages';
import { playerState } from './feature-state';
import type { GoodsList } from './goods';
import { countsStill } from './limits';
import type { Player } from './player';
import type { Purchase } from './purchase';
import { refuse } from './refusal';
import { getRow, rows } from './tables';

interface Bought {
  refId: number;
  count: number;
  /** When it was last bought, in seconds. */
  time?: number;
}

const purchases = playerState('offers', () => ({}) as Record<number, Bought[]>);

/** What a player has bought of a kind of offers, a row of `rechargeRef`, as far as it still counts in their limits. */
export function boughtOffers(player: Player, type: number): Bought[] {
  const offers = rows(tableOf(type));
  return (purchases(player)[type] ?? []).filter(({ refId, time = 0 }) => {
    const { buyType = 0 } = offers.where('refId', refId)?.rows[0] ?? {};
    return countsStill(buyType, time, player.world.seconds);
  });
}

/** The same as clients ask for it. */
export function offersInfo(player: Player, type: number): Body<Messages['CmdRechargeTypeInfo']> {
  return { type, round: 1, buyInfo: boughtOffers(player, type) };
}

export function noteOffer(player: Player, type: number, refId: number): void {
  const time = player.world.seconds;
  const bought = boughtOffers(player, type);
  const count = (bought.find(offer => offer.refId === refId)?.count ?? 0) + 1;
  const others = bought.filter(offer => offer.refId !== refId);
  purchases(player)[type] = [...others, { refId, count, time }];
}

/** Gives an offer that costs nothing, once in the period of its row. */
export function takeFreeOffer(player: Player, type: number, refId: number): GoodsList {
  const { goodsId, reward } = getRow(tableOf(type), refId);
  if (goodsId) refuse('该礼包需要购买');
  if (boughtOffers(player, type).some(offer => offer.refId === refId)) refuse('已领取');
  noteOffer(player, type, refId);
  return reward;
}

/** Sells an offer of the kind that the order names, as often as its row allows, and gives what it brings. */
export function sellOffer(player: Player, { product, extend }: Purchase): GoodsList {
  const { refId: type } = getRow('rechargeRef', extend.rechargeType ?? '', 'key');
  const { refId, goodsId, count = 0, reward, reward1 = [] } = getRow(tableOf(type), Number(extend.id));
  if (goodsId !== product.key) refuse('商品错误');
  const bought = boughtOffers(player, type).find(offer => offer.refId === refId)?.count ?? 0;
  if (count > 0 && bought >= count) refuse('已售罄');
  noteOffer(player, type, refId);
  return [...reward, ...reward1];
}

const tableOf = (type: number) => `rechargeTypeRef_${type}` as 'rechargeTypeRef_801';
