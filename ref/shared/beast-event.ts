import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { StageEnemy, StageRow } from '#app/ref/rows/battle';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { company } from './company';
import { asks, type Deed, deeds } from './deeds';
import { item } from './goods';
import { daily, wareRow } from './wares';

// What the two events around a divine beast have in common: the same board, hunt and array with goods of the same worth.

const goods =
  (refId: number) =>
  (number: number): Goods => ({ refId, number });

const [jade, compass] = [202600, 202601];
/** Wakes the beast, and leads to its treasures. What is left of them serves at the next event. */
export const [spiritJades, compasses] = [jade, compass].map(goods);

const [copper, diamonds, vouchers, fineVouchers, pills] = [100001, 100002, 200001, 200002, 200003].map(goods);
const [goldChests, campaignChests, shards4, shards5, supplies] = [200004, 200006, 200007, 200008, 200010].map(
  goods,
);
const [beastPills, scrolls, temperings, rebirth, refining] = [200251, 200252, 200253, 200264, 200325].map(
  goods,
);

const [wayToUnicorn, wayToKirin, wayToShop] = [13_301, 10_401, 15_201];
export const beastItems: RefRow<'itemRef_2'>[] = [
  item(jade, '真灵玉', 5, '神兽真灵所化，可助神兽苏醒。用不完的，下次神兽现世仍可使用。', {
    icon: 'gem-pendant azurite',
    obtainMethod: [wayToUnicorn, wayToKirin],
  }),
  item(compass, '寻兽罗盘', 4, '循神兽气息而动，神兽探宝所用。用不完的，下次神兽现世仍可使用。', {
    icon: 'compass gold',
    obtainMethod: [wayToUnicorn, wayToKirin, wayToShop],
  }),
];

/** Whoever doesn't win enough of them buys some. */
export const compassWare = wareRow(1, 720, 100002, ['寻兽罗盘', compass, 1, 100, daily(20)]);

// ---- The board

/** Who stands in the way, in the order of the road: the five mountains, then the holy land. */
export type Guards = readonly (readonly [name: string, ...heroes: string[]])[];

/** The fields with the mountains, in the order of the guards. */
const mountainFields = [5, 10, 24, 28, 32];
const fields = 33;

/** What lies on the fields between them. */
const finds = [
  copper(100_000),
  compasses(1),
  beastPills(20),
  goldChests(2),
  diamonds(20),
  spiritJades(2),
  pills(20),
  supplies(1),
  vouchers(1),
];

/** @param firstStage - the id of the first mountain's stage; those of the others follow it */
export const boardFields = (firstStage: number) =>
  Array.from({ length: fields }, (_, index) => {
    const mountain = mountainFields.indexOf(index + 1);
    const isEmpty = !index || mountain >= 0;
    return {
      refId: index + 1,
      stageRefId: mountain < 0 ? 0 : firstStage + mountain,
      reward: isEmpty ? [] : [finds[index % finds.length]],
    };
  });

/** The stages of the board. Who comes back to a mountain fights for less. */
export const boardStages = (fightType: number, firstStage: number, guards: Guards): StageRow[] =>
  guards.map(([stageName, ...heroes], index) => ({
    stageRefId: firstStage + index,
    fightType,
    stageName,
    enemy: guardsOf(heroes, index),
    firstReward: [
      spiritJades(20 + 10 * index),
      compasses(3 + index),
      diamonds(60 + 40 * index),
      ...(index === mountainFields.length ? [shards5(30), rebirth(2)] : [supplies(2 + index)]),
    ],
    reward: [spiritJades(3), copper(60_000 + 20_000 * index)],
  }));

const guardsOf = (heroes: readonly string[], index: number): StageEnemy[] =>
  company(heroes, { level: 36 + 8 * index, star: 5 + Math.floor(index / 2) });

/** What each golden die costs that is bought. */
export const goldDice: readonly Goods[] = [50, 80, 120, 160, 200].map(diamonds);

// ---- The hunt

/** What can be wished for, and how often in an event. */
const wishes: readonly (readonly [goods: Goods, times: number])[] = [
  [shards5(30), 2],
  [rebirth(3), 2],
  [refining(3), 2],
  [fineVouchers(10), 2],
  [spiritJades(100), 3],
  [diamonds(1288), 1],
  [supplies(12), 3],
  [shards4(60), 3],
  [temperings(20), 3],
  [campaignChests(20), 3],
];

/** What lies in the cave, and how likely each is drawn beside the others. */
const treasures: readonly (readonly [goods: Goods, weight: number])[] = [
  [spiritJades(30), 5],
  [diamonds(188), 5],
  [fineVouchers(2), 5],
  [refining(1), 5],
  [spiritJades(15), 10],
  [diamonds(88), 10],
  [supplies(3), 10],
  [shards4(10), 10],
  [temperings(3), 10],
  [scrolls(10), 15],
  [spiritJades(8), 20],
  [spiritJades(8), 20],
  [campaignChests(2), 20],
  [vouchers(3), 20],
  [pills(60), 20],
  [beastPills(60), 20],
  [spiritJades(5), 30],
  [goldChests(5), 30],
  [copper(150_000), 30],
  [pills(30), 30],
];
const wishWeight = 8;

