/*
 * Builds six towers of forty floors, one for each camp, guarded by that camp's own heroes.
 * `campTower` filters the heroes and hands `towerFloors` a function that describes one floor; the
 * result holds floors and stages apart. The export then spreads the six results over numbered
 * tables and adds the days on which each tower opens.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency, Item } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import hero from './hero';
import { rounded } from './shared/curves';
import { towerFloors } from './shared/tower-floors';
import { powerAgainst, troop } from './shared/troops';

const { gold, diamonds, heroExperience, heroSouls } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/**
 * Each ward adds ten floors, so four make forty. Floors count from 1, hence the `floor - 1` in the
 * names: floor 10 is 前锋 十 and floor 11 is 左军 一.
 */
const wards = ['前锋', '左军', '右军', '中军'];
const floorsInWard = 10;
const ordinals = [...'一二三四五六七八九十'];

/** Growth of the guards. Low, because players have only one or two trained heroes of a camp. */
const growthAt = (floor: number): number => 60 + 3 * floor;

/** The tower of a camp, guarded by its heroes. */
function campTower(camp: string, number: number) {
  const heroes = hero.monsterRef.filter(row => row.camp === number);
  // Relies on the battle types of the six towers being consecutive numbers: camp 3 uses
  // `campTower_1 + 2`.
  return towerFloors(enumBattleType.campTower_1 + number - 1, wards.length * floorsInWard, floor => {
    const growth = growthAt(floor);
    // Rotates the camp's heroes by the floor and keeps up to five, so neighbouring floors start
    // with different guards. With eight heroes, floor 1 starts at index 1 and floor 8 at index 0
    // again. The camp needs at least one hero, since `guards[0]` names the figure.
    const guards = heroes.map((_, place) => heroes[(place + floor) % heroes.length]).slice(0, 5);
    // Supplies the fighting values by place; the hero's `refId` is then written over the soldier's
    // `monsterRefId`.
    const soldiers = troop({ army: '黄巾', growth, turn: floor });
    // Remainders of zero choose the extras: floor 10 gives a voucher, 5 shards and 30 diamonds at
    // first, then 15 souls and 6 pills among its usual rewards.
    return {
      stageName: `${camp}营${wards[Math.floor((floor - 1) / floorsInWard)]}·其${ordinals[(floor - 1) % floorsInWard]}`,
      figure: guards[0].name,
      enemy: guards.map(({ refId }, place) => ({ ...soldiers[place], monsterRefId: refId })),
      pow: powerAgainst(growth),
      firstReward: [
        ...(floor % 10 ? [] : [{ refId: rareVoucher, number: 1 }]),
        ...(floor % 2 ? [] : [{ refId: shardsOf5Stars, number: 5 }]),
        { refId: diamonds, number: 30 },
      ],
      reward: [
        { refId: heroSouls, number: 10 + Math.floor(floor / 2) },
        { refId: ascensionPill, number: 4 + Math.floor(floor / 5) },
        { refId: heroExperience, number: rounded(9000 * floor ** 0.6) },
        { refId: gold, number: rounded(20_000 * floor ** 0.5) },
      ],
    };
  });
}

/**
 * The position in the string is the camp's number, from 魏 as 1 to 魂 as 6, and has to agree with
 * `camp` in `monsterRef`.
 */
const towers = [...'魏蜀吴神魔魂'].map((camp, at) => campTower(camp, at + 1));

/**
 * Takes the camp from 1, while `towers` counts from 0, and marks each floor with its camp as
 * `type`.
 */
const floorsOf = (camp: number): RefRow<'campTowerRef_1'>[] =>
  towers[camp - 1].floors.map(floor => ({ ...floor, type: camp }));

/**
 * `type` in `campTowerTypeRef` matches the `type` of the floors. From Monday to Saturday two
 * towers are open a day, such as 1 and 4 on days 1 and 4.
 */
export default {
  campTowerRef_1: floorsOf(1),
  campTowerRef_2: floorsOf(2),
  campTowerRef_3: floorsOf(3),
  campTowerRef_4: floorsOf(4),
  campTowerRef_5: floorsOf(5),
  campTowerRef_6: floorsOf(6),

  stageRef_68: towers[0].stages,
  stageRef_69: towers[1].stages,
  stageRef_70: towers[2].stages,
  stageRef_71: towers[3].stages,
  stageRef_72: towers[4].stages,
  stageRef_73: towers[5].stages,

  // All towers open on Sundays.
  campTowerTypeRef: [
    { type: 1, time: [1, 4, 7] },
    { type: 2, time: [2, 5, 7] },
    { type: 3, time: [3, 6, 7] },
    { type: 4, time: [1, 4, 7] },
    { type: 5, time: [2, 5, 7] },
    { type: 6, time: [3, 6, 7] },
  ],
} satisfies Tables;
