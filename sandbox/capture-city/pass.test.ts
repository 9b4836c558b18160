/*
 * Checks that a pass which earned rewards in one week has them mailed after the week ends,
 * although the player claimed nothing. Both tests start on a Sunday evening, complete tasks by
 * taking cities, move the clock one day ahead and let a request of the new week trigger the reset.
 * The first covers a connected player with and without the purchase, the second captures made by
 * the simulated war.
 */
import { expect, it } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { day, hour } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow, rows } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { countAction } from '#sandbox/task/actions';
import { armiesOf } from './armies';
import { arrive, storm } from './sieges';
import { warAt } from './war';

const sunday = Date.parse('2027-03-07T21:00:00+08:00');

/**
 * Copies the list because `sort` works in place. The order of goods in a mail doesn't matter here.
 */
const sorted = (goods: readonly Goods[]) => [...goods].sort((one, other) => one.refId - other.refId);

it.each([
  { isBought: false, levels: 2 },
  // The purchase itself also completes a task.
  { isBought: true, levels: 3 },
])('unclaimed tasks raise the pass before its reset (bought: $isBought)', async ({ isBought, levels }) => {
  // The client reads this variable through a closure, so adding to it later moves the time of the
  // whole world.
  let now = sunday;
  const client = enterAsNewRole({ rules: await rulesOf('capture-city', 'mail'), now: () => now });
  const { player, world } = client;
  player.role.level = 60;
  if (isBought) {
    const [{ refId, goodsId }] = rows('rechargeTypeRef_3001' as 'rechargeTypeRef_801').rows;
    const extend = { rechargeType: RechargeType.cityPoint, id: String(refId) };
    const product = getRow('payChannelRef', goodsId!, 'key').id;
    world.change(() => payOrder(player, placeOrder(player, { goodsId: product, linkId: '', extend })));
  }
  world.change(() => countAction(player, 'cities taken', 5));
  client.ask('CmdHeartBeatReqMsg');
  now += day;
  // The first request of the new week concerns the pass, so that the reset can't run before it.
  const { task } = client.ask('CmdTaskListReqMsg', { type: [TaskShowType.CityBattlePass] });
  expect(task[0].progress).toBe(0);
  const mails = mailsOf(player).filter(({ title }) => title === '本周攻城战令：未领奖励');
  // Each level has one row, so 2 levels mean the rows at 0 and 1. `highReward` counts only for a
  // bought pass.
  const steps = rows('taskRef_54').rows.slice(0, levels);
  const goods = steps.flatMap(({ reward, highReward = [] }) => [...reward, ...(isBought ? highReward : [])]);
  // Also proves that there is exactly one mail, with equal goods merged.
  expect(mails.map(({ goods }) => sorted(goods))).toEqual([sorted(mergeGoods(goods))]);
});

it('cities taken by the army of an absent player raise the pass before its reset', async () => {
  let now = sunday;
  const client = enterAsNewRole({ rules: await rulesOf('capture-city', 'mail'), now: () => now });
  const { player, world } = client;
  player.role.level = 60;
  client.ask('CmdCityInfoCSReqMsg');
  player.records.CmdFormationVO.get(FormationType.city1).monsters = player.records.CmdFormationVO.get(
    FormationType.main,
  ).monsters;
  client.reconnect();
  world.change(() => {
    const war = warAt(world);
    const [army] = armiesOf(war.season, player);
    const foreign = Object.entries(war.season.cities).filter(([, { camp }]) => camp !== army.camp);
    for (const [city] of foreign.slice(0, 5)) {
      // `arrive` doesn't check routes, so the cities needn't be connected.
      arrive(war, army, Number(city));
      // An undefended city falls only after the muster time, so the storm runs on a copy of the
      // war that is one hour later, in seconds. The copy shares `season` and `world`, so the
      // capture persists.
      storm({ ...war, now: war.now + hour / 1000 }, Number(city));
    }
  });
  now += day;
  client.logIn();
  client.ask('CmdPlayerDataReqMsg');
  expect(mailsOf(player).map(({ title }) => title)).toContain('本周攻城战令：未领奖励');
});
