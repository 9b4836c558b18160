/*
 * Defines the two shops that trade in war coins, one with weekly limits and one with limits for
 * good. `shop` yields a label and a list of wares for each; the export splits these into two
 * tables, so a new ware only has to be added to its shop. A third table sets the points for the
 * shop levels that some wares ask for.
 */
import { Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { ShopNeedType } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';
import { shards } from './shared/hero-shards';
import { fromFloor, inAll, reduced, shop, weekly } from './shared/wares';

const currency = guildGoods.warCoin;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
  titleStone,
} = Item;

/**
 * Wares below ask for levels up to 7. One that asked for more than this number would have no
 * matching row in the level table.
 */
const highestLevel = 8;

/**
 * Condition to append to a ware, after its limit. The level is passed as a string, so 3 becomes
 * '3'.
 */
const fromWarLevel = (level: number) => ({
  purchaseAuthority: ShopNeedType.GUILD_WAR_LV,
  parameter: `${level}`,
});

/**
 * `shards` is spread into the front of a row, where other rows have a name and an item id. The
 * second shop has no `refreshParam`, which fits its wares: they are limited by `inAll` instead of
 * `weekly`.
 */
const shops = [
  shop(
    {
      id: 31,
      key: 'Guildwar_1',
      name: '每周限购',
      currency,
      refreshParam: { week: 1, hour: 0 },
    },
    [
      ['招贤令', rareVoucher, 1, 150, reduced(80), weekly(5)],
      ['求贤令', commonVoucher, 5, 60, weekly(5)],
      ['突破丹', ascensionPill, 50, 50, weekly(10)],
      ['五星武将碎片', shardsOf5Stars, 10, 300, weekly(3)],
      ['铜钱箱', goldChest, 3, 40, weekly(10)],
      ['经验匣', experienceChest, 3, 40, weekly(10)],
      ['称号石', titleStone, 5, 80, weekly(5), fromWarLevel(2)],
      ['轮回石', rebirthStone, 1, 260, weekly(2), fromWarLevel(3)],
      ['玄铁之精', ironEssence, 1, 320, reduced(75), weekly(2), fromWarLevel(5)],
    ],
  ),
  shop({ id: 32, key: 'Guildwar_2', name: '永久限购', currency }, [
    [...shards('孙尚香'), 30, 900, inAll(2)],
    [...shards('张飞'), 30, 900, inAll(2)],
    ['招贤令', rareVoucher, 10, 1000, inAll(3)],
    [...shards('关羽'), 30, 1200, inAll(2), fromWarLevel(3)],
    [...shards('吕布'), 30, 1500, inAll(2), fromWarLevel(5)],
    ['玄铁之精', ironEssence, 5, 1200, inAll(2), fromWarLevel(7)],
    [...shards('虞姬'), 30, 1200, inAll(2), fromFloor(60)],
  ]),
];

/**
 * Level 1 needs 0 points, level 2 needs 60 and level 5 needs 60 * 4 ** 1.5 = 480, before rounding.
 */
export default {
  shopLabelRef: shops.map(({ label }) => label),
  shopRef: shops.flatMap(({ wares }) => wares),

  // `exp` is the number of points from the previous level to this one.
  guildwarShopLevelRef: numbers(1, highestLevel).map(level => ({
    level,
    exp: rounded(60 * (level - 1) ** 1.5),
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengzhengbashangdian,
      '争霸商店',
      '商店以争霸币交易，争霸币得自攻破据点、战果宝箱与战绩奖励。',
      '主公在争霸中获得的战绩提升商店等级，等级越高，可购商品越多。',
      '每周限购的商品每周一零点重新计数。',
    ),
  ],
} satisfies Tables;
