/*
 * Offers the `perfectGift` activity: a row of free and paid packs, some of which open only after
 * another one is used up. The list of gifts is turned into table rows numbered by position, and
 * the same rows supply both the packs on sale and the limits that the lock checks. The lock looks
 * at what the player bought in the activity's current run.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Condition } from '#app/ref/row-shapes';
import { ActPerfectGiftRef } from '#features/perfect/table-names';
import { type GoodsPair, goodsOfPairs } from '#ref/shared/goods';
import type { Player } from '#sandbox/core/player';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { packs } from '#sandbox/events/packs';
import { packsOf } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';

const table = ActPerfectGiftRef.PerfectGiftRechargeRef;

const { diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf5Stars,
  choiceChest,
  rebirthStone,
} = Item;

/** Gifts in the order of their display. `after` is the number of the gift that must be bought first, from 1. */
const gifts: readonly { yuan: number; count?: number; after?: number; goods: readonly GoodsPair[] }[] = [
  {
    yuan: 0,
    goods: [
      [diamonds, 100],
      [commonVoucher, 2],
    ],
  },
  {
    yuan: 6,
    goods: [
      [diamonds, 120],
      [goldChest, 10],
      [ascensionPill, 100],
    ],
  },
  {
    yuan: 30,
    after: 2,
    goods: [
      [diamonds, 600],
      [commonVoucher, 15],
      [campaignChest, 5],
    ],
  },
  {
    yuan: 98,
    after: 3,
    goods: [
      [diamonds, 1960],
      [rareVoucher, 8],
      [choiceChest, 5],
      [ascensionPill, 600],
    ],
  },
  {
    yuan: 68,
    count: 3,
    goods: [
      [diamonds, 900],
      [shardsOf5Stars, 15],
      [commonVoucher, 10],
    ],
  },
  {
    yuan: 198,
    count: 2,
    goods: [
      [diamonds, 2600],
      [shardsOf5Stars, 50],
      [choiceChest, 10],
    ],
  },
  {
    yuan: 328,
    count: 2,
    goods: [
      [diamonds, 4300],
      [rebirthStone, 10],
      [rareVoucher, 20],
    ],
  },
  {
    yuan: 0,
    after: 4,
    goods: [
      [shardsOf5Stars, 20],
      [rebirthStone, 2],
    ],
  },
];

const afterPack = (value: number): Condition[] => [{ type: 'pack', value }];

/**
 * Ids come from the position in `gifts`, so moving or inserting a gift also shifts the numbers
 * that `after` refers to. A price of 0 leaves out `goodsId`, while 6 yuan gives `pay_6`.
 */
const rows = gifts.map(({ yuan, count = 1, after, goods }, index) => ({
  refId: index + 1,
  ...(yuan && { goodsId: `pay_${yuan}` }),
  ...(after && { condition: afterPack(after) }),
  count,
  round: 1,
  reward: goodsOfPairs(goods),
}));

export const activities: Activities = {
  perfectGift: {
    name: '臻选豪礼',
    ...scheduleOf('perfectGift'),
    tables: {
      PerfectGiftConfigRef: buttonSettings('perfectGift', '活动_完美礼'),
      [table]: packs(rows, {
        // Returns the reason for a lock, or `undefined` if the pack is open. Gift 3 has `after:
        // 2`, so it stays locked until gift 2 is used up; gift 1 has no condition and is open at
        // once.
        lock: (player, { condition: [need] = [] }) =>
          !need || isUsedUp(player, need.value) ? undefined : '请先购买上一份礼包',
      }),
    },
  },
};

/**
 * Tells whether a gift was bought as often as its `count` allows, so a gift with `count: 3` would
 * need three purchases. Without a run or a purchase the number bought is 0. The id must belong to
 * one of `rows`.
 */
function isUsedUp(player: Player, id: number): boolean {
  const run = runOfType(player.world, 'perfectGift');
  const bought = run && packsOf(player, run.id, table).bought();
  const { count = 0 } = rows.find(({ refId }) => refId === id)!;
  return (bought?.find(({ refId }) => refId === id)?.count ?? 0) >= count;
}
