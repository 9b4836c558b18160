import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { StageEnemy } from '#app/ref/rows/battle';
import { heroes } from './heroes';
import { numbers, rounded } from './shared/curves';
import { fighter, guard, mage, strategist } from './shared/hero-skills';

/** Where the chapters lead, each with its own land. */
const chapters = [
  { land: 'plain', sign: '黄巾乱起' },
  { land: 'forest', sign: '洛阳惊变' },
  { land: 'snow', sign: '虎牢雄关' },
  { land: 'plain', sign: '群雄割据' },
  { land: 'grassland', sign: '北定辽东' },
  { land: 'river', sign: '江东立业' },
  { land: 'desert', sign: '官渡决战' },
  { land: 'river', sign: '赤壁烽烟' },
  { land: 'forest', sign: '入蜀之路' },
  { land: 'snow', sign: '汉中争锋' },
  { land: 'desert', sign: '七擒孟获' },
  { land: 'tomb', sign: '秋风五丈原' },
];
const stagesInChapter = 10;

/** The scenes of the idle battle by number. The second is the underground palace, the fourth the grassland. */
const lands = ['plain', 'tomb', 'forest', 'grassland', 'river', 'desert', 'snow'];
/** Behind the battles stands the same land under this number and its own. */
const battleScenes = 100;

const foes = heroes.filter(({ initialStar }) => initialStar < 5).map(({ refId }) => refId);

/** 1000203 is the third stage of the second chapter. */
function stageId(stage: number): number {
  const index = stage - 1;
  return 1_000_101 + Math.floor(index / stagesInChapter) * 100 + (index % stagesInChapter);
}

/** From here on a new player's heroes have to grow. */
const lastEasyStage = 10;
const beyondEasyStages = (stage: number): number => Math.max(stage - lastEasyStage, 0);

/** Who stands at each of the five places: the sturdy in front, magic behind them. */
const ranks = [guard, fighter, strategist, mage, fighter].map(type =>
  heroes.filter(hero => hero.type === type),
);

/**
 * Five enemies, others at each stage, and fewer at the first ones. They grow evenly: one after the other gets the next
 * star and the next rank.
 */
function enemies(stage: number): StageEnemy[] {
  const beyond = beyondEasyStages(stage);
  const isBoss = stage > stagesInChapter && stage % stagesInChapter === 0;
  return ranks.slice(0, 2 + Math.floor(stage / 2)).map((candidates, place) => {
    const turn = place / ranks.length;
    // The two fighters are never the same.
    const { refId: monsterRefId } = candidates[(stage + place) % candidates.length];
    return {
      monsterRefId,
      level: 1 + Math.floor(beyond * 0.75),
      star: Math.floor(1 + Math.min(stage, lastEasyStage) / 5 + beyond / 28 + turn),
      caste: Math.floor(beyond / 28 + turn),
      location: place + 1,
      round: isBoss && place === ranks.length - 1 ? 2 : undefined,
    };
  });
}

/** About as much as the enemies have. */
function recommendedPower(stage: number): number {
  const beyond = beyondEasyStages(stage);
  return rounded(1800 + 520 * (stage - beyond) + 220 * beyond + 2.6 * beyond ** 2);
}

/** At the end of a chapter more and more helps the enemy. */
function enemyHelp(stage: number): RefRow<'stageRef_1'>['enemyHelp'] {
  if (stage % stagesInChapter) return undefined;
  return {
    magicCubeRefId: stage >= 30 ? 1100001 : undefined,
    maidRefIds: stage >= 50 ? [1600001] : [],
    ployRefIds: stage >= 70 ? [2200001] : [],
  };
}

export default {
  stageRef_1: chapters.flatMap(({ land, sign }, chapter) =>
    numbers(1, stagesInChapter).map(number => {
      const stage = chapter * stagesInChapter + number;
      const scene = lands.indexOf(land) + 1;
      return {
        stageRefId: stageId(stage),
        fightType: 1,
        preStage: stage > 1 ? stageId(stage - 1) : 0,
        stageName: `${chapter + 1}-${number}`,
        sign,
        playerLevel: Math.max(Math.floor(stage * 0.6), 1),
        pow: recommendedPower(stage),
        scene: battleScenes + scene,
        rollScene: scene,
        enemy: enemies(stage),
        enemyHelp: enemyHelp(stage),
        firstReward: [
          // Enough to reach the level that the next stages ask for.
          { refId: 100005, number: rounded(60 * (1 + stage * 0.6) ** 1.9) },
          { refId: 100002, number: 20 },
          { refId: 100012, number: rounded(400 * stage ** 1.2) },
          { refId: 200003, number: 5 + stage },
        ],
        onHookBaseReward: [
          { refId: 100001, number: rounded(60 + stage * 6) },
          { refId: 100012, number: rounded(20 + stage * 3) },
          { refId: 100005, number: rounded(4 + stage * 0.5) },
        ],
        dropList: [
          { refId: 200001, number: 1 },
          { refId: 200003, number: 2 },
        ],
        intelligenceMax: 100 + Math.floor(stage / 10) * 20,
      };
    }),
  ),

  // Fought in the story that opens the game.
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
      // For each ten levels of the player those who come towards him.
      modelIds: Array.from({ length: 20 }, () => foes),
    },
    { id: battleScenes + index + 1, url: [`field/${land}`] },
  ]),

  mainStageConfigRef: [
    { key: 'onHookMaxSeconds', value: '43200' },
    { key: 'onHookBaseRewardInterval', value: '60' },
  ],
} satisfies Tables;
