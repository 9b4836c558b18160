/*
 * Offers the tallies of catilla.ts to players through shop wares, a chest and a help text. Ids and
 * qualities are imported from there, so the contents of the chest follow a change of `qualities`
 * or `tallyId`. The chest's own id is set here and links its ware to its item row.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { bronze, jade, qualities, tallyId } from './catilla';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { randomChest } from './shared/random-chest';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { diamonds } = Currency;
const tallyLevel = 57;
const box = 200_362;

/**
 * Taken by position: a new entry at the front of `qualities` would change what the chest holds.
 */
const [common, rare] = qualities;
const talliesOf = ({ quality, names }: (typeof qualities)[number]) =>
  names.map((_name, kind) => goods(tallyId(quality, kind), 1));

const ways = { obtainMethod: [eCARD_FUNCTION_TYPE.mainShop] };

/**
 * The first pool passes `common` three times, so it lists nine goods, each blue tally three times,
 * while the second lists the three purple ones once.
 */
export default {
  shopRef: [
    wareRow(itemShop, 311, diamonds, ['虎符匣', box, 1, 200, weekly(20), fromLevel(tallyLevel)]),
    wareRow(itemShop, 312, diamonds, ['青铜符胚', bronze, 50, 100, weekly(20), fromLevel(tallyLevel)]),
    wareRow(itemShop, 313, diamonds, ['符玉', jade, 10, 100, weekly(20), fromLevel(tallyLevel)]),
  ],

  itemRef_2: [
    item(bronze, '青铜符胚', 4, '强化与合成虎符所用，分解虎符可得。', {
      tips: '作用于:虎符强化',
      ...ways,
    }),
    item(jade, '符玉', 5, '洗炼虎符所用。', { tips: '作用于:虎符洗炼', ...ways }),
    randomChest(
      box,
      '虎符匣',
      5,
      '打开可得一枚虎符',
      { [common.colour]: [common, common, common].flatMap(talliesOf), [rare.colour]: talliesOf(rare) },
      ways,
    ),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.hufuronghe,
      '虎符说明',
      '每名武将可佩戴一枚虎符。强化可提升虎符的基础属性。',
      '强化至一定等级可开启随机属性，洗炼可改变这些属性。',
      '三枚相同的虎符可合成更高品质的虎符，材料的强化所耗会返还。',
    ),
  ],
} satisfies Tables;
