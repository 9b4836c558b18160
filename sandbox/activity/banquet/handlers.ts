/*
 * Builds all tables of a seven-day event from a short description of each edition. `edition`
 * combines fixed lists of targets and amounts with the edition's guests and two special goods, and
 * passes the rows to the shared builders for tasks, tiers, rankings and packs. Ids and sort
 * numbers come from positions in the lists, so inserting an entry renumbers those after it: login
 * tasks have ids 1 to 7, draw tasks 101 to 108. Everything is computed once, when the module
 * loads, and nothing here depends on a player.
 */
import type { FunctionName } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { SUMMON_TYPE_SUPER } from '#app/enum/summon';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from '#ref/shared/goods';
import { runeGoods } from '#ref/shared/rune-goods';
import { goalColumns, goalText, taskGoals } from '#ref/shared/task-goals';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { eventRanking } from '#sandbox/events/event-ranking';
import { tasks, tiers } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';

const { gold, diamonds } = Currency;
/**
 * `commonVoucher`, `choiceChest`, `refiningStone`, `luckyCharm` and `rebirthStone` occur only as
 * special goods of an edition. The others are part of the fixed rewards, and `ascensionPill` is
 * both.
 */
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  shardsOf4Stars,
  shardsOf5Stars,
  choiceChest,
  refiningStone,
  luckyCharm,
  rebirthStone,
} = Item;
/**
 * Shared by the free and the paid packs of both pack tables, so changing it affects them all.
 */
const daily = 1;

/** Ranges of ranks, with their minimum number of draws and their rewards. */
const bands = [
  [1, 1, 200, 100, 6000],
  [2, 2, 150, 60, 4000],
  [3, 3, 100, 40, 3000],
  [4, 10, 60, 25, 2000],
  [11, 20, 30, 15, 1200],
  [21, 50, 10, 8, 600],
] as const;
/** Draws that bots make per day. */
const drawsPerDay = [0, 3, 0, 10, 0, 1, 5, 0, 22, 0, 2, 0, 36];

/**
 * What sets one edition apart from another. The amounts are fixed in `edition` and don't adapt to
 * the goods chosen here: the common one is given 2 to 30 at a time, the rare one 1 to 15. In the
 * ranking, the rare amount is the number of bands minus the index, so rank 1 gets 6 and ranks 21
 * to 50 get 1. A dish may repeat a fixed reward: with `ascensionPill` as the common one, the sixth
 * login day lists it twice, with 20 and 50.
 */
interface Edition {
  name: string;
  /**
   * Goes into the settings table through `buttonSettings`. No two editions share a button.
   */
  button: FunctionName;
  /** Heroes at the table, from left to right. */
  guests: readonly [string, string, string, string, string];
  /** Goods that most rewards contain, and rarer ones. */
  dishes: readonly [common: number, rare: number];
}

