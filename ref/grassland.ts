/*
 * Generates a long march of 200 stages, five valleys, two tracks of stage tasks, a weekly ranking
 * reward and a shop. The march and the valleys draw their armies from the same `herds`, and the
 * tasks count the march's stages in steps of five. The paid pass receives the very task list that
 * is also exported as `taskRef_48`. The token earned in both kinds of battle is the currency of
 * the shop.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { TaskType } from '#app/enum/campaign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { ShopNeedType } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { horseGoods } from './shared/battle-horse-goods';
import { numbers, rounded } from './shared/curves';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { pass, passTasks } from './shared/pass';
import { powerAgainst, troop } from './shared/troops';
import { daily, monthly, reduced, shop, weekly } from './shared/wares';

const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;
const { fodder, grain, lasso, teaching, fragments, spirit } = horseGoods;
/** Currency of the grassland's shop. */
const token = 202550;

/** Scenes of the idle march and of battles. */
const [land, field] = [4, 104];

// ---- The stages

const stages = 200;
/**
 * Stage n has the id 57_000_000 + n, because the stages count from 1.
 */
const firstStage = 57_000_001;
/** Every tenth stage has a captain. */
const chiefEvery = 10;

/**
 * The march changes army after each captain, and the valleys change it at each step; both start
 * over after the third entry.
 */
const herds = [
  { army: '乌桓', captain: '蹋顿', name: '乌桓牧骑' },
  { army: '西凉', captain: '华雄', name: '西凉游骑' },
  { army: '袁军', captain: '颜良', name: '河北斥候' },
];

const way = numbers(1, stages).map(stage => {
  // Subtracting 1 keeps a tenth stage with the nine before it: stages 1 to 10 use entry 0, 11 to
  // 20 entry 1, and stage 31 is back at entry 0.
  const { army, captain, name } = herds[Math.floor((stage - 1) / chiefEvery) % herds.length];
  const isLed = stage % chiefEvery === 0;
  // Runs from 95 at stage 1 to 238 at stage 200. The same value feeds the displayed power and the
  // troop, so the two move together.
  const growth = Math.round(94 + 0.72 * stage);
  // `preStage` links each stage to the one before it, and 0 marks the first. Stage 10 gives 12
  // tokens, 30 fodder and, for its captain, 50 diamonds and 2 grain. The exponent 0.6 flattens
  // gold and experience: twice the stage number gives only about 1.5 times as much.
  return {
    stageRefId: firstStage + stage - 1,
    fightType: enumBattleType.Grassland,
    preStage: stage > 1 ? firstStage + stage - 2 : 0,
    stageName: isLed ? captain : name,
    pow: powerAgainst(growth),
    scene: field,
    rollScene: land,
    enemy: troop({ army, captain: isLed ? captain : undefined, growth, turn: stage }),
    firstReward: [
      goods(token, 10 + Math.floor(stage / 5)),
      goods(fodder, 20 + stage),
      ...(isLed ? [goods(diamonds, 50), goods(grain, 2 + Math.floor(stage / 40))] : []),
      goods(heroExperience, rounded(5000 * stage ** 0.6)),
      goods(gold, rounded(6000 * stage ** 0.6)),
    ],
  };
});

/**
 * Must divide `stages` evenly; 200 / 5 makes 40 tasks per track.
 */
const stepLength = 5;
/**
 * Both tracks share names and targets, so only `rewardOf` tells them apart. Step 3 asks for 15
 * stages.
 */
const steps = (type: TaskType, rewardOf: (step: number) => Goods[]) =>
  passTasks(
    type,
    numbers(1, stages / stepLength).map(step => ({
      name: `通关草原第${step * stepLength}关`,
      finishCondition: { type: 'grasslandStages', target: step * stepLength },
      reward: rewardOf(step),
    })),
  );

/**
 * A remainder of 0 counts as false, so every fourth step, at stages 20, 40 and so on, gives the
 * rare voucher instead of the common one.
 */
const freeTasks = steps(TaskType.Grassland_1, step => [
  goods(diamonds, 20 + 4 * step),
  goods(token, 30 + 4 * step),
  step % 4 ? goods(commonVoucher, 1) : goods(rareVoucher, 1),
]);

/**
 * Every fifth step replaces the lasso with spirits: 1 at step 5, 2 at step 10 and 5 at step 40.
 */
const guideTasks = steps(TaskType.Grassland_2, step => [
  goods(diamonds, 80 + 8 * step),
  goods(grain, 4 + Math.floor(step / 3)),
  step % 5 ? goods(lasso, 1) : goods(spirit, 1 + Math.floor(step / 10)),
]);

/**
 * The type number also appears in the table name `rechargeTypeRef_2401`, so the two have to change
 * together.
 */
