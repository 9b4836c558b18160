/*
 * Builds the rows of sixteen shops, together with the descriptions of six currencies and a help
 * text. Each call of `shop` turns a label and short tuples into one label row and its item rows,
 * and the export then gathers these into two tables. Three lists are derived from the heroes,
 * tactics books and immortal weapons, so new entries there become items for sale without a change
 * here. All of this is computed once, when the module loads.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { books } from './hero-tactics';
import weapons from './hero-weapons';
import { warGoods } from './shared/capture-city-goods';
import { currency } from './shared/goods';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';
import { shards } from './shared/hero-shards';
import { daily, fromLevel, fromVip, inAll, itemShop, monthly, reduced, shop, weekly } from './shared/wares';

/**
 * Shops 1 to 5, 7 and 8 are paid with these currencies. Shops 6 and 16 take theirs from the guild
 * and war goods, and the remaining ones give a number. Diamonds also pay for restocking in shops
 * 2, 3 and 7 through `diamondsFor`, whatever currency the items there cost.
 */
const { gold, diamonds, heroSouls, honourMedals, arenaCoins, treasurePoints, rideCoins } = Currency;
/**
 * The same goods are sold in several shops with their own pack size, price and limit: 50 ascension
 * pills cost 60 diamonds in shop 1, while 20 cost 30 arena coins in shop 5. The name in each row
 * is typed by hand and not looked up from the id, so both must be changed together.
 */
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  choiceChest,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
  renameCard,
  guildRenameCard,
} = Item;

/** Prices of restocking by number of the purchase. Each one applies up to the next number. */
const diamondsFor = (steps: Readonly<Record<number, number>>) =>
  Object.fromEntries(Object.entries(steps).map(([time, number]) => [time, [{ refId: diamonds, number }]]));

/**
 * The place in a list decides an item's id: shop id times 1000, plus the place from 1. In shop 1
 * the rename card is twelfth and gets 1012. Inserting an item shifts the ids after it, and a list
 * must stay below 101 entries, where other features' items begin. Shops 2, 3 and 7 have a second
 * refresh type, so `shop` sets `amount` to 1 for all their items, over any limit given in a row.
 * Restocking shop 2 costs 20 diamonds for purchases 1 to 3, 50 for 4 to 7 and 100 for 8 to 20.
 * Book prices exist for qualities 4 to 6 only.
 */