export const huntPrizes = [
  ...treasures.map(([reward, weight]) => ({ type: 1, reward: [reward], weight, availableTimes: 0 })),
  ...wishes.map(([reward, availableTimes]) => ({
    type: 2,
    reward: [reward],
    weight: wishWeight,
    availableTimes,
  })),
].map((prize, index) => ({ refId: index + 1, ...prize }));

/** What it costs each time to fill the cave anew. */
export const refills: readonly Goods[] = [0, 200, 300, 400].map(diamonds);

export const drawCost = compasses(1);

// ---- The spirit

export const wakingCost = spiritJades(10);
/** Comes with each step on the way. */
export const wakingGift = beastPills(30);

/** Boxes on the way to a number of steps. */
export const boxesAt = (...boxes: readonly (readonly [point: number, ...reward: Goods[]])[]) =>
  boxes.map(([point, ...reward], index) => ({ refId: index + 1, point, reward }));

/** One of the beasts wakes sooner: the last box is not for it. */
export const spiritBoxes = boxesAt(
  [5, vouchers(5), diamonds(100)],
  [15, fineVouchers(3), temperings(10)],
  [30, rebirth(1), supplies(6)],
  [50, shards5(50), refining(3), diamonds(500)],
  [80, fineVouchers(10), rebirth(3), supplies(12)],
);

// ---- The array

/** Nine deeds in a square, row by row. */
const stones: readonly (readonly [name: string, deed: Deed, target: number, ...reward: Goods[]])[] = [
  ['累计登录3天', deeds.comeEveryDay, 3, compasses(3), diamonds(50)],
  ['竞技场挑战10次', deeds.fightInArena, 10, compasses(2), goldChests(5)],
  ['副本战斗15次', deeds.fightInCopies, 15, compasses(2), pills(50)],
  ['招募武将30次', deeds.drawHeroes, 30, compasses(4), vouchers(3)],
  ['快速作战8次', deeds.fightQuickly, 8, compasses(2), copper(100_000)],
  ['挑战通天塔10次', deeds.climbTower, 10, compasses(2), pills(50)],
  ['夺宝10次', deeds.hunt, 10, compasses(3), goldChests(5)],
  ['锻造装备10次', deeds.forge, 10, compasses(2), copper(100_000)],
  ['升级神兽5次', deeds.trainBeast, 5, compasses(3), beastPills(60)],
];

/** @param firstId - the id of the first; those of the others follow it */
export const arrayDeeds = (firstId: number, type: number) =>
  stones.map(([name, deed, count, ...reward], index) => ({
    taskRefId: firstId + index,
    type,
    sort: index + 1,
    name,
    reward,
    count,
    ...asks(deed, count),
  }));

/** For whoever completes one of the three rows, then one of the three columns. */
export const lineBoxes = [
  [vouchers(5), compasses(3)],
  [supplies(3), compasses(3)],
  [fineVouchers(2), compasses(3)],
  [temperings(5), compasses(3)],
  [campaignChests(5), compasses(3)],
  [refining(1), compasses(3)],
].map((reward, index) => ({ refId: index + 1, reward }));

export const arrayBoxes = boxesAt(
  [1, spiritJades(10)],
  [3, spiritJades(20), diamonds(100)],
  [5, spiritJades(30), fineVouchers(2)],
  [7, spiritJades(50), supplies(5)],
  [9, spiritJades(100), shards5(30), rebirth(2), diamonds(300)],
);

// ---- The packs

const packs: readonly (readonly [name: string, yuan: number, count: number, ...reward: Goods[]])[] = [
  ['寻踪礼包', 6, 2, compasses(5), spiritJades(10)],
  ['觅宝礼包', 30, 3, compasses(18), spiritJades(40), goldChests(10)],
  ['聚灵礼包', 68, 3, compasses(42), spiritJades(100), fineVouchers(3)],
  ['唤灵礼包', 128, 2, compasses(80), spiritJades(200), refining(2)],
  ['镇岳礼包', 328, 2, compasses(210), spiritJades(600), shards5(40)],
];

/** Each comes with the jade that its price would buy. */
export const treasurePacks = (firstId: number): RechargeRow[] =>
  packs.map(([name, yuan, count, ...reward], index) => ({
    refId: firstId + index,
    name,
    goodsId: `pay_${yuan}`,
    count,
    reward: [diamonds(yuan * 10), ...reward],
  }));

export const freePack = [compasses(2), spiritJades(3)];
