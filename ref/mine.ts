/*
 * Builds the tables of the gem mine: fifteen levels with yield and guards, settings, ranking
 * rewards, a shop, prices for energy and help texts. Most level values are formulas of the level
 * number, and every fifth level is huge. The mine's coin ties the parts together: mines yield it,
 * rankings award it and the shop takes it as its currency. The help texts repeat many of the
 * settings in words, so the two have to be changed together.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { PrivilegeType } from '#app/enum/recharge';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { eventButton } from './shared/event-button';
import { currency, goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { gemGoods } from './shared/hero-gem-goods';
import type { Privileges } from './shared/privilege';
import { troop } from './shared/troops';
import { daily, reduced, shop, weekly } from './shared/wares';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill } = Item;
const { essence } = gemGoods;
/**
 * Id of the mine's coin. Yields, rankings, the shop and the coin's own row below all use it, so
 * they can't drift apart.
 */
const coins = 1_502_350;

/**
 * Exported by name, apart from the tables, and checked against its own type.
 */
export const privileges = {
  mineEnergyLimit: { type: 8901, name: '矿场精力上限', byCard: { [PrivilegeType.Ore]: 5 } },
} satisfies Privileges;

/** Levels of the mine, with the number of mines per zone. */
const levels: [name: string, mines: number][] = [
  ['青石矿脉', 12],
  ['赤铜矿脉', 12],
  ['玄铁矿脉', 10],
  ['银砂矿脉', 10],
  ['琥珀矿脉', 8],
  ['玛瑙矿脉', 8],
  ['珊瑚矿脉', 8],
  ['碧玺矿脉', 6],
  ['翡翠矿脉', 6],
  ['紫晶矿脉', 6],
  ['火云矿脉', 5],
  ['寒玉矿脉', 5],
  ['星辰矿脉', 4],
  ['金刚矿脉', 4],
  ['真龙矿脉', 3],
];
/**
 * Has two uses: it marks levels 5, 10 and 15 as huge, and it sets how often fragments and boxes
 * increase in yieldOf.
 */
const hugeEvery = 5;
/**
 * Assigned in turn by level. As there are five armies and every fifth level is huge, the huge
 * mines all get the last one; a list of another length would change that.
 */
const armies = ['黄巾', '山越', '乌桓', '西凉', '南蛮'];

/** Growth of the guards. The first ones match players who have just unlocked the mine. */
const growthAt = (level: number): number => Math.round(124 + 7.4 * level);

/**
 * Level 5 is huge and yields (60 + 100) * 1.5 = 240 coins, 42 essence, 2 fragments and 1 box.
 * Level 6 yields only 180 coins, and level 9 is the first to reach 240 again.
 */
const yieldOf = (level: number, isHuge: boolean): Goods[] => {
  const times = isHuge ? 1.5 : 1;
  // Coins and essence aren't rounded. They stay whole because their base amounts are even, so keep
  // them even when changing the formulas. Boxes are left out below level 5, where their number
  // would be 0.
  return [
    goods(coins, (60 + 20 * level) * times),
    goods(gold, rounded(40_000 * (1 + level / 2) * times)),
    goods(essence, (8 + 4 * level) * times),
    goods(gemGoods.fragments, 1 + Math.floor(level / hugeEvery)),
    ...(level >= hugeEvery ? [goods(gemGoods.box, Math.floor(level / hugeEvery))] : []),
  ];
};

/** Ranks with the same reward, and its factor. */
const places = [
  [1, 1, 1],
  [2, 3, 0.8],
  [4, 10, 0.5],
  [11, 20, 0.3],
  [21, 50, 0.2],
] as const;

/**
 * Scales the first place's reward for the other ranks. Rounding up keeps small amounts from
 * vanishing: 5 vouchers at 0.3 become 2, and at 0.2 still 1.
 */
const placeRows = (first: readonly Goods[]) =>
  places.map(([min, max, share]) => ({
    min,
    max,
    reward: first.map(({ refId, number }) => goods(refId, Math.ceil(number * share))),
  }));

/**
 * Kind is the offset of the gem's first level, and higher levels follow directly: gem(3, 101) is
 * 1_800_103.
 */
const gem = (level: number, kind: number): number => 1_800_000 + kind + level - 1;

/**
 * A gem of level 3 costs 960, as much as sixteen of level 1. Change the two prices together to
 * keep that ratio.
 */
const gemShop = shop({ id: 670, key: 'mine', name: '宝石坊', currency: coins }, [
  ['1级赤焰宝石', gem(1, 1), 1, 60],
  ['1级流火宝石', gem(1, 11), 1, 60],
  ['1级碧波宝石', gem(1, 101), 1, 60],
  ['1级寒冰宝石', gem(1, 111), 1, 60],
  ['1级青木宝石', gem(1, 201), 1, 60],
  ['1级长春宝石', gem(1, 211), 1, 60],
  ['宝石匣', gemGoods.box, 1, 50, daily(3), reduced(80)],
  ['宝石精华', essence, 50, 80, weekly(10), reduced(75)],
  ['突破丹', ascensionPill, 20, 40, weekly(10)],
  ['3级赤焰宝石', gem(3, 1), 1, 960, weekly(1), reduced(90)],
  ['3级碧波宝石', gem(3, 101), 1, 960, weekly(1), reduced(90)],
  ['3级青木宝石', gem(3, 201), 1, 960, weekly(1), reduced(90)],
]);

