/*
 * Describes the May Day festival as data: a fair with its wares, login rewards, two sets of gift
 * packs and recharge tiers. Helpers turn the short lists into the tables of the activity, and
 * `mayDayTables` supplies the names under which these are stored. The festival coin ties the parts
 * together, as each login reward, pack and tier contains some.
 */
import { mayDayTables } from '#features/activity/festival/tables';
import { festivalGoods } from '../../ref/shared/festival-goods';
import { daily, fromVip, inAll, reduced } from '../../ref/shared/wares';
import { type Activities, buttonSettings } from '../activities';
import { inMonth } from '../events/calendar';
import { fairTables } from '../events/fair';
import { festivalPacks, festivalTiers, loginTasks } from '../events/festival';

/**
 * The festival's own goods. `flour`, `filling` and `treat` occur in the daily packs alone, the
 * coin in the other reward lists too.
 */
const goods = festivalGoods.mayDay;
/**
 * Ids of ordinary goods, which keep the lists below readable. The names are matched by position,
 * so a new id must go in at the same place as its name.
 */
const [diamonds, vouchers, pills, goldChest] = [100002, 200001, 200003, 200004];
const [campaignChest, supplies, refiningStones, luckyStones] = [200006, 200010, 200460, 200462];

/**
 * The tables of the fair are spread in first, so a later entry with the same name would replace
 * one of them. A ware may carry several conditions after its numbers, such as `fromVip(4)`
 * together with `inAll(2)`, and the chest of copper coins is the only one without any. The
 * refining stones are listed three times because each offer has its own amount and conditions.
 */
export const activities: Activities = {
  mayDay: {
    name: '劳动光荣',
    ...inMonth('laodongguangrong'),
    tables: {
      ...fairTables({
        names: mayDayTables,
        goods,
        button: buttonSettings('laodongguangrong', '活动_田'),
        stall: 542,
        wares: [
          ['增幸符', luckyStones, 20, 480, inAll(1)],
          ['精炼石', refiningStones, 50, 160, reduced(75), inAll(4)],
          ['精炼石', refiningStones, 15, 60, daily(2)],
          ['元宝', diamonds, 100, 50, daily(3)],
          ['突破丹', pills, 60, 40, daily(3)],
          ['军需自选箱', supplies, 1, 80, inAll(5)],
          ['行军宝箱', campaignChest, 3, 30, daily(5)],
          ['铜钱箱', goldChest, 5, 15],
          ['精炼石', refiningStones, 100, 240, fromVip(4), inAll(2)],
          ['增幸符', luckyStones, 12, 240, fromVip(7), inAll(2)],
        ],
      }),
      [mayDayTables.login]: loginTasks(
        [
          [goods.coin, 30],
          [refiningStones, 10],
        ],
        [
          [goods.coin, 30],
          [diamonds, 100],
          [goldChest, 5],
        ],
        [
          [goods.coin, 40],
          [luckyStones, 1],
          [pills, 50],
        ],
        [
          [goods.coin, 40],
          [diamonds, 150],
          [campaignChest, 5],
        ],
        [
          [goods.coin, 50],
          [refiningStones, 30],
          [vouchers, 10],
        ],
        [
          [goods.coin, 50],
          [diamonds, 200],
          [supplies, 2],
        ],
        [
          [goods.coin, 88],
          [luckyStones, 5],
          [refiningStones, 80],
          [diamonds, 288],
        ],
      ),
      [mayDayTables.gifts]: festivalPacks(
        4,
        [6, 1, [goods.coin, 60], [refiningStones, 15]],
        [30, 2, [goods.coin, 150], [refiningStones, 45], [goldChest, 20]],
        [68, 2, [goods.coin, 360], [refiningStones, 100], [luckyStones, 4]],
        [128, 1, [goods.coin, 720], [refiningStones, 200], [luckyStones, 9]],
        [328, 1, [goods.coin, 1980], [refiningStones, 550], [luckyStones, 25]],
      ),
      [mayDayTables.dailyGifts]: festivalPacks(
        1,
        [6, 1, [goods.coin, 40], [goods.flour, 10], [goods.filling, 5]],
        [0, 1, [goods.coin, 8], [goods.flour, 2], [goods.filling, 1]],
        [30, 2, [goods.coin, 120], [goods.treat, 20], [refiningStones, 30]],
        [68, 1, [goods.coin, 280], [goods.treat, 45], [refiningStones, 70]],
        [128, 1, [goods.coin, 540], [goods.treat, 90], [refiningStones, 140]],
      ),
      [mayDayTables.recharge]: festivalTiers(
        [6, [goods.coin, 20], [refiningStones, 8]],
        [30, [goods.coin, 60], [refiningStones, 25]],
        [98, [goods.coin, 150], [luckyStones, 3], [vouchers, 10]],
        [298, [goods.coin, 300], [refiningStones, 150], [supplies, 3]],
        [648, [goods.coin, 600], [luckyStones, 15], [refiningStones, 240]],
        [1298, [goods.coin, 1200], [luckyStones, 35], [refiningStones, 500], [supplies, 10]],
      ),
    },
  },
};
