import { Currency, Item } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { buyEndOf, type WeekCardRow } from '#features/activity/week-card/week-cards';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { packs } from '#sandbox/events/packs';
import { runOfType } from '#sandbox/events/runs';

const { gold, heroExperience } = Currency;
/** Pages of the screen. */
const [ofGold, ofExperience, ofAscension] = [1, 2, 3];

/** Share of the total that each day pays out. Later days pay more, so that players keep coming back. */
const shares = [0.08, 0.08, 0.11, 0.12, 0.15, 0.18, 0.28];

/** Page, goods, total amount and price of each card. The one without a price is free. */
const cards: [page: number, refId: number, total: number, yuan?: number][] = [
  [ofAscension, Item.ascensionPill, 1000, 30],
  [ofAscension, Item.ascensionPill, 4000, 98],
  [ofGold, gold, 200_000],
  [ofGold, gold, 5_000_000, 30],
  [ofExperience, heroExperience, 2_000_000, 30],
  [ofExperience, heroExperience, 8_000_000, 98],
];

const perDayReward = (refId: number, total: number): Record<number, Goods[]> =>
  Object.fromEntries(
    shares.map((share, index) => [index + 1, [{ refId, number: Math.round(total * share) }]]),
  );

const rows = cards.map(
  ([number, refId, total, yuan], index): WeekCardRow => ({
    refId: 700_101 + index,
    number,
    ...(yuan && { goodsId: `pay_${yuan}` }),
    count: 1,
    reward: [],
    perDayReward: perDayReward(refId, total),
  }),
);

export const activities: Activities = {
  weekcard: {
    name: '超值周卡',
    days: 12,
    every: 14,
    tables: {
      weekcardConfigRef: buttonSettings('WEEK_CARD', '活动_周卡'),
      weekcardRechargeRef: packs(rows, {
        lock({ world }) {
          const run = runOfType(world, 'weekcard');
          return run && world.seconds >= buyEndOf(run.end) ? '购买已结束' : undefined;
        },
      }),
    },
  },
};
