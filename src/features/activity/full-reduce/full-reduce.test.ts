/*
 * Tests the sale against a local game: the choice of the reduction, a purchase from the basket,
 * and closing at the end. The tests share one `game` and one clock, so their order matters: the
 * purchase uses up items and diamonds, and the last test moves the clock past the end of the sale.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Component } from '#platform/ui/component';
import { day } from '#sandbox/core/durations';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { reducedSum, type SaleItem } from './price';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity/full-reduce'] });
  game.change(({ world }) => openActivity(world, 'treasureFullReduce'));
  await import('..');
});

async function openSale(): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.yuanbaoManJian);
  return DI.CtrlMgr.CtrlActivity!.activityTreasureFullReduce.ui!.com;
}

// A total equal to `from` reaches it: 400 + 600 = 1000 gives 100. At 5001 both steps are reached,
// and the larger reduction, 1200, counts.
it.each([
  [[999], 999, 0],
  [[400, 600], 1000, 100],
  [[5000, 1], 5001, 1200],
])('applies the largest reduction that the total reaches: %j', (prices, total, less) => {
  const wares = prices.map(price => ({ price }) as SaleItem);
  const reductions = [
    { from: 5000, less: 1200 },
    { from: 1000, less: 100 },
  ];
  expect(reducedSum(wares, reductions)).toEqual({ total, less });
});

it('sells several items with one payment, each once, and refuses a total that is too high', async () => {
  const sale = await openSale();
  const buy = () => tap(sale.tm('btn_buy'));
  await buy();
  // Spends every diamond, so that the first item costs more than the player has.
  game.change(player => player.pay({ refId: Currency.diamonds, number: player.role.diamond }));
  await tap(rowsOf(sale)[0]);
  await buy();
  expect(game.tips).toEqual(['请选择商品', '元宝不足']);

  game.gain({ refId: Currency.diamonds, number: 5000 });
  const stones = game.player.count(Item.rebirthStone);
  for (const at of [1, 2]) await tap(rowsOf(sale)[at]);
  // A second tap takes the item out again, so rows 0 and 2 stay in the basket and cost 1980
  // together.
  await tap(rowsOf(sale)[1]);
  expect(sale.tm('text_pay').text).toBe('1980');
  await buy();
  expect(game.player.role.diamond).toBe(5000 - 1980);
  expect(game.player.count(Item.rebirthStone)).toBe(stones + 2);
  const soldOut = rowsOf(sale).map(ware => ware.tmc('售完').selectedIndex);
  expect(soldOut.slice(0, 4)).toEqual([1, 0, 1, 0]);
  await tap(rowsOf(sale)[0]);
  expect(game.tips.at(-1)).toBe('已售完');
});

it('closes when the sale ends', async () => {
  await openSale();
  clock.now += 3 * day;
  // Gives the countdown a second to notice that the end has passed.
  await clock.pass(1000);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlActivity!.activityTreasureFullReduce.isLoad).toBe(false);
});
