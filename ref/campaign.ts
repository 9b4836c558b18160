import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './heroes';
import { numbers, rounded } from './shared/curves';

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

/** Five foes, others at each stage. */
function enemies(stage: number) {
  return numbers(1, 5).map(location => ({
    monsterRefId: foes[(stage + location * 3) % foes.length],
    level: Math.ceil(stage * 1.4),
    star: Math.min(3 + Math.floor(stage / 20), 9),
    location,
  }));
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
        pow: rounded(800 * stage ** 1.8),
        scene: battleScenes + scene,
        rollScene: scene,
        enemy: enemies(stage),
        firstReward: [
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
