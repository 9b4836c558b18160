import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { StageEnemy } from '#app/ref/rows/battle';
import { chapters, stageId, stagesInChapter } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { dropsOf } from './shared/stage-drops';
import { growthAlongCampaign, powerAgainst, troop } from './shared/troops';
import { soldierId } from './stage-troops';

const { lordExperience, diamonds, gold, heroExperience } = Currency;

const stages = chapters.length * stagesInChapter;

/** Scenes of the idle march, numbered from 1. The second is the underground palace, the fourth the grassland. */
const lands = ['plain', 'tomb', 'forest', 'grassland', 'river', 'desert', 'snow'];
/** Battle scenes have the number of the march's scene plus this one. */
const battleScenes = 100;

/** All soldiers of the chapters with this scene. */
const soldiersIn = (land: string): number[] =>
  chapters
    .filter(chapter => chapter.land === land)
    .flatMap(({ army }) => [0, 1, 2, 3].map(arm => soldierId(army, arm)));

/** The first stages, which new heroes can win without levelling up. */
const easyStages = [
  { level: 1, star: 1 },
  { level: 3, star: 1 },
  { level: 6, star: 2 },
  { level: 10, star: 2 },
];
const beyondEasyStages = (stage: number): number => Math.max(stage - easyStages.length - 1, 0);

/** First stage whose captain has help from a beast. */
const firstHelp = 30;
/** Stage from which captains have a beast, a beauty and a stratagem. */
const fullHelp = 70;

/** The strength of a captain with such help, as a number of stages. The soldiers are weaker by the same number. */
const captainWorth = (stage: number): number => (stage < fullHelp ? 5 : 15);

/**
 * Extra growth of soldiers per stage, on top of `growthAlongCampaign`. Players grow quickly in their second week and
 * more slowly later, so the extra becomes negative: a free player still wins about a stage a day in the fifth week, and
 * a player who uses all features reaches the last stage after a month.
 */
const lateStages = [
  { from: 60, to: 90, growth: 1 },
  { from: 90, to: 110, growth: 0.4 },
  { from: 110, to: 170, growth: -0.35 },
  { from: 170, to: stages, growth: -0.65 },
];
const lateGrowth = (stage: number): number =>
  lateStages.reduce((sum, { from, to, growth }) => sum + growth * Math.max(Math.min(stage, to) - from, 0), 0);

/**
 * Growth of the soldiers at a stage.
 *
 * @param relief - number of stages by which they are weaker
 */
const growthAt = (stage: number, relief = 0): number =>
  growthAlongCampaign(Math.max(beyondEasyStages(stage) - relief, 0)) + Math.round(lateGrowth(stage));

/** Soldiers of a stage, fewer in the first ones. The last stage of a chapter has a captain. */
function enemies(stage: number): StageEnemy[] {
  const chapter = chapters[Math.floor((stage - 1) / stagesInChapter)];
  const isLast = stage % stagesInChapter === 0;
  const soldiers = troop({
    army: chapter.army,
    captain: isLast ? chapter.captain : undefined,
    growth: growthAt(stage, isLast ? captainWorth(stage) : 0),
    start: easyStages[stage - 1],
    turn: stage,
    // Captains with a beast or beauties have one soldier less.
    men: isLast && stage >= firstHelp ? 4 : 1 + stage,
  });
  // From the second chapter, one of the captain's soldiers joins in the second round.
  if (isLast && stage > stagesInChapter) soldiers[soldiers.length - 1].round = 2;
  return soldiers;
}

function recommendedPower(stage: number): number {
  const isEasy = stage <= easyStages.length;
  return isEasy ? rounded(36_000 + 33_000 * (stage - 1)) : powerAgainst(growthAt(stage));
}

/**
 * Stage from which income, rewards and the required player level grow at a quarter of the rate. Heroes are close to their
 * highest level by then.
 */
const fastStages = 120;
const paceOf = (stage: number): number => Math.min(stage, fastStages + (stage - fastStages) / 4);

