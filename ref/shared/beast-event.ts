import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { StageEnemy, StageRow } from '#app/ref/rows/battle';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { goods, item } from './goods';
import { heroTeam } from './hero-team';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './task-goals';
import { daily, itemShop, wareRow } from './wares';

// Shared parts of the two events about a divine beast: the same board, hunt and array, with equivalent goods.

const { gold, diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  choiceChest,
  beastPill,
  beastBook,
  rebirthStone,
  ironEssence,
} = Item;

/** Goods that awaken the beast and pay for the hunt. Leftovers can be used in the next event. */
const [spiritJades, compasses] = [202600, 202601];

const temperings = 200253;

const wayToUnicorn = eCARD_FUNCTION_TYPE.godbeast;
const wayToKirin = eCARD_FUNCTION_TYPE.lieyanqilin;
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;
export const beastItems: RefRow<'itemRef_2'>[] = [
  item(spiritJades, '真灵玉', 5, '神兽真灵所化，可助神兽苏醒。用不完的，下次神兽现世仍可使用。', {
    obtainMethod: [wayToUnicorn, wayToKirin],
  }),
  item(compasses, '寻兽罗盘', 4, '循神兽气息而动，神兽探宝所用。用不完的，下次神兽现世仍可使用。', {
    obtainMethod: [wayToUnicorn, wayToKirin, wayToShop],
  }),
];

/** Shop item for players who need more compasses. */
export const compassWare = wareRow(itemShop, 720, diamonds, ['寻兽罗盘', compasses, 1, 100, daily(20)]);

// ---- The board

/** Guards of the mountains and the final stage, in order. */
type Guards = readonly (readonly [name: string, ...heroes: string[]])[];

/** Positions of the guarded fields. */
const mountainFields = [5, 10, 24, 28, 32];
const fields = 33;

/** Goods on the other fields, which repeat. */
const finds = [
  goods(gold, 100_000),
  goods(compasses, 1),
  goods(beastPill, 20),
  goods(goldChest, 2),
  goods(diamonds, 20),
  goods(spiritJades, 2),
  goods(ascensionPill, 20),
  goods(choiceChest, 1),
  goods(commonVoucher, 1),
];

/** @param firstStage - id of the first guarded stage; the others follow it */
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

/** Stages of the guarded fields. Repeated victories give less. */
export const boardStages = (fightType: number, firstStage: number, guards: Guards): StageRow[] =>
  guards.map(([stageName, ...heroes], index) => ({
    stageRefId: firstStage + index,
    fightType,
    stageName,
    scene: 1013,
    enemy: guardsOf(heroes, index),
    firstReward: [
      goods(spiritJades, 20 + 10 * index),
      goods(compasses, 3 + index),
      goods(diamonds, 60 + 40 * index),
      ...(index === mountainFields.length
        ? [goods(shardsOf5Stars, 30), goods(rebirthStone, 2)]
        : [goods(choiceChest, 2 + index)]),
    ],
    reward: [goods(spiritJades, 3), goods(gold, 60_000 + 20_000 * index)],
  }));

const guardsOf = (heroes: readonly string[], index: number): StageEnemy[] =>
  heroTeam(heroes, { level: 36 + 8 * index, star: 5 + Math.floor(index / 2) });

/** Prices of additional golden dice. */
export const goldDice: readonly Goods[] = [50, 80, 120, 160, 200].map(number => goods(diamonds, number));

// ---- The hunt

/** Prizes to choose from, with their maximum number per event. */
const options: readonly (readonly [goods: Goods, times: number])[] = [
  [goods(shardsOf5Stars, 30), 2],
  [goods(rebirthStone, 3), 2],
  [goods(ironEssence, 3), 2],
  [goods(rareVoucher, 10), 2],
  [goods(spiritJades, 100), 3],
  [goods(diamonds, 1288), 1],
  [goods(choiceChest, 12), 3],
  [goods(shardsOf4Stars, 60), 3],
  [goods(temperings, 20), 3],
  [goods(campaignChest, 20), 3],
];

/** The other prizes, with their weights. */
const treasures: readonly (readonly [goods: Goods, weight: number])[] = [
  [goods(spiritJades, 30), 5],
  [goods(diamonds, 188), 5],
  [goods(rareVoucher, 2), 5],
  [goods(ironEssence, 1), 5],
  [goods(spiritJades, 15), 10],
  [goods(diamonds, 88), 10],
  [goods(choiceChest, 3), 10],
  [goods(shardsOf4Stars, 10), 10],
  [goods(temperings, 3), 10],
  [goods(beastBook, 10), 15],
  [goods(spiritJades, 8), 20],
  [goods(spiritJades, 8), 20],
  [goods(campaignChest, 2), 20],
  [goods(commonVoucher, 3), 20],
  [goods(ascensionPill, 60), 20],
  [goods(beastPill, 60), 20],
  [goods(spiritJades, 5), 30],
  [goods(goldChest, 5), 30],
  [goods(gold, 150_000), 30],
  [goods(ascensionPill, 30), 30],
];
const wishWeight = 8;

