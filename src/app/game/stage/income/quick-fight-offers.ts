import { DI } from '#app/controller/di';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** Prices of the quick fights that the world's level gives. */
const worldLevelPrices = 30;

/** What the n-th of those costs. Before the first price it is that one, and after the last it stays. */
export function worldLevelPrice(time: number): Goods | undefined {
  const prices = DI.Ref.RefMgrgamePriceRef.getTlRef('type', worldLevelPrices);
  const times = prices.map(price => price.time);
  const nearest = Math.min(Math.max(time, Math.min(...times)), Math.max(...times));
  return prices.find(price => price.time === nearest && price.cost.length)?.cost[0];
}

type Card = RefRow<'rechargeTypeRef_801'>;

/** Cards follow each other in such steps. */
const step = 100;

/** The kind of offers that privileges are. */
export function privilegeOffers(): number | undefined {
  return DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Privilege)?.refId;
}

/** The cards for more quick fights: the best one that the player has, and the one that he can buy after it. */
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
