/*
 * Describes the Qingming festival with a schedule and five kinds of content: a fair with wares,
 * login rewards, packs for the whole event, daily packs and recharge tiers. The tables of the fair
 * are spread into `tables`, and the others are added after them under names from
 * `sweepingDayTables`, which `fairTables` also gets. The names have to stay distinct, or a later
 * table would replace an earlier one.
 */
import { Currency, Item } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { sweepingDayTables } from '#features/activity/fair/tables';
import { fairGoods } from '#ref/shared/fair-goods';
import { daily, fromVip, inAll, reduced } from '#ref/shared/wares';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { festivalPacks, festivalTiers, loginTasks } from '#sandbox/festival/tables';
import { fairTables } from '../fair/fair';

/**
 * The fair is built with this set, so the rewards and packs below must take their coins, flour,
 * filling and treats from it and not from another festival's set.
 */
const goods = fairGoods.sweepingDay;
const { diamonds } = Currency;
/**
 * `beastBook` and `beastPill` run through all parts of the event, from the wares to the highest
 * tier, so a change to what either is worth affects each of them.
 */
const { commonVoucher, ascensionPill, experienceChest, campaignChest, choiceChest, beastPill, beastBook } =
  Item;

/**
 * `beastBook` is offered three times among the wares, at 480 / 60 = 8, 60 / 5 = 12 and about 240 /
 * 45 = 5.3 apiece, with the cheapest behind `fromVip(7)`. The login rewards add up to 10 + 40 +
 * 100 = 150 `beastPill` and 5 + 30 = 35 `beastBook`. `festivalPacks` takes one kind of limit for
 * all its packs, so the lasting and the daily packs need a call each.
 */
export const activities: Activities = {
  sweepingDay: {
    name: '清明踏青',
    ...scheduleOf('qingmingtaqing'),
    tables: {
      ...fairTables({
        names: sweepingDayTables,
        goods,
        button: buttonSettings('qingmingtaqing', '活动_花'),
        stall: 541,
        wares: [
          ['御兽兵书', beastBook, 60, 480, inAll(1)],
          ['灵兽丹', beastPill, 50, 160, reduced(75), inAll(4)],
          ['御兽兵书', beastBook, 5, 60, daily(2)],
          ['元宝', diamonds, 100, 50, daily(3)],
          ['突破丹', ascensionPill, 60, 40, daily(3)],
          ['军需自选箱', choiceChest, 1, 80, inAll(5)],
          ['求贤令', commonVoucher, 5, 30, daily(5)],
          ['经验匣', experienceChest, 5, 15],
          ['灵兽丹', beastPill, 120, 240, fromVip(4), inAll(2)],
          ['御兽兵书', beastBook, 45, 240, fromVip(7), inAll(2)],
        ],
      }),
      [sweepingDayTables.login]: loginTasks(
        [
          [goods.coin, 30],
          [beastPill, 10],
        ],
        [
          [goods.coin, 30],
          [diamonds, 100],
          [experienceChest, 5],
        ],
        [
          [goods.coin, 40],
          [beastBook, 5],
          [ascensionPill, 50],
        ],
        [
          [goods.coin, 40],
          [diamonds, 150],
          [campaignChest, 5],
        ],
        [
          [goods.coin, 50],
          [beastPill, 40],
          [commonVoucher, 10],
        ],
        [
          [goods.coin, 50],
          [diamonds, 200],
          [choiceChest, 2],
        ],
        [
          [goods.coin, 88],
          [beastBook, 30],
          [beastPill, 100],
          [diamonds, 288],
        ],
      ),
      [sweepingDayTables.gifts]: festivalPacks(
        BuyLimit.inAll,
        [6, 1, [goods.coin, 60], [beastPill, 20]],
        [30, 2, [goods.coin, 150], [beastBook, 12], [experienceChest, 20]],
        [68, 2, [goods.coin, 360], [beastBook, 25], [beastPill, 100]],
        [128, 1, [goods.coin, 720], [beastBook, 50], [beastPill, 220]],
        [328, 1, [goods.coin, 1980], [beastBook, 150], [beastPill, 600]],
      ),
      [sweepingDayTables.dailyGifts]: festivalPacks(
        BuyLimit.daily,
        [6, 1, [goods.coin, 40], [goods.flour, 10], [goods.filling, 5]],
        [0, 1, [goods.coin, 8], [goods.flour, 2], [goods.filling, 1]],
        [30, 2, [goods.coin, 120], [goods.treat, 20], [beastPill, 30]],
        [68, 1, [goods.coin, 280], [goods.treat, 45], [beastPill, 70]],
        [128, 1, [goods.coin, 540], [goods.treat, 90], [beastBook, 35]],
      ),
      [sweepingDayTables.recharge]: festivalTiers(
        [6, [goods.coin, 20], [beastPill, 10]],
        [30, [goods.coin, 60], [beastBook, 5]],
        [98, [goods.coin, 150], [beastPill, 60], [commonVoucher, 10]],
        [298, [goods.coin, 300], [beastBook, 30], [choiceChest, 3]],
        [648, [goods.coin, 600], [beastBook, 60], [beastPill, 240]],
        [1298, [goods.coin, 1200], [beastBook, 120], [beastPill, 500], [choiceChest, 10]],
      ),
    },
  },
};
