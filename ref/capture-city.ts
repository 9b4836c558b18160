/*
 * Assembles the tables of the city war: the map with its roads and first owners, walls, settings,
 * rewards by rank, items, wares and help texts. Places and roads come from the shared land module
 * and are joined by index, while the rows carry ids counted from 1. `tiers` turns short tuples
 * into reward rows for the ranking of camps and for the two rankings of players.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { RankReward } from '#app/ref/row-shapes';
import { warGoods } from './shared/capture-city-goods';
import { footOfTile, kindIcons, type PlaceKind, places, roads, siegeStage } from './shared/capture-city-land';
import { numbers } from './shared/curves';
import { eventButton } from './shared/event-button';
import { currency, goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, wareRow } from './shared/wares';

const { stones, tea, medicine, merit, points, passLevel } = warGoods;
const { gold, diamonds } = Currency;
const { ascensionPill, shardsOf5Stars } = Item;

/** Camps that hold the places at the start of a war. */
const initialCamps = [4, 4, 4, 2, 2, 4, 4, 1, 1, 2, 2, 3, 1, 1, 2, 2, 3, 1, 1, 2, 3, 3, 3, 1, 3, 3, 3, 1, 1];

/**
 * Takes an index from 0 and returns ids from 1, to match `refId: place + 1`. A road is listed as
 * one pair but works both ways: a pair [0, 3] gives id 4 for place 0 and id 1 for place 3. Roads
 * that don't touch the place yield an empty array, which `flatMap` drops.
 */
const roadsFrom = (place: number): number[] =>
  roads.flatMap(([from, to]) => (from === place ? to + 1 : to === place ? from + 1 : []));

/** Points that a camp gets for each kind of place. */
const pointsOfKind: Readonly<Record<PlaceKind, number>> = { 1: 0, 2: 10, 3: 15, 4: 25 };

/**
 * Wall values run from 100 at level 1 to 550 at this level, and the bonuses grow in proportion to
 * the level.
 */
const highestWall = 10;

/**
 * A 0 for `shards` means that pills are given in their place.
 */
type Tier = readonly [first: number, last: number, merit: number, diamonds: number, shards: number];

/**
 * Each row has four rewards, whatever the rank. Gold isn't in the tuple but follows from merit:
 * 2400 merit brings 480,000 gold. A change to the merit of a rank therefore changes its gold as
 * well.
 */
const tiers = (rows: readonly Tier[]): RankReward[] =>
  rows.map(([min, max, medals, jade, shards]) => ({
    min,
    max,
    reward: [
      goods(merit, medals),
      goods(diamonds, jade),
      shards ? goods(shardsOf5Stars, shards) : goods(ascensionPill, 40),
      goods(gold, 200 * medals),
    ],
  }));

/**
 * Used for kills and for damage alike, so an edit changes both rankings. The ranges join without
 * gaps and end at 100; lower ranks have no row.
 */
const fighters = tiers([
  [1, 1, 2400, 600, 30],
  [2, 2, 2000, 480, 25],
  [3, 3, 1700, 400, 20],
  [4, 10, 1200, 300, 15],
  [11, 20, 900, 200, 10],
  [21, 50, 600, 120, 0],
  [51, 100, 400, 60, 0],
]);

/**
 * `initialCamps` is read by the index of the place, so it needs one entry for each place in the
 * same order; a missing one would leave `camp` undefined. `as const` keeps the kinds as literals,
 * which `pointsOfKind` and `kindIcons` can be indexed with. Times are in seconds: 900 and 600 are
 * the fifteen minutes of a siege and the ten minutes of recovery in the help text, which has to
 * change with them.
 */
