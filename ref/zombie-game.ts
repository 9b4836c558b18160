/*
 * Lays out a shooting game with two lanes: weapons, gates, enemies and the rows of five stages.
 * Lanes are written in a short notation in which pickups are plain records and foes are functions
 * of the stage, as their HP depends on it. `rowsOf` resolves this notation into table rows and can
 * weaken the foes on the way. It runs twice, once for all stages and once for a shorter, easier
 * table.
 */
import type { Tables } from '#app/ref/ref-rows';
import type { LaneRecord } from '#app/ref/rows/zombie-game';

const effect = (name: string) => `ui://突出尸围_特效/组件_特效_突出尸围_${name}`;

/**
 * The id is also part of the bullet's effect name, behind a written zero, so the pattern fits ids
 * of one digit.
 */
const weapon = (id: number, name: string, [atk, atkSpeed]: readonly [number, number], colour: string) => ({
  id,
  name,
  atk,
  atkSpeed,
  atkNum: 1,
  icon: `${name}.png`,
  qualityUrl: effect(`道具光_${colour}`),
  bulletUrl: effect(`子弹_0${id}`),
});

/** A gate with its effect. The ids are the kinds of effects. */
const gate = (id: number, name: string, icon: string, number = 0) => ({
  id,
  name,
  icon,
  effect: { type: id, number },
});

/**
 * Ids have to match the `gate` rows in the export. There the amounts are in thousandths, as the
 * names show: 500 for +50%, 300 for +30%.
 */
const [piercing, stronger, luckier, twice, shield] = [102, 103, 104, 105, 106].map(id => ({ id }));
/**
 * Ids of the weapons in `zombieGameItemRef`. Lanes share one id field for everything, so weapons
 * (1 to 4), gates (from 101) and monsters (from 1001) mustn't overlap.
 */
const [cloudArrow, quickArrow, manyArrows, fireArrow] = [1, 2, 3, 4].map(id => ({ id }));

/**
 * The stage counts from 1.
 */
type Foe = (stage: number) => LaneRecord;
type Lane = LaneRecord | Foe | undefined;

/** HP of a single enemy in a crowd, by stage. */
const hitPoints = [40, 60, 85, 100, 115];
/**
 * HP is the total of the crowd, not of one enemy: `crowd(13)` has 13 * 40 = 520 in stage 1.
 * Armoured enemies count double, so `armoured(13)` in stage 2 has 13 * 60 * 2 = 1560. A new stage
 * needs an entry in `hitPoints`, or the HP becomes NaN.
 */
const crowd =
  (number: number, id = 1001): Foe =>
  stage => ({ id, number, hp: number * hitPoints[stage - 1] * (id === 1002 ? 2 : 1) });
const armoured = (number: number) => crowd(number, 1002);
/**
 * As tough as six ordinary enemies of the stage: 240 HP in stage 1, 690 in stage 5.
 */
const barrel: Foe = stage => ({ id: 1004, hp: 6 * hitPoints[stage - 1] });
/**
 * As tough as thirty of them, 1800 HP in stage 2.
 */
const wall: Foe = stage => ({ id: 1005, hp: 30 * hitPoints[stage - 1] });
/**
 * HP is given outright and ignores the stage. It is still a function, because `rowsOf` eases only
 * foes that are functions.
 */
const guard =
  (hp: number): Foe =>
  () => ({ id: 1003, hp });
/**
 * An empty lane, which stays undefined in the finished row.
 */
const nothing = undefined;

