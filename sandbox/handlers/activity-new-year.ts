/*
 * Describes the new year festival as data: its name, its calendar entry and its tables. The result
 * of fairTables is spread first, so the login, gifts and dailyGifts tables written after it win if
 * a key is the same. newYearTables supplies the names for both parts. In activity.ts these keys
 * are listed for the player, who then gets the tables he asks for as JSON.
 */
import { newYearTables } from '#features/activity/festival/tables';
import { festivalGoods } from '../../ref/shared/festival-goods';
import { daily, fromVip, inAll, reduced } from '../../ref/shared/wares';
import { type Activities, buttonSettings } from '../activities';
import { inMonth } from '../events/calendar';
import { fairTables } from '../events/fair';
import { festivalPacks, loginTasks } from '../events/festival';

/**
 * The login tasks and packs take the festival's own ids from here, and fairTables gets the same
 * object, so both sides mean the same coin.
 */
const goods = festivalGoods.newYear;
/**
 * Names and ids pair up by place alone: fineVouchers is third and so 200002. An id put in the
 * middle shifts all that follow.
 */
const [diamonds, vouchers, fineVouchers, pills] = [100002, 200001, 200002, 200003];
/**
 * The ids follow the order of the names, not of the numbers, which is why 200008 for shards comes
 * after 200010.
 */
const [goldChest, campaignChest, supplies, shards] = [200004, 200006, 200010, 200008];

/**
 * A ware does not identify a row of the stall: fineVouchers stands there with 5 and 160, and again
 * with 10 and 240 for fromVip(4). The seven login lists name 30 + 30 + 40 + 40 + 50 + 50 + 88 =
 * 328 coins.
 */
export const activities: Activities = {
  newYear: {
    name: '新春贺喜',
    ...inMonth('XIN_CHUN_HE_XI'),
    tables: {
      ...fairTables({
        names: newYearTables,
        goods,
        button: buttonSettings('XIN_CHUN_HE_XI', '活动_烟花'),
        stall: 540,
        wares: [
          ['五星武将碎片', shards, 50, 480, inAll(1)],
          ['招贤令', fineVouchers, 5, 160, reduced(75), inAll(4)],
          ['求贤令', vouchers, 10, 60, daily(2)],
          ['元宝', diamonds, 100, 50, daily(3)],
          ['突破丹', pills, 60, 40, daily(3)],
          ['军需自选箱', supplies, 1, 80, inAll(5)],
          ['行军宝箱', campaignChest, 3, 30, daily(5)],
          ['铜钱箱', goldChest, 5, 15],
          ['招贤令', fineVouchers, 10, 240, fromVip(4), inAll(2)],
          ['五星武将碎片', shards, 30, 240, fromVip(7), inAll(2)],
        ],
      }),
      [newYearTables.login]: loginTasks(
        [
          [goods.coin, 30],
          [vouchers, 5],
        ],
        [
          [goods.coin, 30],
          [diamonds, 100],
          [goldChest, 5],
        ],
        [
          [goods.coin, 40],
          [fineVouchers, 1],
          [pills, 50],
        ],
        [
          [goods.coin, 40],
          [diamonds, 150],
          [campaignChest, 5],
        ],
        [
          [goods.coin, 50],
          [fineVouchers, 2],
          [vouchers, 10],
        ],
        [
          [goods.coin, 50],
          [diamonds, 200],
          [supplies, 2],
        ],
        [
          [goods.coin, 88],
          [shards, 20],
          [fineVouchers, 5],
          [diamonds, 288],
        ],
      ),
      [newYearTables.gifts]: festivalPacks(
        4,
        [6, 1, [goods.coin, 60], [vouchers, 8]],
        [30, 2, [goods.coin, 150], [fineVouchers, 3], [goldChest, 20]],
        [68, 2, [goods.coin, 360], [fineVouchers, 6], [shards, 15]],
        [128, 1, [goods.coin, 720], [fineVouchers, 12], [shards, 35]],
        [328, 1, [goods.coin, 1980], [fineVouchers, 35], [shards, 100]],
      ),
      [newYearTables.dailyGifts]: festivalPacks(
        1,
        [6, 1, [goods.coin, 40], [goods.flour, 10], [goods.filling, 5]],
        [0, 1, [goods.coin, 8], [goods.flour, 2], [goods.filling, 1]],
        [30, 2, [goods.coin, 120], [goods.treat, 20], [vouchers, 10]],
        [68, 1, [goods.coin, 280], [goods.treat, 45], [vouchers, 24]],
        [128, 1, [goods.coin, 540], [goods.treat, 90], [fineVouchers, 10]],
      ),
    },
  },
};