export default {
  stageRef_13: [
    { stageRefId: siegeStage, fightType: enumBattleType.watch, stageName: '攻城掠地', scene: 1018 },
  ],

  functionActOpenRef: [eventButton('gongchengluedi', '城', 490)],

  cityRef: places.map(([x, y, type, name], place) => ({
    refId: place + 1,
    type,
    name,
    pos: { x: x - footOfTile.x, y: y - footOfTile.y },
    camp: initialCamps[place],
    moveCity: roadsFrom(place),
  })),

  cityTypeRef: ([1, 2, 3, 4] as const).map(kind => ({
    refId: kind,
    icon: kindIcons[kind],
    point: pointsOfKind[kind],
  })),

  cityWallRef: numbers(1, highestWall).map(level => ({
    refId: level,
    value: 50 + 50 * level,
    effect: [
      { type: 2, addValue: 200 * level },
      { type: 3, addValue: 100 * level },
      { type: 5, addValue: 150 * level },
    ],
  })),

  cityConfigRef: [
    { key: 'wallConsume', value: [goods(stones, 1)] },
    { key: 'wallValue', value: 10 },
    { key: 'cityPointLevelConsume', value: [goods(diamonds, 200)] },
    { key: 'cleanPride', value: [goods(tea, 1)] },
    { key: 'rebirth', value: [goods(medicine, 1)] },
    { key: 'siegeTime', value: 900 },
    { key: 'musterTime', value: 180 },
    { key: 'woundTime', value: 600 },
    { key: 'mostPride', value: 10 },
    { key: 'winReward', value: [goods(merit, 20)] },
    { key: 'captureReward', value: [goods(merit, 100)] },
  ],

  cityCampPointRankRef: tiers([
    [1, 1, 1500, 400, 20],
    [2, 2, 1200, 300, 15],
    [3, 3, 1000, 200, 10],
    [4, 4, 800, 120, 0],
  ]),
  cityPlayerKillRankRef: fighters,
  cityPlayerDamageRankRef: fighters,

  itemRef_2: [
    item(stones, '城石', 3, '在攻城掠地中修筑城墙所用。', {
      tips: '作用于:修建城墙',
      obtainMethod: [eCARD_FUNCTION_TYPE.gongchengluedi, JumpId.captureCityShop],
    }),
    item(tea, '清心茶', 4, '军中饮之，傲气尽消。', {
      tips: '作用于:攻城阵容',
      obtainMethod: [eCARD_FUNCTION_TYPE.gongchengluedi, JumpId.captureCityShop],
    }),
    item(medicine, '金疮药', 4, '军中敷之，重伤立愈。', {
      tips: '作用于:攻城阵容',
      obtainMethod: [eCARD_FUNCTION_TYPE.gongchengluedi, JumpId.captureCityShop],
    }),
  ],

  sundriesRef: [
    {
      ...currency(points, 'cityPoint', '战功', 4, '提升攻城战令的等级。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.gongchengluedi],
    },
    currency(passLevel, 'cityPointLevel', '战令等级', 4),
  ],

  shopRef: [
    wareRow(16, 640, merit, ['城石', stones, 10, 60, daily(10)]),
    wareRow(16, 641, merit, ['清心茶', tea, 1, 40, daily(5)]),
    wareRow(16, 642, merit, ['金疮药', medicine, 1, 40, daily(5)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.gongchengluedi,
      '攻城掠地',
      '每周一00:00开战，周日22:00收兵。四方阵营各据其城，逐鹿中原。',
      '部队沿道路行军，可穿过己方太平之城；抵达敌城，即行攻打。',
      '攻城最久十五分钟。守军尽败，城池易主；攻方尽败或时辰已到，则城池得守。',
      '守军受城墙护佑。每块城石可添筑城墙，等级越高，攻击、防御、生命加成越多。',
      '落败之军退回大营，重伤休养十分钟。',
      '占据的城池每十分钟为阵营带来积分，攻下城池另有所得。',
      '收兵之后，按阵营积分、击杀、伤害三榜发放奖励，由驿站送达。',
      '应战人数不足的阵营，会有他服豪杰前来助战。',
    ),
    helpText(
      NormalInfoType.gongchengluedibuzhen,
      '攻城布阵',
      '三支部队可同时出征，一名武将只能效力于其中一支。',
      '每胜一阵，傲气加一；每点傲气令全军攻击、防御降低百分之二，且不得更换武将。',
      '清心茶可平息傲气，金疮药可治愈伤势。',
      '重伤或正在交战的部队，不得更换武将。',
    ),
    helpText(
      NormalInfoType.gongchengluedizhanling,
      '攻城战令',
      '完成每日与每周任务可得战功，战功提升战令等级。',
      '每升一级，人人可领一份奖励；解锁战令后，每级多领一份。',
      '也可花费元宝直接购买等级。',
      '战令每周一00:00重置，未领取的奖励由驿站送达。',
    ),
  ],
} satisfies Tables;
