/*
 * Sets up the trade in ornaments: a shop of its own that takes the ornament currency, three wares
 * for diamonds in the item shop, and the matching items and help texts. Ornaments for sale and in
 * the casket are generated from the suits and pieces that also produce the ornament rows. Both
 * sides compute ids from positions in these lists, so they must be walked here unfiltered and in
 * their given order.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { ornamentId, pieces, suits } from './hero-ornaments';
import { currency, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { ornamentGoods } from './shared/hero-ornament-goods';
import { randomChest } from './shared/random-chest';
import { daily, fromLevel, inAll, itemShop, monthly, reduced, shop, wareRow, weekly } from './shared/wares';

const { diamonds } = Currency;
/**
 * Shared by the three wares for diamonds, so that they have the same level condition.
 */
const ornamentLevel = 33;
const { coin, whetstone, jade, charm, casket } = ornamentGoods;

/** The functions that give these goods: the war of Yiling, and shops. */
const forStones = { obtainMethod: [eCARD_FUNCTION_TYPE.yilingzhizhan, eCARD_FUNCTION_TYPE.lingshi] };
const forDiamonds = { obtainMethod: [eCARD_FUNCTION_TYPE.yilingzhizhan, eCARD_FUNCTION_TYPE.mainShop] };

/** The shop's tabs are determined by the part of the icon's name after the underscore. */
const onPage = (name: string) => ({ icon: `灵饰_${name}` });

/** All ornaments of a quality with one star. */
const piecesOf = (quality: number) =>
  suits.flatMap((_suit, index) =>
    pieces.map((_piece, place) => ({ refId: ornamentId(index, place + 1, 1, quality), number: 1 })),
  );

/** Ornaments for sale, by slot: those of the best quality with one and three stars. */
const ornaments = pieces.flatMap(({ name }, place) =>
  suits.flatMap((suit, index) =>
    [1, 3].map(star => {
      // The place counts from 0 but slots count from 1. Without a fourth argument, the id is that
      // of the best quality.
      const refId = ornamentId(index, place + 1, star);
      // The square makes three stars cost nine times as much as one: 1800 instead of 200 for suits
      // with a skill, and 1260 instead of 140 for the others.
      const price = (suit.skill ? 200 : 140) * star ** 2;
      const limit = star > 1 ? monthly(1) : weekly(2);
      // The order is the same as in the rows written by hand below: name, id, number, price, then
      // the conditions. Without "as const", this would be an array of mixed types instead of a
      // tuple.
      return [`${star}星${suit.name}${name}`, refId, 1, price, limit, onPage(name)] as const;
    }),
  ),
);

/**
 * The generated part adds 96 wares: four slots, twelve suits and two numbers of stars.
 */
const ornamentShop = shop({ id: 30, key: 'Decoration', name: '灵饰商城', currency: coin }, [
  ['强化灵石', whetstone, 20, 40, daily(10)],
  ['洗炼灵玉', jade, 10, 50, reduced(80), daily(10)],
  ...ornaments,
]);

/**
 * In the casket, quality 2 is listed twice on purpose of its share: 96 entries stand against 48 of
 * quality 3. Since flatMap also passes an index to piecesOf, a second parameter there would
 * receive it unnoticed.
 */
export default {
  shopLabelRef: [ornamentShop.label],
  shopRef: [
    ...ornamentShop.wares,
    wareRow(itemShop, 151, diamonds, ['灵饰宝匣', casket, 1, 180, weekly(20), fromLevel(ornamentLevel)]),
    wareRow(itemShop, 152, diamonds, ['锁灵符', charm, 5, 100, weekly(10), fromLevel(ornamentLevel)]),
    wareRow(itemShop, 153, diamonds, ['灵韵', coin, 600, 300, inAll(1), fromLevel(ornamentLevel)]),
  ],

  sundriesRef: [currency(coin, 'ornamentPoints', '灵韵', 4, '出售灵饰所得，可在灵饰商城换取灵饰。')],

  itemRef_2: [
    item(whetstone, '强化灵石', 4, '强化灵饰与升星所用。', { tips: '作用于:灵饰强化', ...forStones }),
    item(jade, '洗炼灵玉', 4, '洗炼、转换灵饰所用。', { tips: '作用于:灵饰洗炼', ...forStones }),
    item(charm, '锁灵符', 5, '洗炼时可保住一项属性。', {
      tips: '作用于:灵饰洗炼',
      ...forDiamonds,
    }),
    randomChest(
      casket,
      '灵饰宝匣',
      5,
      '打开可得一件一星灵饰',
      { 良品: [2, 2].flatMap(piecesOf), 珍品: piecesOf(3) },
      forDiamonds,
    ),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.lingshishuoming,
      '灵饰说明',
      '每名武将可佩戴玉佩、项链、戒指、腰带各一件。',
      '佩戴同一套装的两件或四件，可得套装之力，以其中最低的星级为准。',
      '洗炼可改变随机属性，洗炼次数越多，属性越高，直至上限。',
      '转换可将灵饰变为同品质、同星级的另一件。',
    ),
    helpText(
      NormalInfoType.lingshiqianghua,
      '灵饰强化',
      '消耗强化灵石或多余的灵饰，可提升灵饰的基础属性。',
      '强化至十级后可升星，升星后强化等级从头开始。',
    ),
  ],
} satisfies Tables;