const shops = [
  shop({ id: itemShop, key: 'item', name: '道具商城', currency: diamonds }, [
    ['招贤令', rareVoucher, 1, 280, reduced(80), daily(5)],
    ['求贤令', commonVoucher, 1, 30, daily(10)],
    ['突破丹', ascensionPill, 50, 60, daily(10)],
    ['铜钱箱', goldChest, 1, 30, daily(20)],
    ['经验匣', experienceChest, 1, 30, daily(20)],
    ['行军宝箱', campaignChest, 1, 60, reduced(75), daily(5)],
    ['军需自选箱', choiceChest, 1, 150, weekly(5)],
    ['四星武将碎片', shardsOf4Stars, 10, 200, weekly(6), fromLevel(12)],
    ['五星武将碎片', shardsOf5Stars, 10, 480, weekly(5), fromVip(3)],
    ['轮回石', rebirthStone, 1, 260, monthly(10), fromLevel(34)],
    ['玄铁之精', ironEssence, 1, 320, monthly(10), fromVip(6)],
    ['改名卡', renameCard, 1, 300],
    // From this level on, players need more than a single chest for a level-up.
    ['铜钱箱', goldChest, 10, 100, daily(10), fromLevel(50)],
    ['经验匣', experienceChest, 10, 100, daily(10), fromLevel(50)],
  ]),

  shop(
    {
      id: 2,
      key: 'monster',
      name: '武将商城',
      currency: heroSouls,
      refreshType: [1, 2],
      refreshParam: { hour: 0, recoverTime: 14_400, recoverMaxTimes: 2 },
      refreshTimesBuyConsume: diamondsFor({ 1: 20, 4: 50, 8: 100 }),
      refreshTimesBuyMax: 20,
    },
    heroes
      .filter(({ initialStar }) => initialStar >= 4)
      .map(({ name, initialStar }) => [...shards(name), 10, initialStar === 5 ? 300 : 120]),
  ),

  shop(
    {
      id: 3,
      key: 'tactics',
      name: '兵书商城',
      currency: gold,
      refreshType: [1, 2],
      refreshParam: { hour: 0, recoverTime: 7200, recoverMaxTimes: 5 },
      refreshTimesBuyConsume: diamondsFor({ 1: 10, 3: 20, 6: 50 }),
      refreshTimesBuyMax: 10,
    },
    books.map(({ refId, name, quality }) => [
      name,
      refId,
      1,
      [30_000, 80_000, 200_000][quality - 4],
      { canBuy: 0, buyAuto: 1 },
    ]),
  ),

  shop({ id: 4, key: 'duel', name: '勋章商城', currency: honourMedals }, [
    [...shards('关羽'), 10, 400, weekly(3)],
    [...shards('吕布'), 10, 400, weekly(3)],
    ['招贤令', rareVoucher, 1, 120, weekly(10)],
    ['突破丹', ascensionPill, 50, 40, daily(5)],
  ]),

  shop({ id: 5, key: 'platform', name: '竞技商城', currency: arenaCoins }, [
    [...shards('张辽'), 10, 500, weekly(3)],
    [...shards('典韦'), 10, 240, daily(2)],
    ['招贤令', rareVoucher, 1, 180, daily(2)],
    ['突破丹', ascensionPill, 20, 30, daily(10)],
    ['行军宝箱', campaignChest, 1, 50, daily(5)],
    ['破军剑', 600401, 1, 900, weekly(1), fromLevel(20)],
    ['破军甲', 600403, 1, 900, weekly(1), fromLevel(20)],
    ['龙鳞剑', 600501, 1, 2400, monthly(1), fromLevel(40)],
  ]),

  shop({ id: 6, key: 'guild', name: '联盟商城', currency: guildGoods.merit }, [
    [...shards('赵云'), 10, 600, weekly(3)],
    [...shards('黄月英'), 10, 240, daily(2)],
    ['求贤令', commonVoucher, 1, 40, daily(5)],
    ['突破丹', ascensionPill, 20, 30, daily(10)],
    ['经验匣', experienceChest, 1, 40, daily(10)],
    ['玄铁之精', ironEssence, 1, 500, weekly(3), fromLevel(30)],
    ['联盟改名卡', guildRenameCard, 1, 2000, monthly(1)],
  ]),

  shop(
    {
      id: 7,
      key: 'treasure',
      name: '夺宝商城',
      currency: treasurePoints,
      refreshType: [1, 2],
      refreshTimesBuyConsume: diamondsFor({ 1: 30, 3: 60, 6: 120 }),
      refreshTimesBuyMax: 10,
    },
    [
      ['青龙偃月刀碎片', 3000001, 1, 800],
      ['方天画戟碎片', 3000002, 1, 800],
      ['3级赤焰宝石', 1800003, 1, 360],
      ['3级碧波宝石', 1800103, 1, 360],
      ['2级赤焰宝石', 1800002, 1, 120],
      ['2级碧波宝石', 1800102, 1, 120],
      ['五星武将碎片', shardsOf5Stars, 5, 300],
      ['四星武将碎片', shardsOf4Stars, 5, 100],
      ['招贤令', rareVoucher, 1, 160],
      ['突破丹', ascensionPill, 50, 60],
      ['玄铁之精', ironEssence, 1, 240],
      ['行军宝箱', campaignChest, 2, 80],
    ],
  ),

  shop({ id: 8, key: 'expedition', name: '千里商城', currency: rideCoins }, [
    [...shards('关羽'), 5, 400, weekly(5)],
    [...shards('甘宁'), 10, 260, daily(2)],
    ['招贤令', rareVoucher, 1, 200, daily(1)],
    ['突破丹', ascensionPill, 30, 40, daily(10)],
    ['铜钱箱', goldChest, 1, 20, daily(10)],
    ['龙鳞镯', 600504, 1, 2400, monthly(1), fromLevel(45)],
  ]),

  shop({ id: 9, key: 'ladder', name: '天梯商城', currency: 1500001 }, [
    [...shards('吕布'), 10, 800, weekly(2)],
    [...shards('白起'), 10, 800, weekly(2)],
    ['招贤令', rareVoucher, 1, 160, daily(2)],
    ['轮回石', rebirthStone, 1, 300, weekly(3)],
    ['玄铁之精', ironEssence, 1, 240, weekly(5)],
    ['突破丹', ascensionPill, 30, 30, daily(10)],
  ]),

  shop({ id: 10, key: 'qiQinQiZong', name: '蛮夷商城', currency: 1500002 }, [
    ['周仓', 2000001, 1, 3000, inAll(1)],
    ['关平', 2000002, 1, 1500, inAll(1)],
    ['蒋钦', 2000005, 1, 600, monthly(1)],
    [...shards('周泰'), 10, 240, daily(2)],
    ['行军宝箱', campaignChest, 1, 60, daily(5)],
    ['突破丹', ascensionPill, 30, 40, daily(10)],
  ]),

  shop({ id: 11, key: 'threeVThree', name: '3v3商城', currency: 1500003 }, [
    [...shards('孙尚香'), 10, 700, weekly(2)],
    [...shards('大乔'), 10, 260, daily(2)],
    ['招贤令', rareVoucher, 1, 180, daily(2)],
    ['四星武将碎片', shardsOf4Stars, 10, 240, daily(2)],
    ['经验匣', experienceChest, 1, 30, daily(10)],
    ['突破丹', ascensionPill, 30, 40, daily(10)],
  ]),

  shop({ id: 12, key: 'peakDuelShop', name: '巅峰商城', currency: 1500010 }, [
    [...shards('项羽'), 10, 900, weekly(2)],
    [...shards('妇好'), 10, 900, weekly(2)],
    ['天命剑', 600601, 1, 8000, monthly(1)],
    ['天命甲', 600603, 1, 8000, monthly(1)],
    ['五星武将碎片', shardsOf5Stars, 5, 350, weekly(5)],
    ['玄铁之精', ironEssence, 1, 220, weekly(5)],
  ]),

  shop({ id: 13, key: 'ShenBing', name: '神兵商城', currency: 1500013 }, [
    ['玄铁之精', ironEssence, 1, 120, daily(3)],
    ['突破丹', ascensionPill, 50, 40, daily(10)],
    ...weapons.immortalsRef.map(({ refId, name, quality }) => {
      // The price is for five fragments, so a weapon above quality 5 costs 100 per fragment and
      // the others 60. With the weekly limit of four purchases, a player gets at most 20 fragments
      // of a weapon each week from this shop.
      const price = quality > 5 ? 500 : 300;
      // Fragments have the weapon's id plus 100,000, so a weapon needs matching goods at that id.
      // `as const` keeps the row a tuple, as `Ware` requires; otherwise it would be an array of
      // mixed values. Two fixed items come first, so the first weapon gets item id 13003, and the
      // order of the weapons decides the rest.
      return [`${name}碎片`, refId + 100_000, 5, price, weekly(4)] as const;
    }),
  ]),

  shop({ id: 14, key: 'hundianshangdiasn', name: '魂殿商城', currency: 1500014 }, [
    [...shards('蒙恬'), 10, 600, weekly(2)],
    [...shards('白起'), 10, 600, weekly(2)],
    [...shards('张良'), 10, 600, weekly(2)],
    [...shards('虞姬'), 10, 600, weekly(2)],
    ['轮回石', rebirthStone, 1, 240, weekly(3)],
    ['突破丹', ascensionPill, 50, 50, daily(10)],
  ]),

  shop({ id: 15, key: 'zhenyingjingjishangdian', name: '阵营商城', currency: 1500015 }, [
    [...shards('司马懿'), 10, 700, weekly(2)],
    [...shards('诸葛亮'), 10, 700, weekly(2)],
    [...shards('周瑜'), 10, 700, weekly(2)],
    [...shards('姜子牙'), 10, 900, weekly(2)],
    ['招贤令', rareVoucher, 1, 180, daily(2)],
    ['突破丹', ascensionPill, 50, 50, daily(10)],
  ]),

  shop({ id: 16, key: 'gongchengluedi', name: '军功商城', currency: warGoods.merit }, [
    ['征南虎符', 2400001, 1, 3600, inAll(1)],
    ['镇北虎符', 2400002, 1, 12_000, inAll(1)],
    ['绝影', 2500003, 1, 4800, inAll(1)],
    [...shards('张飞'), 10, 700, weekly(2)],
    ['行军宝箱', campaignChest, 1, 60, daily(5)],
    ['突破丹', ascensionPill, 50, 50, daily(10)],
  ]),
];

