import type { Tables } from '#app/ref/ref-rows';
import type { SwarmWave } from '#app/ref/rows/defend-zombie';

const [common, armoured, official, king] = [1, 2, 3, 9];

const wave = (
  id: number,
  hp: number,
  [from, to]: readonly [number, number],
  rate: SwarmWave['rate'],
): SwarmWave => ({ id, hp, from, to, rate });

export default {
  defendZombieConfig: [
    { key: 'playerMoveSpeed', value: 120 },
    { key: 'bulletMoveSpeed', value: 500 },
    { key: 'monsterMoveSpeed', value: 60 },
    { key: 'defaultAtk', value: 200 },
    { key: 'defaultAtkSpeed', value: 400 },
    { key: 'defaultHp', value: 1000 },
    { key: 'playerUrl', value: 'ui://soldierAni_黄忠' },
  ],

  defendZombieMonster: [
    { id: common, atk: 80, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_兵' },
    { id: armoured, atk: 120, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_将' },
    { id: official, atk: 160, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_官' },
    { id: king, atk: 240, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_官', boss: 1 },
  ],

  defendZombieStage: [
    {
      stage: 1,
      title: '黄昏校场',
      waves: [wave(common, 200, [0, 45], [0.9, 3]), wave(armoured, 500, [22, 60], [0.2, 0.8])],
      boss: { at: 45, id: king, hp: 9000 },
    },
    {
      stage: 2,
      title: '月下鬼鼓',
      waves: [wave(common, 200, [0, 55], [1.2, 5]), wave(armoured, 600, [15, 75], [0.3, 1.6])],
      boss: { at: 55, id: king, hp: 20_000 },
    },
    {
      stage: 3,
      title: '尸潮不息',
      waves: [
        wave(common, 200, [0, 60], [1.5, 8]),
        wave(armoured, 700, [10, 80], [0.4, 2.4]),
        wave(official, 1800, [35, 80], [0.2, 0.6]),
      ],
      boss: { at: 60, id: king, hp: 36_000 },
    },
    {
      stage: 4,
      title: '百鬼夜行',
      waves: [
        wave(common, 200, [0, 65], [1.5, 12]),
        wave(armoured, 700, [14, 90], [0.4, 4]),
        wave(official, 2000, [34, 90], [0.2, 1]),
      ],
      boss: { at: 65, id: king, hp: 60_000 },
    },
    {
      stage: 5,
      title: '尸王登台',
      waves: [
        wave(common, 200, [0, 70], [1.8, 21]),
        wave(armoured, 800, [12, 100], [0.4, 5.5]),
        wave(official, 2400, [30, 100], [0.2, 1.6]),
      ],
      boss: { at: 70, id: king, hp: 90_000 },
    },
  ],
} satisfies Tables;
