/*
 * Sets up the tables of an event in which players spend fortune lots on weighted draws, buy packs
 * with more lots and compete in a ranking, and answers the draw request. `cost` goes both to the
 * `drawCost` setting and to the lottery, and `fortune.action` is the key under which draws are
 * counted and ranked, so each must stay the same in both places. A request looks up the lottery
 * table of the event, draws from it, gives the reward to the player and then counts the points.
 */
import { Currency, Item } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { CaishenlingqianRefName as names } from '#features/caishenlingqian/table-names';
import { fortuneLot } from '#ref/shared/caishenlingqian-goods';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { eventRanking } from '#sandbox/events/event-ranking';
import { packs } from '#sandbox/events/packs';
import { eventTable } from '#sandbox/events/running-activities';
import { Lottery, lottery } from '#sandbox/festival/lottery';
import { countAction } from '#sandbox/task/actions';

const { gold, diamonds } = Currency;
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

const cost = { refId: fortuneLot, number: 1 };
/** Points for the ranking that each draw gives. */
const fortune = { action: 'fortune', perLot: 10 };

/** Possible rewards and their weights, the best first. */
const lots: readonly [weight: number, ...goods: GoodsPair][] = [
  [1, diamonds, 8888],
  [4, diamonds, 1888],
  [6, shardsOf5Stars, 30],
  [8, rebirthStone, 3],
  [15, rareVoucher, 3],
  [30, diamonds, 388],
  [30, choiceChest, 2],
  [60, diamonds, 128],
  [70, campaignChest, 2],
  [90, commonVoucher, 2],
  [110, ascensionPill, 40],
  [130, diamonds, 58],
  [160, goldChest, 2],
  [180, gold, 80_000],
  [106, diamonds, 28],
];

/** Rewards by rank. The last row applies to all ranks up to `lastRank`. */
const prizes: readonly [jade: number, shards: number][] = [
  [8888, 120],
  [5888, 90],
  [3888, 70],
  [2888, 50],
  [2688, 48],
  [2488, 46],
  [2288, 44],
  [2088, 42],
  [1988, 41],
  [1888, 40],
  [888, 15],
];
const lastRank = 50;

/**
 * Row ids come from positions, so an entry inserted into `lots` shifts the ids of those after it.
 * The weights add up to 1000, of which the top prize has 1. Pack id 1 is taken by the daily pack
 * without a `goodsId`, so the others begin at `index + 2`: the one for 6 yuan gets id 2, `pay_6`,
 * 5 lots and 6 * 10 = 60 diamonds.
 */
export const activities: Activities = {
  wealthGod: {
    name: '财神灵签',
    ...scheduleOf('caishenlingqian'),
    tables: {
      [names.wealthGodActConfigRef]: [
        ...buttonSettings('caishenlingqian', '活动_元宝'),
        { key: 'drawCost', value: [cost] },
      ],
      [names.wealthGodActDrawRewardRef]: lottery(
        lots.map(([weight, ...goods], index) => ({
          refId: index + 1,
          type: 1,
          weight,
          reward: goodsOfPairs([goods]),
        })),
        { cost },
      ),
      [names.wealthGodActRechargeRef]: packs([
        { refId: 1, name: '今日一签', count: 1, buyType: BuyLimit.daily, reward: [goods(fortuneLot, 2)] },
        ...[
          { yuan: 6, name: '小试财运', count: 2, lots: 5 },
          { yuan: 30, name: '财源广进', count: 3, lots: 20 },
          { yuan: 98, name: '招财进宝', count: 3, lots: 66 },
          { yuan: 328, name: '富甲一方', count: 2, lots: 228 },
        ].map(({ yuan, name, count, lots }, index) => ({
          refId: index + 2,
          name,
          count,
          buyType: BuyLimit.daily,
          goodsId: `pay_${yuan}`,
          reward: [goods(fortuneLot, lots), goods(diamonds, yuan * 10)],
        })),
      ]),
      [names.wealthGodActRankRef]: eventRanking(
        prizes.map(([jade, pieces], index) => {
          // Rows before the last stand for a single rank. With 11 rows, index 0 covers rank 1 and
          // index 10 covers ranks 11 to 50.
          const isLast = index + 1 === prizes.length;
          return {
            min: index + 1,
            max: isLast ? lastRank : index + 1,
            title: isLast ? `第${index + 1}至${lastRank}名` : '虚位以待',
            reward: [goods(diamonds, jade), goods(shardsOf5Stars, pieces)],
          };
        }),
        {
          action: fortune.action,
          perDay: [0, 20, 60, 0, 110, 30, 0, 230, 50, 0, 80, 10, 0, 140, 0, 170, 40],
        },
      ),
    },
  },
};

export default handlers({
  CmdActivityWealthGodLotteryReqMsg(player, { activityId, num }) {
    const jsonName = names.wealthGodActDrawRewardRef;
    const [table, context] = eventTable(player, { activityId, jsonName }, Lottery);
    // `refuse` throws, so a wrong number ends the request before anything is drawn or counted.
    if (num !== 1 && num !== 10) refuse('数量错误');
    const reward = player.gain(table.draw(context, num));
    // Comes after the draw, so that a draw that throws gives no points. Ten draws give 10 * 10 =
    // 100 points.
    countAction(player, fortune.action, fortune.perLot * num);
    return { activityId, reward };
  },
});
