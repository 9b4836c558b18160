/*
 * Turns one list of skins into their rows, star levels and shop offers, and adds the brocade that
 * raises stars. The id of a skin serves as skin, as item in the costs and as ware in the shop.
 * Prices and bonuses grow with star and quality, through the factor `quality - 3`. Heroes are
 * looked up by name in hero.ts, so a misspelt name throws while the module loads.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { numbers } from './shared/curves';
import { item } from './shared/goods';
import { fromLevel, inAll, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def, speed } = AttributeType;
/**
 * The level passed to fromLevel for the shop offers, and the item id of brocade.
 */
const [skinLevel, brocade] = [27, 200_410];
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;
/**
 * One row per star. The row of star 1 costs nothing beyond the skin itself, so there are four paid
 * steps. The 5 in `inAll(5)` equals one copy to unlock plus four for the stars, but doesn't follow
 * this constant.
 */
const highestStar = 5;

/** The skins with their heroes, qualities and prices. */
const skins: [refId: number, hero: string, name: string, quality: number, price: number, desc: string][] = [
  [2_700_001, '赵云', '银鳞', 5, 2800, '单骑救主之时。'],
  [2_700_002, '貂蝉', '红妆', 5, 2800, '辕门之外。'],
  [2_700_003, '赵云', '龙胆', 6, 6800, '一身是胆，七进七出。'],
  [2_700_004, '貂蝉', '月华', 6, 6800, '拜月之夜，云为之掩。'],
  [2_700_005, '吕布', '玄冥', 6, 6800, '虎牢关前，诸侯莫敢近。'],
  [2_700_006, '关羽', '赤心', 6, 6800, '千里单骑，此心如丹。'],
  [2_700_007, '诸葛亮', '观星', 6, 6800, '五丈原上，夜观天象。'],
  [2_700_008, '甄宓', '凌波', 5, 2800, '凌波微步，罗袜生尘。'],
  [2_700_009, '孙尚香', '青羽', 5, 2800, '弓腰之姬，箭出如羽。'],
  [2_700_010, '周瑜', '江左', 5, 2800, '曲有误，周郎顾。'],
];

/**
 * A level row holds the cost of reaching its own star. For quality 6 at star 3 that is 3 * 10 * 3
 * = 90 brocade, with 450 attack and HP in `effect`, and 900 defence and 18 speed in `onEffect`.
 * Shop numbers follow the order of the list: ten skins take 161 to 170 and brocade has 171, so
 * inserting a skin shifts the later ones, and an eleventh needs brocade to move.
 */
export default {
  skinRef: skins.map(([refId, hero, name, quality, , desc]) => ({
    refId,
    monsterRefId: heroes.find(({ name }) => name === hero)!.refId,
    name: `${hero}·${name}`,
    icon: `武将_头像_${name}${hero}`,
    desc,
    precious: quality - 1,
    aniUrl: `soldierAni_${name}${hero}`,
    bustUrl: `武将_半身像_${name}${hero}`,
    obtainMethodItem: [wayToShop],
  })),

  // The first copy unlocks a skin. Further copies, or brocade, raise its star.
  skinLevelRef: skins.flatMap(([refId, , , quality]) =>
    numbers(1, highestStar).map(level => ({
      refId,
      level,
      levelUpConsume: level > 1 ? [{ refId, number: 1 }] : [],
      levelUpOtherConsume: level > 1 ? [{ refId: brocade, number: (quality - 3) * 10 * level }] : [],
      effect: [
        { type: atk, addValue: 50 * (quality - 3) * level },
        { type: maxHp, addValue: 50 * (quality - 3) * level },
      ],
      onEffect: [
        { type: def, addValue: 100 * (quality - 3) * level },
        { type: speed, incValue: 2 * (quality - 3) * level },
      ],
    })),
  ),

  itemRef_2: [
    item(brocade, '蜀锦', 5, '可为武将皮肤升星。', { tips: '作用于:武将皮肤', obtainMethod: [wayToShop] }),
  ],

  shopRef: [
    ...skins.map(([refId, hero, name, , price], at) =>
      wareRow(itemShop, 161 + at, Currency.diamonds, [
        `${hero}·${name}`,
        refId,
        1,
        price,
        inAll(5),
        fromLevel(skinLevel),
      ]),
    ),
    wareRow(itemShop, 171, Currency.diamonds, ['蜀锦', brocade, 10, 300, weekly(10), fromLevel(skinLevel)]),
  ],
} satisfies Tables;