/** All editions have the same tables. Only guests and special goods differ. */
const edition = ({ name, button, guests, dishes: [common, rare] }: Edition) => ({
  name,
  tables: {
    summonFeastConfigRef: [
      ...buttonSettings(button, '活动_盛宴'),
      { key: 'rankShowSize', value: 50 },
      { key: 'guests', value: guests },
    ],

    summonFeastTaskLoginRef: tasks(
      [
        [goods(rareVoucher, 1), goods(gold, 100_000)],
        [goods(common, 10), goods(goldChest, 2)],
        [goods(rareVoucher, 2), goods(diamonds, 100)],
        [goods(common, 15), goods(experienceChest, 2)],
        [goods(shardsOf4Stars, 20), goods(diamonds, 150)],
        [goods(common, 20), goods(ascensionPill, 50)],
        [goods(rare, 2), goods(rareVoucher, 3), goods(diamonds, 300)],
      ].map((reward, index) => ({
        taskRefId: index + 1,
        sort: index + 1,
        icon: '盛宴_签到.png',
        name: `累计登录${index + 1}天`,
        finishCondition: { type: 'daysHere', target: index + 1 },
        reward,
      })),
    ),

    summonFeastTaskReachRef: tasks(
      (
        [
          [5, [goods(common, 5), goods(gold, 100_000)]],
          [10, [goods(rareVoucher, 1), goods(common, 10)]],
          [30, [goods(shardsOf4Stars, 30), goods(common, 20)]],
          [60, [goods(rareVoucher, 5), goods(common, 30)]],
          [100, [goods(shardsOf5Stars, 20), goods(rare, 2)]],
          [150, [goods(rareVoucher, 10), goods(rare, 3)]],
          [200, [goods(shardsOf5Stars, 40), goods(rare, 5)]],
          [300, [goods(shardsOf5Stars, 60), goods(rare, 8), goods(rareVoucher, 15)]],
        ] as const
      ).map(([target, reward], index) => ({
        taskRefId: index + 101,
        sort: index + 1,
        icon: '盛宴_目标.png',
        banner: '道具_招贤令',
        name: goalText(taskGoals.drawFineHeroes, target),
        ...goalColumns(taskGoals.drawFineHeroes, target),
        reward,
      })),
    ),

    summonFeastRechargeAccumRef: tiers(
      (
        [
          [6, [goods(rareVoucher, 1), goods(common, 5)]],
          [30, [goods(rareVoucher, 2), goods(common, 10)]],
          [68, [goods(rareVoucher, 3), goods(common, 20)]],
          [128, [goods(rare, 2), goods(rareVoucher, 5)]],
          [328, [goods(rare, 4), goods(rareVoucher, 10), goods(shardsOf5Stars, 10)]],
          [648, [goods(rare, 8), goods(rareVoucher, 15), goods(shardsOf5Stars, 20)]],
          [1288, [goods(rare, 15), goods(rareVoucher, 30), goods(shardsOf5Stars, 40)]],
        ] as const
      ).map(([yuan, reward], index) => ({
        refId: index + 1,
        icon: '盛宴_充值.png',
        title: `累计充值${yuan}元`,
        number: yuan * 10,
        reward,
      })),
    ),

    summonFeastRankSumonRef: eventRanking(
      bands.map(([min, max, limit, shards, diamondsWon], index) => ({
        min,
        max,
        limit,
        icon: '盛宴_排行.png',
        banner: '活动_排行',
        title: `高级招募至少${limit}次`,
        targetLocation: taskGoals.drawFineHeroes.jumpId,
        reward: [
          goods(shardsOf5Stars, shards),
          goods(rare, bands.length - index),
          goods(diamonds, diamondsWon),
        ],
      })),
      { action: `draw ${SUMMON_TYPE_SUPER}`, perDay: drawsPerDay },
    ),

    summonFeastRechargeDayRef: packs([
      {
        refId: 1,
        icon: '盛宴_特惠.png',
        name: '每日佳肴',
        count: 1,
        buyType: daily,
        reward: [goods(common, 3)],
      },
      pack(2, '开席礼包', 'pay_6', 1, [goods(diamonds, 60), goods(rareVoucher, 1), goods(common, 5)]),
      pack(3, '佳酿礼包', 'pay_30', 2, [goods(diamonds, 300), goods(rareVoucher, 4), goods(common, 15)]),
      pack(4, '群贤礼包', 'pay_68', 2, [goods(diamonds, 680), goods(rareVoucher, 8), goods(common, 30)]),
      pack(5, '珍馐礼包', 'pay_128', 3, [goods(diamonds, 1280), goods(rareVoucher, 15), goods(rare, 2)]),
      pack(6, '满座礼包', 'pay_328', 3, [goods(diamonds, 3280), goods(rareVoucher, 35), goods(rare, 5)]),
    ]),

    // No page shows these packs yet. The free one is locked, so that it doesn't light a badge.
    summonFeastRechargeEighteenRef: packs(
      [
        { refId: 1, name: '每日小酌', count: 1, buyType: daily, reward: [goods(common, 2)] },
        pack(2, '一席礼包', 'gift_18', 1, [goods(diamonds, 180), goods(rareVoucher, 3), goods(common, 10)]),
      ],
      { lock: () => '暂未开放' },
    ),
  },
});

/**
 * Returns the row of a paid pack. Free packs are written out as plain rows instead, because they
 * have no `goodsId`. The diamonds in the rewards are ten times the number in that id: `pay_6`
 * comes with 60 and `gift_18` with 180. `edition` uses this constant although it is declared
 * further up, which works because `edition` is first called below, in `activities`. Moving
 * `activities` above this line would throw a ReferenceError on load.
 */
const pack = (refId: number, name: string, goodsId: string, count: number, reward: Goods[]) => ({
  refId,
  name,
  goodsId,
  count,
  buyType: daily,
  reward,
});

/**
 * The length matches the login tasks, whose targets run from 1 to 7 days: with fewer days the last
 * rewards would be out of reach, with more there would be days without a new one. A new edition
 * needs just another call of `edition`, with exactly five guests and two goods ids, which can be
 * constants or plain numbers.
 */
export const activities: Activities = {
  summonFeast: {
    name: '招募盛宴',
    days: 7,
    editions: [
      edition({
        name: '天命盛宴',
        button: 'Banquet5',
        guests: ['张角', '王昭君', '姜子牙', '张良', '西施'],
        dishes: [runeGoods.dust, runeGoods.chain],
      }),
      edition({
        name: '招募盛宴',
        button: 'Banquet',
        guests: ['关羽', '貂蝉', '曹操', '诸葛亮', '张飞'],
        dishes: [commonVoucher, choiceChest],
      }),
      edition({
        name: '群英盛宴',
        button: 'Banquet2',
        guests: ['甘宁', '小乔', '周瑜', '大乔', '黄盖'],
        dishes: [200486, 200487],
      }),
      edition({
        name: '豪杰盛宴',
        button: 'Banquet3',
        guests: ['典韦', '孙尚香', '吕布', '马云禄', '董卓'],
        dishes: [refiningStone, luckyCharm],
      }),
      edition({
        name: '名将盛宴',
        button: 'Banquet4',
        guests: ['黄忠', '黄月英', '赵云', '张辽', '周泰'],
        dishes: [ascensionPill, rebirthStone],
      }),
    ],
  },
};
