/*
 * Defines the tables of the Mid-Autumn event, keyed by table name. The lantern links them:
 * riddles, packs, recharge tiers and logins hand it out, and the lottery takes it for draws. The
 * draw tasks then reward the number of draws, from 10 up to 300. The rows are plain data for the
 * shared festival builders, and only the riddles come from a list of their own.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { BuyLimit } from '#app/enum/shop';
import { MidAutumnRefName as names } from '#features/midAutumn/table-names';
import { festivalGoods } from '#ref/shared/festival-goods';
import { goods } from '#ref/shared/goods';
import { combs, flowers, pendants, scores } from '#ref/shared/wife-goods';
import { type Activity, buttonSettings } from '#sandbox/events/activities';
import { riddles } from '#sandbox/festival/riddles';
import {
  drawTasks,
  festivalLottery,
  festivalPacks,
  festivalTiers,
  loginTasks,
} from '#sandbox/festival/tables';
import { moonRiddles } from './riddles';

/**
 * Named in both the `drawCost` setting and the lottery, which must agree on the item.
 */
const { skyLantern: lantern } = festivalGoods;
const { commonVoucher, goldChest, shardsOf5Stars } = Item;
/**
 * Matched by position: `silk` is the fourth name and gets 200523. A name inserted without its id
 * would shift all the following ones.
 */
const [waterCharms, pearlDust, fireEssence, silk, pearlCasket] = [200520, 200521, 200522, 200523, 200524];

/**
 * `satisfies` checks the tables against the activity type but keeps their exact keys. The draw
 * tasks receive the name of the lottery table, so both entries have to change together if the name
 * does. Login rewards are listed by position: the fourth list, with 4 lanterns, is the fourth
 * reward.
 */
export const midAutumnTables = {
  [names.MidAutumnConfigRef]: [
    ...buttonSettings('midAutumn', '活动_饼'),
    { key: 'drawCost', value: [goods(lantern, 1)] },
  ],
  [names.MidAutumnDrawRewardRef]: festivalLottery(
    lantern,
    [
      [2, fireEssence, 1],
      [5, pendants, 2],
      [8, silk, 5],
      [12, scores, 3],
      [14, Currency.diamonds, 188],
      [40, flowers, 3],
      [60, combs, 3],
      [100, pearlDust, 15],
      [120, commonVoucher, 1],
      [160, goldChest, 2],
    ],
    [
      [150, 1, pearlCasket, 1],
      [100, 2, HeroId.xiShi, 1],
      [80, 3, fireEssence, 12],
      [60, 5, pendants, 30],
      [50, 5, silk, 60],
      [40, 5, scores, 25],
      [30, 8, waterCharms, 20],
      [30, 8, flowers, 25],
      [20, 10, combs, 25],
    ],
  ),
  [names.MidAutumnDrawTaskRef]: drawTasks(
    names.MidAutumnDrawRewardRef,
    [10, [combs, 5]],
    [30, [pearlDust, 150]],
    [60, [flowers, 15]],
    [100, [silk, 30]],
    [150, [pendants, 20]],
    [200, [fireEssence, 6]],
    [300, [pearlCasket, 1]],
  ),
  [names.MidAutumnQuestionRef]: riddles(moonRiddles, [
    goods(lantern, 2),
    goods(Currency.diamonds, 50),
    goods(flowers, 2),
  ]),
  [names.MidAutumnRechargeDayRef]: festivalPacks(
    BuyLimit.daily,
    [0, 1, [lantern, 1], [combs, 1]],
    [6, 1, [lantern, 4], [pearlDust, 30]],
    [30, 2, [lantern, 12], [flowers, 8]],
    [68, 2, [lantern, 25], [scores, 10]],
    [128, 1, [lantern, 48], [pendants, 8]],
  ),
  [names.MidAutumnRechargeLimitRef]: festivalPacks(
    BuyLimit.inAll,
    [0, 1, [lantern, 2], [goldChest, 3]],
    [30, 3, [lantern, 15], [combs, 20]],
    [98, 2, [lantern, 45], [silk, 30]],
    [198, 2, [lantern, 90], [pendants, 20]],
    [328, 1, [lantern, 160], [fireEssence, 8]],
    [648, 0, [lantern, 330], [fireEssence, 15]],
  ),
  [names.MidAutumnRechargeAccumRef]: festivalTiers(
    [6, [lantern, 2], [combs, 5]],
    [30, [lantern, 5], [pearlDust, 100]],
    [98, [lantern, 10], [flowers, 20]],
    [198, [lantern, 15], [waterCharms, 15]],
    [328, [lantern, 20], [scores, 25]],
    [648, [lantern, 30], [silk, 80], [shardsOf5Stars, 30]],
    [1298, [lantern, 50], [pendants, 60], [shardsOf5Stars, 80]],
    [3280, [lantern, 88], [pearlCasket, 1], [shardsOf5Stars, 200]],
  ),
  [names.MidAutumnLoginTaskRef]: loginTasks(
    [[lantern, 2]],
    [[combs, 5]],
    [[pearlDust, 80]],
    [[lantern, 4]],
    [[flowers, 10]],
    [[scores, 8]],
    [[pendants, 15]],
  ),
} satisfies Activity['tables'];
