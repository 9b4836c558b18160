/*
 * Plays 200 rounds of the wheel as a new player who chooses the richest rewards, draws one star
 * and resets. The chests won are turned into diamonds, so that the winnings can be compared with
 * the shop price of the stars that were spent.
 */
import { expect, it } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { openActivity } from '#sandbox/events/running-activities';

const star = 201551;
const wareOfStars = 1521;
const diamondsInChest = 3;
/** The choice with the highest value in diamonds. */
const richest = [4, 11, 20, 6, 15, 12, 1, 2, 3, 5, 7, 8];

it('restarting the wheel after each first draw costs more than it wins', async () => {
  const rules = await rulesOf('activity/lucky-star');
  const client = enterAsNewRole({ rules, now: () => Date.UTC(2027, 0, 7, 4) });
  const { player, world } = client;
  openActivity(world, 'luckyStar');
  const [{ id: activityId }] = player.records.CmdActivitySimpleVO.all();
  const turn = { activityId, jsonName: 'luckyStarAwardRef' };
  player.gain({ refId: star, number: 1000 });
  const before = player.count(Currency.diamonds);
  // Every round has to choose again, since the reset clears the choice, and it has to reset, since
  // a choice is refused once a star is drawn.
  for (let time = 0; time < 200; time++) {
    client.ask('CmdActivityLuckyStarChoiceReqMsg', { ...turn, id: richest });
    client.ask('CmdActivityLuckyStarDrawReqMsg', turn);
    client.ask('CmdActivityLuckyStarResettingReqMsg', turn);
  }
  const useCount = player.count(Item.choiceChest);
  client.ask('CmdItemUseReqMsg', { itemRefId: Item.choiceChest, useCount, itemRewardRefId: diamondsInChest });
  const [{ number: price }] = getRow('shopRef', wareOfStars, 'shopRefId').price;
  expect(player.count(Currency.diamonds) - before).toBeLessThan((1000 - player.count(star)) * price);
});
