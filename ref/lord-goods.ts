/*
 * Describes and sells the three materials of the lord's mansion, and explains forging in two help
 * texts. The ids come from ./shared/lord-goods, which also feeds the tasks, packs and equipment,
 * so costs and rewards there mean the same goods as here.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { charcoal, drawings, mansionLevel, ore } from './shared/lord-goods';
import { daily, fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { diamonds } = Currency;
const shop = eCARD_FUNCTION_TYPE.mainShop;
const mansion = eCARD_FUNCTION_TYPE.LordMain;
/**
 * One condition for the three wares, tied to mansionLevel, so the shop follows when that level
 * changes.
 */
const fromMansion = fromLevel(mansionLevel);

/**
 * The mansion is both the place where the goods are used and their first source, ahead of the
 * shop.
 */
const use = { goto: mansion, obtainMethod: [mansion, shop] };

/**
 * A purchase of ore brings 200 pieces for 60 diamonds, enough for 20 forgings at the 10 ore of
 * makeConsume in lord-gear.ts.
 */
export default {
  itemRef_2: [
    item(ore, '玄铁', 4, '城主府打造君主装备所用，分解装备亦可收回几分。', {
      tips: '作用于:君主装备',
      ...use,
    }),
    item(drawings, '冶炼图', 5, '记载冶炼之法，可提升城主府的打造等级。', {
      tips: '作用于:打造等级',
      ...use,
    }),
    item(charcoal, '薪炭', 4, '添薪旺火，打造升级可快十分钟。', {
      tips: '作用于:打造升级',
      ...use,
    }),
  ],

  shopRef: [
    wareRow(itemShop, 181, diamonds, ['玄铁', ore, 200, 60, daily(5), fromMansion]),
    wareRow(itemShop, 182, diamonds, ['冶炼图', drawings, 5, 80, weekly(10), fromMansion]),
    wareRow(itemShop, 183, diamonds, ['薪炭', charcoal, 6, 50, daily(5), fromMansion]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.junzhuzhuangbei,
      '城主府',
      '以玄铁打造君主装备。君主所穿装备，使麾下所有武将变强。',
      '打造等级越高，越易得到高品质的装备，自动打造时一次可打造的件数也越多。',
      '官职越高，打造出的装备阶数越高。完成晋升考绩，再通过考核，即可晋升。',
    ),
    helpText(
      NormalInfoType.chengzhufuzidongdazao,
      '自动打造',
      '选定条件后，铁匠会一直打造下去，直到得到合乎条件的装备，或玄铁用尽。',
      '不合条件的装备当即分解；同一部位有多件合乎条件时，只留下评分最高的一件。',
      '“满足其一”：有任一所选属性即可。“全部满足”：须有攻击或防御一栏所选的全部属性。',
      '离开城主府后，打造不会停下。',
    ),
  ],
} satisfies Tables;
