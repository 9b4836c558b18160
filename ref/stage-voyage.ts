import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice } from '#app/enum/shop';
import { VoyageQualityType } from '#app/generated/enums';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import type { Privileges } from './shared/privilege';

const { gold, diamonds, heroExperience, intelligence } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
} = Item;
/** Replaces the ships in port. */
const token = 201200;

export const privileges = {
  voyageTaskFreeCount: {
    type: 71,
    name: '奇遇免费刷新',
    atVip: level => 1 + Math.floor(level / 3),
    line: times => `奇遇寻宝每日可免费刷新${times}次`,
  },
} satisfies Privileges;

const { WHITE, GREEN, BLUE, PURPLE, ORANGE, RED } = VoyageQualityType;

interface Kind {
  hours: number;
  intelligence: number;
  /** Star that one of the heroes must have. */
  star: number;
  places: number;
  /** `camps` lists the camps that the heroes must include: 1 魏, 2 蜀, 3 吴, 4 神, 5 魔. */
  voyages: readonly [name: string, camps: string, reward: number, number: number][];
}

const kinds: Readonly<Record<VoyageQualityType, Kind>> = {
  [WHITE]: {
    hours: 0.5,
    intelligence: 2,
    star: 3,
    places: 2,
    voyages: [
      ['近海捕鱼', '3', gold, 30_000],
      ['江口采菱', '2', heroExperience, 10_000],
      ['渡口运粮', '1', gold, 35_000],
      ['沙洲拾贝', '3', ascensionPill, 20],
    ],
  },
  [GREEN]: {
    hours: 1,
    intelligence: 4,
    star: 4,
    places: 2,
    voyages: [
      ['洞庭贩茶', '3', gold, 70_000],
      ['沿江巡防', '1', heroExperience, 25_000],
      ['盐场押运', '2', ascensionPill, 50],
      ['会稽采铜', '3', commonVoucher, 1],
    ],
  },
  [BLUE]: {
    hours: 2,
    intelligence: 6,
    star: 4,
    places: 3,
    voyages: [
      ['北海猎鲸', '1,3', heroExperience, 60_000],
      ['荆襄送信', '1,2', ascensionPill, 120],
      ['夷洲探路', '2,3', commonVoucher, 3],
      ['泗水捞鼎', '1,3', token, 1],
    ],
  },
  [PURPLE]: {
    hours: 4,
    intelligence: 10,
    star: 5,
    places: 3,
    voyages: [
      ['南洋通商', '2,3', diamonds, 60],
      ['琉球访友', '1,3', shardsOf4Stars, 6],
      ['赤壁寻箭', '1,2', ascensionPill, 300],
      ['辽东换马', '1,2', rareVoucher, 1],
      ['合浦采珠', '3,4', token, 3],
    ],
  },
  [ORANGE]: {
    hours: 6,
    intelligence: 16,
    star: 5,
    places: 4,
    voyages: [
      ['东海寻珠', '1,2,3', diamonds, 150],
      ['瀛洲访仙', '2,3,4', shardsOf5Stars, 5],
      ['沉船探宝', '1,3,5', rareVoucher, 3],
      ['交趾求象', '1,2,3', ironEssence, 1],
    ],
  },
  [RED]: {
    hours: 8,
    intelligence: 20,
    star: 6,
    places: 5,
    voyages: [
      ['蓬莱求药', '1,2,4', rebirthStone, 1],
      ['龙宫借宝', '2,3,5', shardsOf5Stars, 15],
      ['归墟问道', '1,3,4', rareVoucher, 6],
    ],
  },
};

const one = (refId: number, number: number): Goods[] => [{ refId, number }];

/** Diamonds for speeding up, per remaining half-hour. */
const halfHour = 1800;
const perHalfHour = 10;
const longest = Math.max(...Object.values(kinds).map(({ hours }) => hours));

export default {
  voyageTaskRef: Object.entries(kinds).flatMap(([quality, { hours, star, places, voyages, ...kind }]) =>
    voyages.map(([taskName, monsterCamp, refId, number], index) => ({
      taskRefId: Number(quality) * 100 + index + 1,
      precious: Number(quality),
      taskName,
      time: hours * 3600,
      cost: one(intelligence, kind.intelligence),
      reward: one(refId, number),
      monsterCamp,
      monsterStar: star,
      monsterGrid: places,
    })),
  ),

  voyageTaskPayCompleteRef: numbers(1, longest * 2).map(count => ({
    remainTime: `${count > 1 ? (count - 1) * halfHour + 1 : 0},${count * halfHour}`,
    cost: one(diamonds, count * perHalfHour),
  })),

  mainStageConfigRef: [{ key: 'voyageTaskRefreshCost', value: one(token, 1) }],

  gamePriceRef: [
    {
      refId: eActivityCopyPrice.ON_HOOK_VOYAGE_TASK * 1000 + 1,
      type: eActivityCopyPrice.ON_HOOK_VOYAGE_TASK,
      time: 1,
      cost: one(diamonds, 20),
    },
  ],

  itemRef_2: [
    item(token, '启航令', 4, '可在奇遇寻宝中遣返停泊的船只，另召一批前来。', {
      goto: eCARD_FUNCTION_TYPE.XUNBAORENWU,
      obtainMethod: [eCARD_FUNCTION_TYPE.XUNBAORENWU, eCARD_FUNCTION_TYPE.DG],
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.qiyurenwu,
      '奇遇寻宝',
      '消耗情报，派遣满足阵营与星级条件的武将出航，归来时可得船上所载之物。',
      '出航中的武将仍可上阵作战，但不能再登上别的船。',
      '未出航的船只每日零点更换，也可随时刷新；已出航的船只不受影响。',
      '花费元宝，可让出航的武将立即归来。',
    ),
  ],
} satisfies Tables;
