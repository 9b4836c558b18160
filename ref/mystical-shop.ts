/*
 * Defines a shop that sells for diamonds or gold and can be refreshed, and the privilege that
 * raises the number of paid refreshes with the VIP level. The shop helper turns one description
 * and a list of wares into a label and ware rows, which the default export places in their tables.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { smithyGoods } from './shared/equip-goods';
import type { Privileges } from './shared/privilege';
import { shop } from './shared/wares';

const {
  rareVoucher,
  commonVoucher,
  ascensionPill,
  experienceChest,
  campaignChest,
  choiceChest,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
} = Item;

const { gold, diamonds } = Currency;
/**
 * Flags shared by the first fourteen wares. The smithy goods and the equipment at the end of the
 * list go without them.
 */
const putAside = { canBuy: 0, buyAuto: 1 };

export const privileges = {
  shopRefreshCountBuff: {
    type: 4,
    name: '神秘商店刷新',
    // VIP level 0 has 10 refreshes and level 5 has 20. The line below puts the result into the
    // text for players.
    atVip: level => 10 + 2 * level,
    line: times => `神秘商店每日可付费刷新${times}次`,
  },
} satisfies Privileges;

/** Some items cost gold, so that every player can buy something. */
const inGold = (number: number) => ({ price: [{ refId: gold, number }] });

/**
 * Wares with a price of 0 get their real price in gold from inGold, as the fourth column counts in
 * the shop's own currency, diamonds. The refresh costs are keyed by count and have entries for 1,
 * 5 and 10 only: 20, 40 and 80 diamonds.
 */
const bazaar = shop(
  {
    id: 17,
    key: 'bazaar',
    name: '神秘商店',
    currency: diamonds,
    refreshType: [1, 2],
    refreshParam: { hour: 0, recoverTime: 7200, recoverMaxTimes: 10 },
    refreshTimesBuyConsume: Object.fromEntries(
      [
        [1, 20],
        [5, 40],
        [10, 80],
      ].map(([time, number]) => [time, [{ refId: diamonds, number }]]),
    ),
  },
  [
    ['招贤令', rareVoucher, 1, 240, putAside],
    ['求贤令', commonVoucher, 1, 0, inGold(24_000), putAside],
    ['突破丹', ascensionPill, 30, 0, inGold(36_000), putAside],
    ['经验匣', experienceChest, 2, 0, inGold(30_000), putAside],
    ['行军宝箱', campaignChest, 1, 0, inGold(45_000), putAside],
    ['军需自选箱', choiceChest, 1, 140, putAside],
    ['四星武将碎片', shardsOf4Stars, 5, 90, putAside],
    ['五星武将碎片', shardsOf5Stars, 5, 240, putAside],
    ['典韦碎片', 900101, 5, 0, inGold(80_000), putAside],
    ['甘宁碎片', 900302, 5, 0, inGold(80_000), putAside],
    ['赵云碎片', 900202, 5, 150, putAside],
    ['貂蝉碎片', 900504, 5, 150, putAside],
    ['轮回石', rebirthStone, 1, 220, putAside],
    ['玄铁之精', ironEssence, 1, 260, putAside],
    ['淬火石', smithyGoods.tempering, 10, 200],
    ['重铸图谱', smithyGoods.recasting, 1, 240],
    ['玄铁剑', 600301, 1, 0, inGold(20_000)],
    ['玄铁甲', 600303, 1, 0, inGold(20_000)],
    ['破军镯', 600404, 1, 180],
    ['龙鳞印', 600502, 1, 520],
  ],
);

export default { shopLabelRef: [bazaar.label], shopRef: bazaar.wares } satisfies Tables;