export const huntPrizes = [
  ...treasures.map(([reward, weight]) => ({ type: 1, reward: [reward], weight, availableTimes: 0 })),
  ...options.map(([reward, availableTimes]) => ({
    type: 2,
    reward: [reward],
    weight: wishWeight,
    availableTimes,
  })),
].map((prize, index) => ({ refId: index + 1, ...prize }));

/** Prices of refilling the prizes. */
export const refills: readonly Goods[] = [0, 200, 300, 400].map(number => goods(diamonds, number));

export const drawCost = goods(compasses, 1);

// ---- Awakening the beast

export const wakingCost = goods(spiritJades, 10);
/** Reward for each step. */
export const wakingGift = goods(beastPill, 30);

/** Rewards for reaching a number of steps. */
const boxesAt = (...boxes: readonly (readonly [point: number, ...reward: Goods[]])[]) =>
  boxes.map(([point, ...reward], index) => ({ refId: index + 1, point, reward }));

/** The last reward is missing in the event whose beast needs fewer steps. */
export const spiritBoxes = boxesAt(
  [5, goods(commonVoucher, 5), goods(diamonds, 100)],
  [15, goods(rareVoucher, 3), goods(temperings, 10)],
  [30, goods(rebirthStone, 1), goods(choiceChest, 6)],
  [50, goods(shardsOf5Stars, 50), goods(ironEssence, 3), goods(diamonds, 500)],
  [80, goods(rareVoucher, 10), goods(rebirthStone, 3), goods(choiceChest, 12)],
);

// ---- The array

/** Nine tasks in a square, row by row. */
const stones: readonly (readonly [goal: TaskGoal, target: number, ...reward: Goods[]])[] = [
  [taskGoals.logInOnDays, 3, goods(compasses, 3), goods(diamonds, 50)],
  [taskGoals.fightInArena, 10, goods(compasses, 2), goods(goldChest, 5)],
  [taskGoals.fightInCopies, 15, goods(compasses, 2), goods(ascensionPill, 50)],
  [taskGoals.drawHeroes, 30, goods(compasses, 4), goods(commonVoucher, 3)],
  [taskGoals.fightQuickly, 8, goods(compasses, 2), goods(gold, 100_000)],
  [taskGoals.climbTower, 10, goods(compasses, 2), goods(ascensionPill, 50)],
  [taskGoals.hunt, 10, goods(compasses, 3), goods(goldChest, 5)],
  [taskGoals.forge, 10, goods(compasses, 2), goods(gold, 100_000)],
  [taskGoals.trainBeast, 5, goods(compasses, 3), goods(beastPill, 60)],
];

/** @param firstId - id of the first task; the others follow it */
export const arrayTaskRows = (firstId: number, type: number) =>
  stones.map(([goal, count, ...reward], index) => ({
    taskRefId: firstId + index,
    type,
    sort: index + 1,
    name: goalText(goal, count),
    reward,
    count,
    ...goalColumns(goal, count),
  }));

/** Rewards for completing rows and columns: first the three rows, then the three columns. */
export const lineBoxes = [
  [goods(commonVoucher, 5), goods(compasses, 3)],
  [goods(choiceChest, 3), goods(compasses, 3)],
  [goods(rareVoucher, 2), goods(compasses, 3)],
  [goods(temperings, 5), goods(compasses, 3)],
  [goods(campaignChest, 5), goods(compasses, 3)],
  [goods(ironEssence, 1), goods(compasses, 3)],
].map((reward, index) => ({ refId: index + 1, reward }));

export const arrayBoxes = boxesAt(
  [1, goods(spiritJades, 10)],
  [3, goods(spiritJades, 20), goods(diamonds, 100)],
  [5, goods(spiritJades, 30), goods(rareVoucher, 2)],
  [7, goods(spiritJades, 50), goods(choiceChest, 5)],
  [9, goods(spiritJades, 100), goods(shardsOf5Stars, 30), goods(rebirthStone, 2), goods(diamonds, 300)],
);

// ---- Packs

const packs: readonly (readonly [name: string, yuan: number, count: number, ...reward: Goods[]])[] = [
  ['寻踪礼包', 6, 2, goods(compasses, 5), goods(spiritJades, 10)],
  ['觅宝礼包', 30, 3, goods(compasses, 18), goods(spiritJades, 40), goods(goldChest, 10)],
  ['聚灵礼包', 68, 3, goods(compasses, 42), goods(spiritJades, 100), goods(rareVoucher, 3)],
  ['唤灵礼包', 128, 2, goods(compasses, 80), goods(spiritJades, 200), goods(ironEssence, 2)],
  ['镇岳礼包', 328, 2, goods(compasses, 210), goods(spiritJades, 600), goods(shardsOf5Stars, 40)],
];

/** The rows of the packs, which also contain the diamonds for their price. */
export const treasurePacks = (firstId: number): RechargeRow[] =>
  packs.map(([name, yuan, count, ...reward], index) => ({
    refId: firstId + index,
    name,
    goodsId: `pay_${yuan}`,
    count,
    reward: [goods(diamonds, yuan * 10), ...reward],
  }));

export const freePack = [goods(compasses, 2), goods(spiritJades, 3)];
