import { Currency, Item } from '#app/enum/goods';
import { goods } from '#ref/shared/goods';
import { handlers } from '#sandbox/core/rules';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { packs } from '#sandbox/events/packs';
import { eventTable } from '#sandbox/events/running-activities';
import { StarWheel, type WeighedAward } from './wheel';

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  choiceChest,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
} = Item;
const star = 201551;
/** Value of `buyType`. */
const daily = 1;

/** Rewards that players can choose from, the best first. Those with a low weight are usually drawn late. */
const awards: readonly (readonly [refId: number, number: number, weight: number])[] = [
  [shardsOf5Stars, 20, 4],
  [rebirthStone, 2, 4],
  [ironEssence, 2, 4],
  [diamonds, 888, 4],
  [rareVoucher, 3, 6],
  [choiceChest, 3, 6],
  [shardsOf5Stars, 8, 12],
  [shardsOf4Stars, 15, 12],
  [rebirthStone, 1, 12],
  [ironEssence, 1, 12],
  [diamonds, 288, 12],
  [campaignChest, 5, 20],
  [ascensionPill, 100, 20],
  [rareVoucher, 1, 20],
  [choiceChest, 1, 20],
  [commonVoucher, 5, 30],
  [experienceChest, 5, 40],
  [goldChest, 5, 40],
  [shardsOf4Stars, 6, 40],
  [diamonds, 88, 40],
  [ascensionPill, 50, 60],
  [campaignChest, 2, 60],
  [commonVoucher, 3, 60],
  [gold, 200_000, 60],
];

/** Early draws cost almost as much as late ones, because players can restart the wheel at any time. */
const costs = [3, 3, 3, 4, 4, 4, 4, 4, 5, 5, 5, 5].map((number, index) => ({
  refId: index + 1,
  consume: [{ refId: star, number }] as [{ refId: number; number: number }],
}));

export const activities: Activities = {
  luckyStar: {
    name: '福星转盘',
    // Runs on the days between two hunts.
    days: 3,
    every: 7,
    from: 6,
    tables: {
      luckyStarConfigRef: buttonSettings('luckStar', '活动_转盘'),
      luckyStarAwardRef: new StarWheel(
        awards.map(
          ([refId, number, weight], index): WeighedAward => ({
            refId: index + 1,
            reward: [{ refId, number }],
            weight,
          }),
        ),
        costs,
      ),
      luckyStarConsumeRef: costs,
      luckyStarGiftRef: packs([
        {
          refId: 1,
          name: '每日免费星礼',
          count: 1,
          buyType: daily,
          reward: [goods(star, 1), goods(goldChest, 1)],
        },
        {
          refId: 2,
          name: '摘星礼包',
          goodsId: 'pay_6',
          count: 1,
          reward: [goods(diamonds, 60), goods(star, 5), goods(ascensionPill, 20)],
        },
        {
          refId: 3,
          name: '揽月礼包',
          goodsId: 'pay_30',
          count: 3,
          reward: [goods(diamonds, 300), goods(star, 18), goods(commonVoucher, 5)],
        },
        {
          refId: 4,
          name: '福星礼包',
          goodsId: 'pay_68',
          count: 3,
          reward: [goods(diamonds, 680), goods(star, 42), goods(rareVoucher, 3)],
        },
        {
          refId: 5,
          name: '北斗礼包',
          goodsId: 'pay_128',
          count: 2,
          reward: [goods(diamonds, 1280), goods(star, 80), goods(ironEssence, 1)],
        },
        {
          refId: 6,
          name: '银河礼包',
          goodsId: 'pay_328',
          reward: [
            goods(diamonds, 3280),
            goods(star, 210),
            goods(rebirthStone, 3),
            goods(shardsOf5Stars, 10),
          ],
        },
      ]),
    },
  },
};

export default handlers({
  CmdActivityLuckyStarInfoReqMsg(player, request) {
    const [wheel, context] = eventTable(player, request, StarWheel);
    return wheel.turn(context);
  },

  CmdActivityLuckyStarChoiceReqMsg(player, { id, ...request }) {
    const [wheel, context] = eventTable(player, request, StarWheel);
    return { tlResId: wheel.choose(context, id) };
  },

  CmdActivityLuckyStarDrawReqMsg(player, request) {
    const [wheel, context] = eventTable(player, request, StarWheel);
    return wheel.draw(context);
  },

  CmdActivityLuckyStarResettingReqMsg(player, request) {
    const [wheel, context] = eventTable(player, request, StarWheel);
    return wheel.reset(context);
  },
});