/**
 * The times match the help texts: 7200 seconds are the two hours per point of energy, and 28_800
 * are the eight hours until a mine is full, in 48 steps of 600. Energy gets dearer with each
 * purchase, from 30 diamonds for the first to 150 for the fifth.
 */
export default {
  functionActOpenRef: [eventButton('baoshikuangchang', '矿场', 520)],

  mineLevelRef: levels.map(([name, mines], at) => {
    const level = at + 1;
    const isHuge = level % hugeEvery === 0;
    // Three levels share a picture: 1 to 3 use mine-1, and 13 to 15 use mine-5. The row sets the
    // same one in all five picture columns.
    const picture = `field-map/mine-${Math.ceil(level / 3)}`;
    // The growth of the guards runs from 131 at level 1 to 235 at level 15. They take the index
    // from zero as their turn, not the level.
    return {
      refId: level,
      level,
      name,
      cost: 1,
      huge: isHuge ? 1 : 0,
      mineNLv: picture,
      mineNGlv: picture,
      mineSlv: picture,
      mineSGlv: picture,
      mineShowlv: picture,
      tipsReward: yieldOf(level, isHuge),
      mines,
      guards: troop({ army: armies[at % armies.length], growth: growthAt(level), turn: at }),
    };
  }),

  mineConfigRef: [
    { key: 'zoneNumber', value: 3 },
    { key: 'energyInit', value: 5 },
    // The next three are in seconds.
    { key: 'energyRecover', value: 7200 },
    { key: 'collectTimeLimit', value: 28_800 },
    { key: 'collectStep', value: 600 },
    { key: 'wallValue', value: 10 },
    // Number of guild members at one level for a bonus, and the bonus in thousandths.
    { key: 'mainMineGuildNumberLimit', value: 2 },
    { key: 'guildBonus', value: 200 },
    // Bonuses of carnivals and of the week's special levels, in thousandths.
    { key: 'carnivalBonus', value: 500 },
    { key: 'specialBonus', value: 300 },
    // Reward per level of a captured mine.
    { key: 'captureReward', value: [goods(coins, 5)] },
    { key: 'dispatchReward', value: [goods(gold, 20_000)] },
  ],

  minePlayerRankRef: placeRows([goods(coins, 1000), goods(diamonds, 500), goods(gemGoods.box, 10)]),
  mineGuildRankRef: placeRows([goods(coins, 600), goods(diamonds, 300), goods(rareVoucher, 5)]),

  sundriesRef: [
    {
      ...currency(coins, 'mineCoin', '宝石币', 5, '宝石矿场所产，可在宝石坊换取宝石。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.baoshikuangchang],
    },
  ],
  shopLabelRef: [gemShop.label],
  shopRef: gemShop.wares,

  gamePriceRef: numbers(1, 5).map(time => ({
    refId: eActivityCopyPrice.MINE_ENERGY * 1000 + time,
    type: eActivityCopyPrice.MINE_ENERGY,
    time,
    cost: [goods(diamonds, 30 * time)],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.kuangchangshuoming,
      '宝石矿场',
      '各服君主同争一处矿场，矿区分十五级，级数越高，矿藏越丰。',
      '每人同时只可占据一处矿脉，可进攻的等级至多比历史最高占领等级高一级。',
      '每次抢占消耗1点精力，精力每两小时恢复1点，另可花费元宝购买。',
      '每周五零时至周日为矿场狂欢，产出提升五成。',
      '每周日二十一时赛季结算，未领取的收益由驿站送达，周一零时矿场重开。',
    ),
    helpText(
      NormalInfoType.kuangshanshuoming,
      '矿山加成',
      '特：本周的特产矿山，产出提升三成。',
      '巨：巨型矿山，矿藏比寻常矿山多五成。',
      '盟：同一矿山有两名盟友占矿，盟友产出提升两成。',
    ),
    helpText(
      NormalInfoType.kuangmaishuoming,
      '矿脉攻守',
      '占矿之后每十分钟有所收益，八小时采满，收取之后继续开采。',
      '击败守军即可占领矿脉，原主退入低一级的空矿；无处可退时，收益由驿站送回。',
      '攻方落败时，每击倒一名守将，城防值减1；城防值归零则矿脉失守，停止开采，原主可再次抢占。',
      '收取收益时，城防随之修复。',
      '未布置防守阵容时，由主力阵容守矿。',
    ),
    helpText(
      NormalInfoType.baoshikuangchangpaiming,
      '矿场排位',
      '按本赛季开采所得的宝石币排名，联盟排名合计全体盟友所得。',
      '每周日二十一时结算，奖励由驿站送达；联盟奖励人人有份。',
    ),
  ],
} satisfies Tables;