/** Rows of each stage, with a left and a right lane. */
const stages: readonly (readonly (readonly [left: Lane, right: Lane])[])[] = [
  [
    [nothing, cloudArrow],
    [crowd(13), crowd(6)],
    [crowd(13), stronger],
    [crowd(16), nothing],
    [crowd(26), barrel],
    [crowd(19), twice],
    [crowd(22), crowd(10)],
    [luckier, quickArrow],
    [crowd(32), crowd(19)],
    [guard(14_000), nothing],
  ],
  [
    [crowd(10), cloudArrow],
    [stronger, crowd(13)],
    [crowd(19), barrel],
    [wall, piercing],
    [crowd(26), crowd(16)],
    [quickArrow, twice],
    [armoured(13), crowd(26)],
    [crowd(32), barrel],
    [shield, crowd(26)],
    [crowd(38), crowd(26)],
    [nothing, guard(26_000)],
  ],
  [
    [cloudArrow, crowd(13)],
    [twice, luckier],
    [crowd(26), crowd(16)],
    [barrel, armoured(19)],
    [stronger, wall],
    [crowd(32), crowd(22)],
    [manyArrows, shield],
    [armoured(19), crowd(32)],
    [crowd(38), barrel],
    [wall, piercing],
    [crowd(38), armoured(22)],
    [guard(48_000), nothing],
  ],
  [
    [quickArrow, crowd(16)],
    [stronger, twice],
    [crowd(32), crowd(22)],
    [armoured(19), barrel],
    [luckier, crowd(26)],
    [crowd(38), armoured(13)],
    [shield, piercing],
    [barrel, crowd(45)],
    [manyArrows, fireArrow],
    [armoured(26), crowd(38)],
    [crowd(45), wall],
    [crowd(38), crowd(38)],
    [nothing, guard(66_000)],
  ],
  [
    [quickArrow, twice],
    [crowd(26), crowd(26)],
    [stronger, luckier],
    [armoured(22), crowd(32)],
    [barrel, crowd(45)],
    [manyArrows, wall],
    [crowd(45), armoured(19)],
    [piercing, shield],
    [armoured(32), barrel],
    [crowd(45), crowd(45)],
    [wall, stronger],
    [armoured(32), crowd(45)],
    [crowd(45), armoured(32)],
    [guard(60_000), nothing],
  ],
];

/**
 * Paired with the stages by position, so there has to be one title for each stage.
 */
const titles = [
  ['夜渡长桥', '#FFFFFF'],
  ['鬼火满江', '#D4E6EC'],
  ['断戟沉沙', '#FFE9CC'],
  ['万尸压境', '#D4D0EC'],
  ['尸王拦路', '#FFD8CC'],
] as const;

/**
 * Takes the first `count` stages and multiplies the HP of their foes by `ease`; 1 leaves them as
 * written.
 */
const rowsOf = (count: number, ease = 1) =>
  stages.slice(0, count).flatMap((rows, at) =>
    rows.map(([left, right], order) => {
      const stage = at + 1;
      const record = (lane: Lane) => {
        // Weapons, gates and empty lanes have no HP to ease and pass through unchanged.
        if (typeof lane !== 'function') return lane;
        const foe = lane(stage);
        // Rounding up keeps the HP whole and above zero even with a small factor. The `!` holds
        // because each kind of foe above sets `hp`.
        return { ...foe, hp: Math.ceil(foe.hp! * ease) };
      };
      return { stage, order: order + 1, left: record(left), right: record(right) };
    }),
  );

/**
 * The second stage table has half the HP: its first `crowd(13)` has 260 instead of 520.
 */
export default {
  zombieGameConfigRef: [
    { key: 'defaultAtk', value: 100 },
    { key: 'createTime', value: 1900 },
    { key: 'bulletMoveSpeed', value: 1150 },
    { key: 'scrollSpeed', value: 230 },
    { key: 'defaultAtkSpeed', value: 420 },
  ],

  zombieGameItemRef: [
    weapon(1, '穿云箭矢', [210, 300], '蓝'),
    weapon(2, '速射箭矢', [300, 250], '紫'),
    weapon(3, '多重箭矢', [400, 200], '黄'),
    weapon(4, '爆裂箭矢', [500, 370], '红'),
  ],

  zombieGameBuffRef: [
    gate(101, '老将神射', '流星短弓'),
    gate(102, '箭矢贯穿', '穿云箭矢'),
    gate(103, '攻击+50%', '攻击', 500),
    gate(104, '暴击+30%', '暴击率', 300),
    gate(105, '连射×2', '速射箭矢'),
    gate(106, '护盾一层', '防御'),
  ],

  zombieGameMonsterRef: [
    { id: 1001, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_兵', scale: 0.64 },
    { id: 1002, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_将', scale: 0.67 },
    { id: 1003, icon: 'ui://小游戏_抵御丧尸/组件_丧尸_官', scale: 1.9, boss: 1 },
    { id: 1004, icon: 'ui://小游戏_抵御丧尸/组件_火药桶', scale: 1, blast: 2500 },
    { id: 1005, icon: 'ui://突出尸围/组件_突出尸围_鬼门', scale: 0.9 },
  ],

  zombieGameTitleRef: titles.map(([title, light], at) => ({ stage: at + 1, title, light })),
  zombieGameStageRef: rowsOf(stages.length),
  /** Stages for the build that app stores review. */
  zombieGameStage_tishenRef: rowsOf(2, 0.5),
} satisfies Tables;
