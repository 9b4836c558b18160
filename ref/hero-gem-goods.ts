/*
 * Sells, describes and gives out the goods around gems: two wares for diamonds, three items, a
 * recipe for fragments and the help texts. The kinds of gems come from the list that also produces
 * the gem rows, so a new kind there reaches both the box and the recipe without a change here.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_TYPE } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { gems } from './hero-gems';
import { fromFragments } from './shared/fragments';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { gemGoods } from './shared/hero-gem-goods';
import { randomChest } from './shared/random-chest';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const gemLevel = 35;
const { essence, box, fragments } = gemGoods;
/**
 * Used in the item's text as well as in the recipe, so that the number shown to players matches
 * the number passed to the recipe.
 */
const fragmentsNeeded = 20;

const ways = {
  obtainMethod: [
    eCARD_FUNCTION_TYPE.baoshikuangchang,
    eCARD_FUNCTION_TYPE.mainShop,
    eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO,
  ],
};

/**
 * The box offers the refId of each kind, which is its first level. The recipe takes refId + 1, the
 * second level: 1_800_001 becomes 1_800_002. This relies on the levels of a kind having
 * consecutive ids.
 */
export default {
  shopRef: [
    wareRow(itemShop, 156, Currency.diamonds, [
      '宝石精华',
      essence,
      50,
      100,
      weekly(20),
      fromLevel(gemLevel),
    ]),
    wareRow(itemShop, 157, Currency.diamonds, ['宝石匣', box, 1, 60, weekly(20), fromLevel(gemLevel)]),
  ],

  itemRef_2: [
    item(essence, '宝石精华', 4, '宝石系统升级、重铸与转换所用。', { tips: '作用于:武将宝石', ...ways }),
    randomChest(
      box,
      '宝石匣',
      4,
      '打开可得一颗一级宝石',
      gems.map(({ refId }) => ({ refId, number: 1 })),
      ways,
    ),
    item(fragments, '宝石碎片', 4, `集齐${fragmentsNeeded}片，可得一颗二级宝石。`, {
      tips: '作用于:宝石合成',
      type: ITEM_TYPE.GEM_DEBRIS,
      obtainMethod: [eCARD_FUNCTION_TYPE.baoshikuangchang],
    }),
  ],

  composeRef: [fromFragments(fragments, fragmentsNeeded, ...gems.map(({ refId }) => refId + 1))],

  systemDescRef: [
    helpText(
      NormalInfoType.baoshixiangqian,
      '宝石镶嵌',
      '激活后可镶嵌宝石，等级越高，槽位越多，最多四个。',
      '镶嵌的宝石满足组合所需的种类与数量，即可激活组合。',
    ),
    helpText(
      NormalInfoType.baoshichongzhu,
      '槽位重铸',
      '重铸会随机改变双石组合与四石战法，以及所需的宝石。',
      '可锁定其中一项，重铸后选择保存，否则保留原有组合。',
    ),
    helpText(
      NormalInfoType.baoshizuhe,
      '宝石组合',
      '双石组合需两颗指定的宝石，四石战法在此之上再需两颗。',
      '重铸可得列表中的任意一种组合。',
    ),
    helpText(
      NormalInfoType.baoshihecheng,
      '宝石合成',
      '四颗同品质的宝石可合成一颗高一级的宝石。',
      '四颗相同，必得同种；种类不同，则随机得其中一种。',
    ),
    helpText(NormalInfoType.baoshijinglian, '宝石精炼', '消耗宝石精华，可将一颗宝石直接提升一级。'),
  ],
} satisfies Tables;
