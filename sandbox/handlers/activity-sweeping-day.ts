/*
 * Describes a festival by its tables, with no logic of its own. Helpers turn short rows into
 * tables: fairTables for the stall, loginTasks for logging in, festivalPacks for two sets of packs
 * and festivalTiers for the recharge steps. The names come from sweepingDayTables, and a client
 * has to ask for a table by the same name in activity.ts. Values in a row are told apart by place,
 * so their order matters.
 */
import { sweepingDayTables } from '#features/activity/festival/tables';
import { festivalGoods } from '../../ref/shared/festival-goods';
import { daily, fromVip, inAll, reduced } from '../../ref/shared/wares';
import { type Activities, buttonSettings } from '../activities';
import { inMonth } from '../events/calendar';
import { fairTables } from '../events/fair';
import { festivalPacks, festivalTiers, loginTasks } from '../events/festival';

/**
 * Only coin, flour, filling and treat belong to the festival itself. The numbered wares below are
 * in part the same ones that the new year festival hands out.
 */
const goods = festivalGoods.sweepingDay;
/**
 * Each name takes the id in the same place, so experienceChest, the fourth, is 200005. Both sides
 * have to change together.
 */
const [diamonds, vouchers, pills, experienceChest] = [100002, 200001, 200003, 200005];
/**
 * beastPills and beastBooks differ in the last digit only, and a swap would pass the type check
 * because both are plain numbers.
 */
const [campaignChest, supplies, beastPills, beastBooks] = [200006, 200010, 200251, 200252];

/**
 * The recharge rows climb from 6 to 1298 and their coins from 20 to 1200, which makes 2330 over
 * the six rows. beastBooks stands in three rows of the stall, with 60 and 480, 5 and 60, and 45
 * and 240, so a change has to pick out the whole row and not just the ware.
 */
export const activities: Activities = {
  sweepingDay: {
    name: '清明踏青',
    ...inMonth('qingmingtaqing'),
    tables: {
      ...fairTables({
        names: sweepingDayTables,
        goods,
        button: buttonSettings('qingmingtaqing', '活动_花'),
        stall: 541,
        wares: [
          ['御兽兵书', beastBooks, 60, 480, inAll(1)],
          ['灵兽丹', beastPills, 50, 160, reduced(75), inAll(4)],
          ['御兽兵书', beastBooks, 5, 60, daily(2)],
          ['元宝', diamonds, 100, 50, daily(3)],
          ['突破丹', pills, 60, 40, daily(3)],
          ['军需自选箱', supplies, 1, 80, inAll(5)],
          ['求贤令', vouchers, 5, 30, daily(5)],
          ['经验匣', experienceChest, 5, 15],
          ['灵兽丹', beastPills, 120, 240, fromVip(4), inAll(2)],
          ['御兽兵书', beastBooks, 45, 240, fromVip(7), inAll(2)],
        ],
      }),
      [sweepingDayTables.login]: loginTasks(
        [
          [goods.coin, 30],
          [beastPills, 10],
        ],
        [
          [goods.coin, 30],
          [diamonds, 100],
          [experienceChest, 5],
        ],
        [
          [goods.coin, 40],
          [beastBooks, 5],
          [pills, 50],
        ],
        [
          [goods.coin, 40],
          [diamonds, 150],
          [campaignChest, 5],
        ],
        [
          [goods.coin, 50],
          [beastPills, 40],
          [vouchers, 10],
        ],
        [
          [goods.coin, 50],
          [diamonds, 200],
          [supplies, 2],
        ],
        [
          [goods.coin, 88],
          [beastBooks, 30],
          [beastPills, 100],
          [diamonds, 288],
        ],
      ),
      [sweepingDayTables.gifts]: festivalPacks(
        4,
        [6, 1, [goods.coin, 60], [beastPills, 20]],
        [30, 2, [goods.coin, 150], [beastBooks, 12], [experienceChest, 20]],
        [68, 2, [goods.coin, 360], [beastBooks, 25], [beastPills, 100]],
        [128, 1, [goods.coin, 720], [beastBooks, 50], [beastPills, 220]],
        [328, 1, [goods.coin, 1980], [beastBooks, 150], [beastPills, 600]],
      ),
      [sweepingDayTables.dailyGifts]: festivalPacks(
        1,
        [6, 1, [goods.coin, 40], [goods.flour, 10], [goods.filling, 5]],
        [0, 1, [goods.coin, 8], [goods.flour, 2], [goods.filling, 1]],
        [30, 2, [goods.coin, 120], [goods.treat, 20], [beastPills, 30]],
        [68, 1, [goods.coin, 280], [goods.treat, 45], [beastPills, 70]],
        [128, 1, [goods.coin, 540], [goods.treat, 90], [beastBooks, 35]],
      ),
      [sweepingDayTables.recharge]: festivalTiers(
        [6, [goods.coin, 20], [beastPills, 10]],
        [30, [goods.coin, 60], [beastBooks, 5]],
        [98, [goods.coin, 150], [beastPills, 60], [vouchers, 10]],
        [298, [goods.coin, 300], [beastBooks, 30], [supplies, 3]],
        [648, [goods.coin, 600], [beastBooks, 60], [beastPills, 240]],
        [1298, [goods.coin, 1200], [beastBooks, 120], [beastPills, 500], [supplies, 10]],
      ),
    },
  },
};
