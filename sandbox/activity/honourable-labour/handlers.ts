/*
 * Defines the May Day festival as plain data: its name, schedule and tables. `fairTables` builds
 * the tables of the fair, while the login tasks, packs and payment tiers are built by the shared
 * festival helpers and added beside them. The festival's own goods tie the parts together:
 * `goods.coin` is in each login reward, pack and tier below, and the fair receives the same
 * `goods`. Nothing here keeps state or answers requests.
 */
import { Currency, Item } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { honourableLabourTables } from '#features/activity/fair/tables';
import { fairGoods } from '#ref/shared/fair-goods';
import { daily, fromVip, inAll, reduced } from '#ref/shared/wares';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { festivalPacks, festivalTiers, loginTasks } from '#sandbox/festival/tables';
import { fairTables } from '../fair/fair';

/**
 * Holds the ids of the goods that belong to this festival. Rewards must take them from here, as
 * the fair is built from the same object.
 */
const goods = fairGoods.mayDay;
/**
 * Diamonds are a currency, yet they stand in the same rows as items, because a row needs just an
 * id and an amount.
 */
const { diamonds } = Currency;
const { commonVoucher, ascensionPill, goldChest, campaignChest, choiceChest, refiningStone, luckyCharm } =
  Item;

/**
 * The keys of the tables come from `honourableLabourTables`, which also gives `fairTables` its
 * names, so a renamed table changes in one place. The spread comes first: a later entry with the
 * same key would replace the fair's table. The seven login lists give 30, 30, 40, 40, 50, 50 and
 * 88 coins, 328 in all, which is worth recounting when prices at the fair change. An item may
 * occur in several wares on different terms, such as `refiningStone` with `daily(2)` in one row
 * and `fromVip(4)` in another.
 */
export const activities: Activities = {
  mayDay: {
    name: '劳动光荣',
    ...scheduleOf('laodongguangrong'),
    tables: {
      ...fairTables({
        names: honourableLabourTables,
        goods,
        button: buttonSettings('laodongguangrong', '活动_田'),
        stall: 542,
        wares: [
          ['增幸符', luckyCharm, 20, 480, inAll(1)],
          ['精炼石', refiningStone, 50, 160, reduced(75), inAll(4)],
          ['精炼石', refiningStone, 15, 60, daily(2)],
          ['元宝', diamonds, 100, 50, daily(3)],
          ['突破丹', ascensionPill, 60, 40, daily(3)],
          ['军需自选箱', choiceChest, 1, 80, inAll(5)],
          ['行军宝箱', campaignChest, 3, 30, daily(5)],
          ['铜钱箱', goldChest, 5, 15],
          ['精炼石', refiningStone, 100, 240, fromVip(4), inAll(2)],
          ['增幸符', luckyCharm, 12, 240, fromVip(7), inAll(2)],
        ],
      }),
      [honourableLabourTables.login]: loginTasks(
        [
          [goods.coin, 30],
          [refiningStone, 10],
        ],
        [
          [goods.coin, 30],
          [diamonds, 100],
          [goldChest, 5],
        ],
        [
          [goods.coin, 40],
          [luckyCharm, 1],
          [ascensionPill, 50],
        ],
        [
          [goods.coin, 40],
          [diamonds, 150],
          [campaignChest, 5],
        ],
        [
          [goods.coin, 50],
          [refiningStone, 30],
          [commonVoucher, 10],
        ],
        [
          [goods.coin, 50],
          [diamonds, 200],
          [choiceChest, 2],
        ],
        [
          [goods.coin, 88],
          [luckyCharm, 5],
          [refiningStone, 80],
          [diamonds, 288],
        ],
      ),
      [honourableLabourTables.gifts]: festivalPacks(
        BuyLimit.inAll,
        [6, 1, [goods.coin, 60], [refiningStone, 15]],
        [30, 2, [goods.coin, 150], [refiningStone, 45], [goldChest, 20]],
        [68, 2, [goods.coin, 360], [refiningStone, 100], [luckyCharm, 4]],
        [128, 1, [goods.coin, 720], [refiningStone, 200], [luckyCharm, 9]],
        [328, 1, [goods.coin, 1980], [refiningStone, 550], [luckyCharm, 25]],
      ),
      [honourableLabourTables.dailyGifts]: festivalPacks(
        BuyLimit.daily,
        [6, 1, [goods.coin, 40], [goods.flour, 10], [goods.filling, 5]],
        [0, 1, [goods.coin, 8], [goods.flour, 2], [goods.filling, 1]],
        [30, 2, [goods.coin, 120], [goods.treat, 20], [refiningStone, 30]],
        [68, 1, [goods.coin, 280], [goods.treat, 45], [refiningStone, 70]],
        [128, 1, [goods.coin, 540], [goods.treat, 90], [refiningStone, 140]],
      ),
      [honourableLabourTables.recharge]: festivalTiers(
        [6, [goods.coin, 20], [refiningStone, 8]],
        [30, [goods.coin, 60], [refiningStone, 25]],
        [98, [goods.coin, 150], [luckyCharm, 3], [commonVoucher, 10]],
        [298, [goods.coin, 300], [refiningStone, 150], [choiceChest, 3]],
        [648, [goods.coin, 600], [luckyCharm, 15], [refiningStone, 240]],
        [1298, [goods.coin, 1200], [luckyCharm, 35], [refiningStone, 500], [choiceChest, 10]],
      ),
    },
  },
};