/**
 * Labels and items come from the same `shops` list, so no item can lack its shop. Every currency
 * row adds `obtainMethod` after the spread, which would replace a value from `currency`. The ids
 * there must equal the currencies given to the shops: 1500010 belongs to shop 12, and 1500013 to
 * 1500015 belong to shops 13 to 15. The help text repeats settings of shop 2 by hand:
 * `recoverTime` 14,400 is its four hours, `recoverMaxTimes` its two stored refreshes, and hour 0
 * its midnight. Change them together.
 */
export default {
  shopLabelRef: shops.map(({ label }) => label),
  shopRef: shops.flatMap(({ wares }) => wares),

  sundriesRef: [
    {
      ...currency(1500010, 'peakDuelPoints', '巅峰币', 5, '巅峰对决所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.PeakDuel],
    },
    {
      ...currency(warGoods.merit, 'merit', '军功', 4, '攻城掠地所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.gongchengluedi],
    },
    {
      ...currency(guildGoods.merit, 'guildPoints', '联盟贡献', 4, '为联盟出力所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.GUILD_DONATE],
    },
    {
      ...currency(1500013, 'weaponPoints', '神兵铁券', 4, '征战后期所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.ZHENGZHAN],
    },
    {
      ...currency(1500014, 'soulPoints', '英魂', 4, '天命魂殿所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.tianminghundian],
    },
    {
      ...currency(1500015, 'campPoints', '阵营徽记', 4, '阵营竞技所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.zhenyingjingji],
    },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.hunyushangdian,
      '武将商城',
      '用将魂可换取武将碎片，集齐即可招得该武将。',
      '每四小时恢复一次免费刷新，最多存两次；之后每次刷新需付元宝。',
      '每日零点，商城自动进货，刷新次数重新计算。',
    ),
  ],
} satisfies Tables;
