/*
 * Checks the shop rules that need no screen: item order, discounted prices, refresh prices and
 * item names. The first three use small made-up rows, while the last reads the real `shopRef`
 * table.
 */
import { describe, expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { priceOf } from '#app/widgets/trade/shop-item';
import { rows } from '#sandbox/core/tables';
import { findGoods } from '#sandbox/economy/goods';
import { refreshPrice } from './refresh-price';
import { sortShopItems } from './sort-shop-items';

it('sorts available items first and sold-out ones last', () => {
  const ware = (name: string, sort: number, neededVip: number, sellOut = false) => {
    return { name, cmdShopVO: { sellOut }, refShop: { sort }, neededVip };
  };
  // At VIP level 2, E and A are both available and follow their `sort` of 1 and 3. E needs exactly
  // level 2, which is enough. D needs 3 and C needs 5, so they follow in that order, and B is last
  // because it is sold out.
  const wares = [ware('A', 3, 0), ware('B', 1, 0, true), ware('C', 2, 5), ware('D', 4, 3), ware('E', 1, 2)];
  expect(sortShopItems(wares, 2).map(({ name }) => name)).toEqual(['E', 'A', 'D', 'C', 'B']);
});

// Prices are rounded up: 85 percent of 99 is 84.15 and costs 85. The 56 fits `100 * 0.55`, which
// is slightly above 55 in floating point. A discount of 0 means the full price.
it.each([
  [150, 85, 128],
  [100, 55, 56],
  [99, 85, 85],
  [100, 100, 100],
  [100, 0, 100],
])('%i at %i percent costs %i', (number, discount, price) => {
  const cmdShopVO = { shopRefId: 1, discount, soldNum: 0, sellOut: false };
  const refShop = {
    shopRefId: 1,
    name: '',
    price: [{ refId: Currency.diamonds, number }],
    item: [],
    amount: 0,
  };
  expect(priceOf({ cmdShopVO, refShop }).number).toBe(price);
});

describe('a refresh', () => {
  // Each step costs ten times its number, so the price tells which step was used.
  const steps = (...numbers: number[]) => ({
    refreshTimesBuyConsume: Object.fromEntries(
      numbers.map(number => [number, [{ refId: Currency.diamonds, number: number * 10 }]]),
    ),
  });

  // With 2 paid, the next refresh is the third and costs 30. With 9 paid, the last step, 5, still
  // applies. Steps that start at 2 have no price for the first refresh.
  it.each([
    [steps(1, 3, 5), 0, 10],
    [steps(1, 3, 5), 2, 30],
    [steps(1, 3, 5), 9, 50],
    [steps(2, 3), 0, undefined],
    [{}, 4, undefined],
  ])('with prices %j costs, after %i paid ones, %s', (label, paid, price) => {
    expect(refreshPrice(label, paid)?.number).toBe(price);
  });
});

it('items are named after their goods', () => {
  const misnamed = rows('shopRef').rows.filter(({ name, item: [{ refId }] }) => {
    return !name.includes(findGoods(refId)?.name ?? '');
  });
  expect(misnamed.map(({ name }) => name)).toEqual([]);
});
