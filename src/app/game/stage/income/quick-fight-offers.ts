import { DI } from '#app/controller/di';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** `type` in `gamePriceRef` of the additional quick fights from the world level. */
const worldLevelPrices = 30;

/** Returns the price of the n-th of them. Uses the nearest row if there is none for that number. */
export function worldLevelPrice(time: number): Goods | undefined {
  const prices = DI.Ref.RefMgrgamePriceRef.getTlRef('type', worldLevelPrices);
  const times = prices.map(price => price.time);
  const nearest = Math.min(Math.max(time, Math.min(...times)), Math.max(...times));
  return prices.find(price => price.time === nearest && price.cost.length)?.cost[0];
}

type Card = RefRow<'rechargeTypeRef_801'>;

/** Difference between the ids of consecutive cards. */
const step = 100;

/** Returns the id of the kind of offers that contains privileges. */
export function privilegeOffers(): number | undefined {
  return DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Privilege)?.refId;
}

/** Returns the best card for more quick fights that the player owns, and the next one for sale. */
export function quickFightCards(): { current: Card | undefined; next: Card | undefined } {
  const type = privilegeOffers();
  const bought = type ? DI.ModelMgr.ModelAct.getCacheCmdRechargeTypeInfo(type)?.info.buyInfo : undefined;
  const isOwned = (card: Card) => !!bought?.some(({ refId, count }) => refId === card.refId && count > 0);
  const cards = allCards();
  const missing = cards.findIndex(card => !isOwned(card));
  const owned = missing === -1 ? cards.length : missing;
  return { current: cards[owned - 1], next: cards[owned] ?? cards.at(-1) };
}

function allCards(): Card[] {
  const cards: Card[] = [];
  let card = cardAt(0);
  for (let index = 1; card; index++) {
    cards.push(card);
    card = cardAt(index);
  }
  return cards;
}

function cardAt(index: number): Card | undefined {
  return DI.Ref.RefMgrrechargeTypeRef_801.getRef('refId', PrivilegeType.SaoDangTeQuan + index * step);
}