const guide = pass({
  type: 2401,
  key: 'battleHorseSteppe',
  price: 68,
  reward: [goods(diamonds, 680), goods(token, 600), goods(lasso, 5)],
  tasks: guideTasks,
});

// ---- The hidden valleys

const valleys = ['初探', '险境', '绝境', '死地', '修罗'].map((stageName, index) => {
  // The five valleys get 90, 124, 158, 192 and 226.
  const growth = 90 + 34 * index;
  const { army, captain } = herds[index % herds.length];
  // `subType` runs from 1 to 5, like the keys of `secretPointConsume`. The last reward is pills
  // for the first two valleys (10 and 20), then 1, 2 and 3 fragments.
  return {
    stageRefId: 56_000_001 + index,
    fightType: enumBattleType.Grassland_MiJing,
    subType: index + 1,
    stageName: `秘境·${stageName}`,
    pow: powerAgainst(growth),
    scene: field,
    enemy: troop({ army, captain, growth, turn: index }),
    firstReward: [
      goods(token, 15 * (index + 1)),
      goods(fodder, 40 + 60 * index),
      index > 1 ? goods(fragments, index - 1) : goods(ascensionPill, 10 + 10 * index),
    ],
  };
});

/** Ranks with the same weekly reward, and its factor. */
const raidBands: [min: number, max: number, share: number][] = [
  [1, 1, 1],
  [2, 2, 0.8],
  [3, 3, 0.6],
  [4, 10, 0.4],
  [11, 30, 0.25],
  [31, 100, 0.1],
];

// ---- The shop

const fromStage = (stage: number) => ({ purchaseAuthority: ShopNeedType.GRASSLAND, parameter: `${stage}` });

/**
 * Trailing entries such as `weekly`, `reduced` and `fromStage` are optional. `fromStage(20)` adds
 * the grassland requirement with the parameter '20', a string rather than a number.
 */
const stall = shop({ id: 710, key: 'battleHorseChallenge', name: '草原商城', currency: token }, [
  ['粮草', fodder, 100, 40, daily(5)],
  ['突破丹', ascensionPill, 50, 60, daily(5)],
  ['精料', grain, 1, 30, daily(10)],
  ['套马杆', lasso, 1, 120, weekly(10), reduced(80), fromStage(20)],
  ['神骏碎片', fragments, 1, 260, weekly(10), fromStage(40)],
  ['五星武将碎片', shardsOf5Stars, 10, 600, weekly(3), fromStage(70)],
  ['天马之魂', spirit, 1, 500, weekly(4), fromStage(100)],
  ['神驹百炼', teaching, 1, 3600, monthly(1), fromStage(150)],
]);

const { caoyuantiaozhan } = eCARD_FUNCTION_TYPE;

/**
 * The raid bands join without gaps from rank 1 to 100, and lower ranks have no entry. A share of
 * 0.25 gives 125 diamonds and 150 tokens before `rounded`, and 2 lassos; `Math.ceil` leaves even
 * the last band one lasso. The help text takes its stage counts from the constants, but the ten
 * daily points are written out and must follow `secretPoint` by hand.
 */
export default {
  stageRef_56: valleys,
  stageRef_57: way,
  taskRef_47: freeTasks,
  taskRef_48: guideTasks,
  rechargeRef: [guide.kind],
  rechargeTypeRef_2401: [guide.offer],

  battleHorseConfigRef: [
    { key: 'secretPoint', value: 10 },
    { key: 'secretPointConsume', value: { 1: 1, 2: 2, 3: 3, 4: 4, 5: 5 } },
    {
      key: 'raidReward',
      value: raidBands.map(([min, max, share]) => ({
        min,
        max,
        reward: [
          goods(diamonds, rounded(500 * share)),
          goods(token, rounded(600 * share)),
          goods(lasso, Math.ceil(6 * share)),
        ],
      })),
    },
  ],

  shopLabelRef: [stall.label],
  shopRef: stall.wares,

  itemRef_2: [
    item(token, '狼头符', 4, '草原各部以此为信，可在草原商城换取良马所需。', {
      tips: '作用于:草原商城',
      goto: caoyuantiaozhan,
      obtainMethod: [caoyuantiaozhan],
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.caoyuantiaozhan,
      '草原挑战',
      `草原共${stages}关，每${chiefEvery}关有部落首领拦路，胜者方可前行。`,
      `每通关${stepLength}关可领一份奖励；持游牧指南者，另得一份。`,
      '所得狼头符，可在草原商城换取战马所需。',
    ),
    helpText(
      NormalInfoType.mijingtansuo,
      '探索秘境',
      '每日十点秘境点数，次日重置；秘境越险，所耗越多，所得越丰。',
      '战败不耗点数，可整军再战。',
      '每胜一场计一次劫掠，每周一按上周劫掠次数排名发放奖励，由驿站送达。',
    ),
  ],
} satisfies Tables;
