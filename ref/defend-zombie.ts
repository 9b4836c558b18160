/*
 * Holds the balance of a small shooting game against zombies: general settings, monster types and
 * five stages. Waves and bosses refer to monsters by id, so each id used in a stage needs a row in
 * `defendZombieMonster`.
 */
import type { Tables } from '#app/ref/ref-rows';
import { wave } from './shared/swarms';

/**
 * `king` is the only one marked as boss, and it shares its icon with `official`.
 */
const [common, armoured, official, king] = [1, 2, 3, 9];

/**
 * Monster rows carry attack but no life: the boss's life is set per stage and climbs from 7000 to
 * 90,000. In each stage `boss.at` equals the end of the range of the `common` wave, for example 45
 * in the first, while the other waves run on past it. Keep the two in step when changing a stage.
 * `official` joins from the third stage.
 */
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
      light: '#FFF2E0',
      waves: [wave(common, 200, [0, 45], [1.5, 4]), wave(armoured, 500, [18, 60], [0.2, 0.9])],
      boss: { at: 45, id: king, hp: 7000 },
    },
    {
      stage: 2,
      title: '月下鬼鼓',
      light: '#C2D0F0',
      waves: [wave(common, 200, [0, 55], [2.2, 6]), wave(armoured, 600, [12, 75], [0.4, 2])],
      boss: { at: 55, id: king, hp: 20_000 },
    },
    {
      stage: 3,
      title: '尸潮不息',
      light: '#DCE6E2',
      waves: [
        wave(common, 200, [0, 60], [3, 10]),
        wave(armoured, 700, [8, 80], [0.6, 3.2]),
        wave(official, 1800, [30, 80], [0.3, 0.9]),
      ],
      boss: { at: 60, id: king, hp: 36_000 },
    },
    {
      stage: 4,
      title: '百鬼夜行',
      light: '#C0BCE2',
      waves: [
        wave(common, 200, [0, 65], [3.6, 15]),
        wave(armoured, 700, [10, 90], [0.8, 5.5]),
        wave(official, 2000, [25, 90], [0.4, 1.6]),
      ],
      boss: { at: 65, id: king, hp: 60_000 },
    },
    {
      stage: 5,
      title: '尸王登台',
      light: '#FFD2C4',
      waves: [
        wave(common, 200, [0, 70], [4.5, 24]),
        wave(armoured, 800, [8, 100], [1, 8]),
        wave(official, 2400, [20, 100], [0.5, 2.6]),
      ],
      boss: { at: 70, id: king, hp: 90_000 },
    },
  ],
} satisfies Tables;
