/*
 * Builds the reward and price tables of the panda event once, when the module loads. Shared
 * festival helpers turn short tuples into rows, and each result is stored under a name from the
 * feature's own list. Bamboo ties the tables together: one piece is the draw cost, while riddles,
 * packs, recharge tiers and two of the login rewards hand it out. The lottery's prizes and the
 * draw tasks' rewards contain none, so drawing doesn't pay for more draws.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { BuyLimit } from '#app/enum/shop';
import { PandaRefName as names } from '#features/panda/table-names';
import { horseGoods } from '#ref/shared/battle-horse-goods';
import { festivalGoods } from '#ref/shared/festival-goods';
import { goods } from '#ref/shared/goods';
import { beastStones, shapeJades, soulStones } from '#ref/shared/pet-goods';
import { type Activity, buttonSettings } from '#sandbox/events/activities';
import { riddles } from '#sandbox/festival/riddles';
import {
  drawTasks,
  festivalLottery,
  festivalPacks,
  festivalTiers,
  loginTasks,
} from '#sandbox/festival/tables';
import { pandaRiddles } from './riddles';

/**
 * The draw cost, the lottery and the rewards must all use this same item. The login rewards, for
 * example, bring 2 + 4 = 6 bamboo, which covers six draws at one each.
 */
const { bamboo } = festivalGoods;
const { commonVoucher, goldChest, shardsOf5Stars, beastPill, beastBook } = Item;
const { fodder } = horseGoods;

/**
 * The login rewards carry no number of their own, so only their position tells them apart, and
 * moving one changes which task it belongs to. The draw tasks are given the name of the lottery
 * table, so both entries have to keep using the same constant. `satisfies` checks the shape of the
 * tables but keeps their exact inferred type for importers.
 */
export const pandaTables = {
  [names.PandaConfigRef]: [
    ...buttonSettings('panda', '活动_熊猫'),
    { key: 'drawCost', value: [goods(bamboo, 1)] },
  ],
  [names.PandaDrawRewardRef]: festivalLottery(
    bamboo,
    [
      [2, horseGoods.spirit, 1],
      [5, soulStones, 2],
      [8, shapeJades, 2],
      [12, horseGoods.lasso, 2],
      [14, Currency.diamonds, 188],
      [40, beastBook, 3],
      [60, horseGoods.grain, 5],
      [100, beastPill, 10],
      [120, commonVoucher, 1],
      [160, fodder, 20],
    ],
    [
      [150, 1, horseGoods.spirit, 20],
      [100, 2, HeroId.mengTian, 1],
      [80, 3, soulStones, 40],
      [60, 5, shapeJades, 30],
      [50, 5, beastStones, 30],
      [40, 5, beastBook, 50],
      [30, 8, horseGoods.lasso, 12],
      [30, 8, horseGoods.grain, 80],
      [20, 10, beastPill, 80],
    ],
  ),
  [names.PandaDrawTaskRef]: drawTasks(
    names.PandaDrawRewardRef,
    [10, [fodder, 100]],
    [30, [beastPill, 80]],
    [60, [beastBook, 20]],
    [100, [horseGoods.lasso, 10]],
    [150, [beastStones, 25]],
    [200, [soulStones, 20]],
    [300, [horseGoods.spirit, 10]],
  ),
  [names.PandaQuestionRef]: riddles(pandaRiddles, [
    goods(bamboo, 2),
    goods(Currency.diamonds, 50),
    goods(beastPill, 10),
  ]),
  [names.PandaRechargeDayRef]: festivalPacks(
    BuyLimit.daily,
    [0, 1, [bamboo, 1], [fodder, 10]],
    [6, 1, [bamboo, 4], [beastPill, 15]],
    [30, 2, [bamboo, 12], [horseGoods.grain, 15]],
    [68, 2, [bamboo, 25], [beastBook, 20]],
    [128, 1, [bamboo, 48], [beastStones, 10]],
  ),
  [names.PandaRechargeLimitRef]: festivalPacks(
    BuyLimit.inAll,
    [0, 1, [bamboo, 2], [goldChest, 3]],
    [30, 3, [bamboo, 15], [beastPill, 60]],
    [98, 2, [bamboo, 45], [horseGoods.lasso, 10]],
    [198, 2, [bamboo, 90], [beastStones, 25]],
    [328, 1, [bamboo, 160], [soulStones, 30]],
    [648, 0, [bamboo, 330], [horseGoods.spirit, 8]],
  ),
  [names.PandaRechargeAccumRef]: festivalTiers(
    [6, [bamboo, 2], [fodder, 50]],
    [30, [bamboo, 5], [beastPill, 40]],
    [98, [bamboo, 10], [beastBook, 20]],
    [198, [bamboo, 15], [horseGoods.grain, 60]],
    [328, [bamboo, 20], [horseGoods.lasso, 15]],
    [648, [bamboo, 30], [beastStones, 50], [shardsOf5Stars, 30]],
    [1298, [bamboo, 50], [soulStones, 60], [shardsOf5Stars, 80]],
    [3280, [bamboo, 88], [horseGoods.spirit, 30], [shardsOf5Stars, 200]],
  ),
  [names.PandaLoginTaskRef]: loginTasks(
    [[bamboo, 2]],
    [[fodder, 60]],
    [[beastPill, 30]],
    [[bamboo, 4]],
    [[beastBook, 10]],
    [[horseGoods.lasso, 5]],
    [[soulStones, 15]],
  ),
} satisfies Activity['tables'];
