/*
 * Holds the settings and the five stages of a shooting game. Each stage is a list of waves, made
 * by `wave` from a kind of figure, its period and further numbers, and `props` adds the same two
 * kinds of targets to every stage. Officials join from stage 3 and kings from stage 4.
 */
import type { Tables } from '#app/ref/ref-rows';
import type { SwarmWave } from '#app/ref/rows/defend-zombie';
import { wave } from './shared/swarms';

/**
 * The position in the list gives each kind its number, so both lists must keep the same order.
 */
const [soldier, armoured, official, king, target, barrel] = [1, 2, 3, 4, 5, 6];

/** Targets that appear occasionally during a period. */
const props = (from: number, to: number): SwarmWave[] => [
  wave(target, 1, [from, to], [0.09, 0.09]),
  wave(barrel, 1, [from + 4, to], [0.12, 0.16]),
];

/**
 * In each stage the soldiers start at 0, and the targets from `props` end together with them.
 * Barrels start 4 later than the other targets: `props(8, 30)` gives the periods 8 to 30 and 12 to
 * 30, so a period has to be longer than 4. Kings get a period of length 1 and two zeros as their
 * last pair.
 */
export default {
  gunMasterConfig: [
    { key: 'bulletMoveSpeed', value: 2600 },
    { key: 'shotInterval', value: 240 },
    { key: 'powerTime', value: 5000 },
    { key: 'comboForPower', value: 12 },
  ],

  gunMasterStage: [
    {
      stage: 1,
      title: '墓门初开',
      scene: 'field/tomb',
      waves: [
        wave(soldier, 1, [0, 30], [1.0, 2.7]),
        wave(armoured, 2, [14, 32], [0.3, 0.7]),
        ...props(8, 30),
      ],
    },
    {
      stage: 2,
      title: '林间鬼影',
      scene: 'field/forest',
      waves: [wave(soldier, 1, [0, 38], [1.4, 3.7]), wave(armoured, 2, [8, 40], [0.3, 1.2]), ...props(6, 38)],
    },
    {
      stage: 3,
      title: '大漠孤城',
      scene: 'field/desert',
      waves: [
        wave(soldier, 1, [0, 44], [1.6, 3.9]),
        wave(armoured, 2, [6, 44], [0.5, 1.5]),
        wave(official, 1, [16, 46], [0.3, 0.8]),
        ...props(5, 44),
      ],
    },
    {
      stage: 4,
      title: '雪夜叩关',
      scene: 'field/snow',
      waves: [
        wave(soldier, 1, [0, 50], [2.0, 5.1]),
        wave(armoured, 2, [5, 50], [0.7, 1.9]),
        wave(official, 1, [12, 52], [0.3, 1.4]),
        wave(king, 24, [30, 31], [0, 0]),
        ...props(5, 50),
      ],
    },
    {
      stage: 5,
      title: '尸王出棺',
      scene: 'field/tomb',
      waves: [
        wave(soldier, 1, [0, 56], [2.4, 5.8]),
        wave(armoured, 2, [4, 56], [0.8, 2.2]),
        wave(official, 1, [10, 58], [0.5, 1.7]),
        wave(king, 30, [22, 23], [0, 0]),
        wave(king, 40, [44, 45], [0, 0]),
        ...props(4, 56),
      ],
    },
  ],
} satisfies Tables;