/** Heroes as reward for stages. Copies can raise a hero's star. */
const heroesOfStages: Record<number, number> = {
  3: 800105,
  6: 800302,
  8: 800204,
  12: 800304,
  14: 800105,
  16: 800206,
  18: 800302,
};

function heroesOf(stage: number): Goods[] {
  const refId = heroesOfStages[stage];
  return refId ? [{ refId, number: 1 }] : [];
}

/** Beast, beauty and stratagem that help a captain. Later chapters have more of them. */
function enemyHelp(stage: number): RefRow<'stageRef_1'>['enemyHelp'] {
  if (stage % stagesInChapter) return undefined;
  return {
    magicCubeRefId: stage >= firstHelp ? 1100001 : undefined,
    maidRefIds: stage >= 50 ? [1600001] : [],
    ployRefIds: stage >= fullHelp ? [2200001] : [],
  };
}

const autoBattle = Object.fromEntries(
  [
    [eCARD_FUNCTION_TYPE.ZHENGZHAN, 3],
    [eCARD_FUNCTION_TYPE.DG, 25],
    [eCARD_FUNCTION_TYPE.SHILIANTA, 30],
    [eCARD_FUNCTION_TYPE.SHI_LIAN_TA, 50],
    [eCARD_FUNCTION_TYPE.caoyuantiaozhan, 60],
    [eCARD_FUNCTION_TYPE.zhenyingta, 70],
  ].map(([feature, stages]) => [feature, 10_010_100 + stages]),
);

export default {
  stageRef_1: chapters.flatMap(({ land, sign }, chapter) =>
    numbers(1, stagesInChapter).map(number => {
      const stage = chapter * stagesInChapter + number;
      const scene = lands.indexOf(land) + 1;
      const pace = paceOf(stage);
      return {
        stageRefId: stageId(stage),
        fightType: 1,
        preStage: stage > 1 ? stageId(stage - 1) : 0,
        stageName: `${chapter + 1}-${number}`,
        sign,
        playerLevel: Math.max(Math.floor(pace * 0.6), 1),
        pow: recommendedPower(stage),
        scene: battleScenes + scene,
        rollScene: scene,
        enemy: enemies(stage),
        enemyHelp: enemyHelp(stage),
        firstReward: [
          ...heroesOf(stage),
          // Enough experience for the level that the next stages require.
          { refId: lordExperience, number: rounded(60 * (1 + pace * 0.6) ** 1.9) },
          { refId: diamonds, number: 20 },
          { refId: gold, number: rounded(8000 * pace ** 0.7) },
          { refId: heroExperience, number: rounded(4000 + 400 * pace ** 1.2) },
          { refId: Item.ascensionPill, number: 5 + Math.floor(pace) },
        ],
        onHookBaseReward: [
          { refId: gold, number: rounded(60 + pace * 6 + 0.3 * pace ** 2) },
          { refId: heroExperience, number: rounded(20 + pace * 3 + 0.002 * pace ** 3) },
          { refId: lordExperience, number: rounded(4 + pace * 0.5) },
        ],
        dropList: dropsOf(chapter + 1),
        intelligenceMax: 100 + Math.floor(pace / 10) * 20,
      };
    }),
  ),

  // Stages of the opening battle.
  stageRef_33: [1, 2].map(number => ({
    stageRefId: 33_000_000 + number,
    fightType: 33,
    stageName: `序章${number}`,
    scene: battleScenes + 1,
    enemy: enemies(number),
  })),

  scenceRef: lands.flatMap((land, index) => [
    {
      id: index + 1,
      width: [9600],
      url: [2, 2, 3, 3, 4, 4].map(layer => `march/${land}-${layer}`),
      // Enemies on the march, by player level in steps of ten.
      modelIds: Array.from({ length: 20 }, () => soldiersIn(land)),
    },
    { id: battleScenes + index + 1, url: [`field/${land}`] },
  ]),

  mainStageConfigRef: [
    { key: 'onHookMaxSeconds', value: '43200' },
    { key: 'onHookBaseRewardInterval', value: '60' },
  ],

  // Stage of the first chapter that unlocks automatic battles in several features.
  constantConfigRef: [{ key: 'autoBattle', value: autoBattle }],
} satisfies Tables;
