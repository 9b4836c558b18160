/*
 * Sells a fixed set of wares for diamonds, with a reduction that grows with the price of the
 * basket. The info request reports the wares and checkouts that are left. The settle request
 * checks the basket, takes the reduced price, records the purchase and hands out the goods. Both
 * reach the player's record through `saleOf`, which starts it afresh for another activity, so
 * reading `sales` directly could show an older sale.
 */
import { Currency, Item } from '#app/enum/goods';
import { type Reduction, reducedSum, type SaleItem } from '#features/activity/full-reduce/price';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { type Activities, buttonSettings, checkActivity } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';

const {
  rareVoucher,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
  choiceChest,
  shardsOf4Stars,
  ascensionPill,
  campaignChest,
  experienceChest,
  goldChest,
  commonVoucher,
  titleStone,
} = Item;

/** Maximum number of purchases during the sale. */
const maxPurchases = 3;

/**
 * A ware's `refId` is its position plus one, so the first row becomes ware 1: 5 `rareVoucher` for
 * 1200 diamonds. The players' records keep these ids in `bought`, so moving a row during a sale
 * would mark the wrong ware as sold out.
 */
const wares = (
  [
    ['招贤令', rareVoucher, 5, 1200],
    ['五星武将碎片', shardsOf5Stars, 10, 960],
    ['轮回石', rebirthStone, 2, 880],
    ['玄铁之精', ironEssence, 2, 680],
    ['军需自选箱', choiceChest, 3, 480],
    ['四星武将碎片', shardsOf4Stars, 10, 400],
    ['突破丹', ascensionPill, 200, 360],
    ['行军宝箱', campaignChest, 5, 280],
    ['经验匣', experienceChest, 10, 240],
    ['铜钱箱', goldChest, 10, 240],
    ['求贤令', commonVoucher, 10, 180],
    ['称号石', titleStone, 5, 150],
  ] as const
).map(
  ([name, refId, number, price], index): SaleItem => ({
    refId: index + 1,
    name,
    item: [{ refId, number }],
    price,
  }),
);

/**
 * The same list goes to clients in the config table and into `reducedSum` at checkout, which keeps
 * the announced steps and the charged price in agreement.
 */
const reductions: Reduction[] = [
  { from: 1000, less: 100 },
  { from: 3000, less: 500 },
  { from: 5000, less: 1200 },
];

export const activities: Activities = {
  treasureFullReduce: {
    name: '元宝满减',
    ...scheduleOf('yuanbaoManJian'),
    tables: {
      treasureFullReduceConfigRef: [
        ...buttonSettings('yuanbaoManJian', '活动_特惠'),
        { key: 'reductions', value: reductions },
      ],
      treasureFullReduceRef: wares,
    },
  },
};

/** The player's purchases in the latest sale. */
const sales = playerState('fullReduce', () => ({ activity: '', paid: 0, bought: [] as number[] }));

export default handlers({
  CmdActivityTreasureFullReduceInfoReqMsg(player, { activityId }) {
    const { paid, bought } = saleOf(player, activityId);
    const left = wares.filter(({ refId }) => !bought.includes(refId));
    return { selectableRefIds: left.map(({ refId }) => refId), surplusBuyNum: maxPurchases - paid };
  },

  CmdActivityTreasureFullReduceSettleReqMsg(player, { activityId, selectedRefIds }) {
    const sale = saleOf(player, activityId);
    // Repeated ids count once: [3, 3] becomes [3]. An unknown id shows as a shortfall in the next
    // check, since [3, 99] finds one ware for two ids.
    const refIds = [...new Set(selectedRefIds)];
    const chosen = wares.filter(({ refId }) => refIds.includes(refId));
    if (!chosen.length || chosen.length < refIds.length) refuse('商品已下架');
    if (sale.paid >= maxPurchases) refuse('结算次数已用完');
    if (refIds.some(refId => sale.bought.includes(refId))) refuse('已售完');
    const { total, less } = reducedSum(chosen, reductions);
    player.pay({ refId: Currency.diamonds, number: total - less });
    // A checkout counts once, however many wares it holds: buying three wares at first leaves 2 of
    // the 3 checkouts.
    sale.paid++;
    sale.bought.push(...refIds);
    return { refIds, reward: player.gain(chosen.flatMap(({ item }) => item)) };
  },
});

/**
 * Resets the stored object in place when the activity's id differs, so the count and the sold
 * wares don't carry over into the next sale.
 */
function saleOf(player: Player, activityId: string) {
  checkActivity(player, activityId, 'treasureFullReduce');
  const sale = sales(player);
  if (sale.activity !== activityId) Object.assign(sale, { activity: activityId, paid: 0, bought: [] });
  return sale;
}
