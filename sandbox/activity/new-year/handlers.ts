/*
 * Sets up the New Year festival as data: its name, its schedule and its tables. `fairTables`
 * builds the tables of the fair from the button, the stall and the wares, and the login rewards,
 * the packs for the whole event and the daily packs are then added under further keys of
 * `newYearTables`. Because the fair's tables are spread first, a later entry with the same key
 * would replace one of them.
 */
import { Currency, Item } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { newYearTables } from '#features/activity/fair/tables';
import { fairGoods } from '#ref/shared/fair-goods';
import { daily, fromVip, inAll, reduced } from '#ref/shared/wares';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { festivalPacks, loginTasks } from '#sandbox/festival/tables';
import { fairTables } from '../fair/fair';

/**
 * The same set of goods goes to the fair and into the rewards and packs, so the coins given out
 * here are the ones the fair is built with.
 */
const goods = fairGoods.newYear;
const { diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, campaignChest, choiceChest, shardsOf5Stars } =
  Item;

/**
 * An item may be listed twice among the wares on different terms, so it doesn't identify a ware:
 * `shardsOf5Stars` comes as 50 for 480 with `inAll(1)` and as 30 for 240 with `fromVip(7)`, which
 * is 9.6 against 8 apiece. The seven login rewards hold 30 + 30 + 40 + 40 + 50 + 50 + 88 = 328
 * coins together.
 */
export const activities: Activities = {
  newYear: {
    name: '新春贺喜',
    ...scheduleOf('XIN_CHUN_HE_XI'),
    tables: {
      ...fairTables({
        names: newYearTables,
        goods,
        button: buttonSettings('XIN_CHUN_HE_XI', '活动_烟花'),
        stall: 540,
        wares: [
          ['五星武将碎片', shardsOf5Stars, 50, 480, inAll(1)],
          ['招贤令', rareVoucher, 5, 160, reduced(75), inAll(4)],
          ['求贤令', commonVoucher, 10, 60, daily(2)],
          ['元宝', diamonds, 100, 50, daily(3)],
          ['突破丹', ascensionPill, 60, 40, daily(3)],
          ['军需自选箱', choiceChest, 1, 80, inAll(5)],
          ['行军宝箱', campaignChest, 3, 30, daily(5)],
          ['铜钱箱', goldChest, 5, 15],
          ['招贤令', rareVoucher, 10, 240, fromVip(4), inAll(2)],
          ['五星武将碎片', shardsOf5Stars, 30, 240, fromVip(7), inAll(2)],
        ],
      }),
      [newYearTables.login]: loginTasks(
        [
          [goods.coin, 30],
          [commonVoucher, 5],
        ],
        [
          [goods.coin, 30],
          [diamonds, 100],
          [goldChest, 5],
        ],
        [
          [goods.coin, 40],
          [rareVoucher, 1],
          [ascensionPill, 50],
        ],
        [
          [goods.coin, 40],
          [diamonds, 150],
          [campaignChest, 5],
        ],
        [
          [goods.coin, 50],
          [rareVoucher, 2],
          [commonVoucher, 10],
        ],
        [
          [goods.coin, 50],
          [diamonds, 200],
          [choiceChest, 2],
        ],
        [
          [goods.coin, 88],
          [shardsOf5Stars, 20],
          [rareVoucher, 5],
          [diamonds, 288],
        ],
      ),
      [newYearTables.gifts]: festivalPacks(
        BuyLimit.inAll,
        [6, 1, [goods.coin, 60], [commonVoucher, 8]],
        [30, 2, [goods.coin, 150], [rareVoucher, 3], [goldChest, 20]],
        [68, 2, [goods.coin, 360], [rareVoucher, 6], [shardsOf5Stars, 15]],
        [128, 1, [goods.coin, 720], [rareVoucher, 12], [shardsOf5Stars, 35]],
        [328, 1, [goods.coin, 1980], [rareVoucher, 35], [shardsOf5Stars, 100]],
      ),
      [newYearTables.dailyGifts]: festivalPacks(
        BuyLimit.daily,
        [6, 1, [goods.coin, 40], [goods.flour, 10], [goods.filling, 5]],
        [0, 1, [goods.coin, 8], [goods.flour, 2], [goods.filling, 1]],
        [30, 2, [goods.coin, 120], [goods.treat, 20], [commonVoucher, 10]],
        [68, 1, [goods.coin, 280], [goods.treat, 45], [commonVoucher, 24]],
        [128, 1, [goods.coin, 540], [goods.treat, 90], [rareVoucher, 10]],
      ),
    },
  },
};
