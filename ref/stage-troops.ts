/*
 * Creates the monsters of the campaign: four kinds of soldier for each army, and the captains with
 * their skills. `soldierId` and `captainId` compute ids from list positions, and are exported so
 * that other tables can refer to the same monsters. Both groups are merged into common monster and
 * scale tables at the end.
 */
import type { Tables } from '#app/ref/ref-rows';
import { chapters } from './shared/chapters';
import { arrowAttack, attackId, fighter, guard, strategist } from './shared/hero-skills';
import { leaderRows, monsterRow, monsterScale } from './shared/monster-rows';
import type { skillForms } from './shared/skill-forms';

/** Armies of the campaign with their camps. */
const camps = {
  黄巾: 5,
  西凉: 5,
  袁军: 1,
  乌桓: 4,
  山越: 3,
  荆州: 3,
  川军: 2,
  曹军: 1,
  南蛮: 6,
  魏军: 1,
};

/** Soldiers of every army: HP, attack, defence and speed. */
const arms = [
  { name: '盾兵', type: guard, attack: attackId(0, guard), strength: [1500, 170, 100, 85] },
  { name: '枪兵', type: fighter, attack: attackId(0, fighter), strength: [1150, 240, 75, 100] },
  { name: '弓手', type: fighter, attack: arrowAttack, strength: [950, 235, 60, 105] },
  { name: '术士', type: strategist, attack: attackId(0, strategist), strength: [950, 230, 60, 95] },
];

/** The captains with their skills. */
const captains: [name: string, type: number, skill: string, form: keyof typeof skillForms][] = [
  ['程远志', fighter, '苍天已死', 'strike'],
  ['李傕', fighter, '乱军劫掠', 'flurry'],
  ['华雄', guard, '汜水横刀', 'fury'],
  ['纪灵', guard, '三尖破阵', 'breach'],
  ['蹋顿', fighter, '白狼奔袭', 'charge'],
  ['严白虎', guard, '虎啸山林', 'roar'],
  ['颜良', fighter, '河北枭首斩', 'strike'],
  ['蔡瑁', strategist, '楼船火箭', 'fire'],
  ['张任', fighter, '落凤箭雨', 'poisonedArrows'],
  ['夏侯渊', fighter, '千里奔袭', 'charge'],
  ['孟获', guard, '蛮王怒吼', 'roar'],
  ['张郃', fighter, '巧变连斩', 'flurry'],
  ['张梁', strategist, '黄天符水', 'thunder'],
  ['董卓', guard, '铁骑焚城', 'fury'],
  ['高顺', fighter, '陷阵之志', 'breach'],
  ['曹洪', guard, '虎豹突骑', 'charge'],
  ['马岱', fighter, '西凉斩将', 'strike'],
  ['蒋钦', fighter, '横江截杀', 'flurry'],
  ['李典', strategist, '合肥连弩', 'arrows'],
  ['关平', fighter, '樊城怒涛', 'flood'],
  ['司马懿', strategist, '鹰视狼顾', 'thunder'],
  ['丁奉', fighter, '雪中短兵', 'fury'],
  ['廖化', guard, '剑阁死守', 'breach'],
];
/**
 * Same order as `strength` in `arms`: HP, attack, defence, speed. All captains share it.
 */
export const captainStrength = [1700, 250, 90, 105];

const firstTroop = 880_000;
/**
 * Follows the order in which `camps` is written, and that order fixes the soldiers' ids. New
 * armies go last.
 */
const armies = Object.keys(camps) as (keyof typeof camps)[];

/**
 * Id of an army's soldier.
 *
 * @param arm - index in `arms`
 */
export function soldierId(army: string, arm: number): number {
  // Each army has a block of 100 ids: the second army's archers, index 2, get 880_203. An unknown
  // name raises no error but yields an id below the first block.
  return firstTroop + (armies.indexOf(army as (typeof armies)[number]) + 1) * 100 + arm + 1;
}

/** Id of a captain. */
export function captainId(name: string): number {
  // Captains start at 885_001, clear of the soldiers, and lie 50 apart, so the second is 885_051.
  // The name must match `captains` exactly.
  return firstTroop + 5000 + captains.findIndex(captain => captain[0] === name) * 50 + 1;
}

const soldiers = armies.flatMap(army =>
  arms.map(({ name, type, attack, strength }, arm) =>
    monsterRow(
      { refId: soldierId(army, arm), name: army + name, camp: camps[army], type, skill: [[attack]] },
      strength,
    ),
  ),
);

const leaders = leaderRows(
  captains.map(([name, type, skill, form]) => {
    // A captain's camp comes from the chapter that he leads. Every captain needs such a chapter,
    // or loading the module throws.
    const army = chapters.find(({ captain }) => captain === name)!.army as keyof typeof camps;
    return { refId: captainId(name), name, camp: camps[army], type, skill, form, strength: captainStrength };
  }),
);

/**
 * The spread must come first: `monsterRef` and `monsterScaleRef` then replace the leaders' own
 * tables with lists that also contain the soldiers.
 */
export default {
  ...leaders,
  monsterRef: [...soldiers, ...leaders.monsterRef],
  monsterScaleRef: [
    ...soldiers.map(({ refId, name }) => monsterScale(refId, name)),
    ...leaders.monsterScaleRef,
  ],
} satisfies Tables;
