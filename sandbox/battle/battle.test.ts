/*
 * Tests `fight` through the reports it returns. Most checks share 300 battles between random
 * armies, fought once when the module loads, and walk through their actions in order while
 * tracking each fighter's state. A coverage test then proves that these battles contain every kind
 * of action, buff and skill, so the checks before it aren't passing on missing cases. The last
 * tests fight battles of their own to check length and the training stage.
 */
import { describe, expect, it } from 'vitest';
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType, SKILL_FIRE_TYPE } from '#app/enum/fight';
import { HeroId } from '#app/enum/hero-id';
import { BattleUtil } from '#app/game/battle/battle-util';
import { ActionType, CmdDamageEffect } from '#app/generated/enums';
import type { CmdBattleAction, CmdBattleReportVO, CmdMonsterBattleInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { Random } from '#sandbox/core/random';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import { armyOf, stageArmy } from './armies';
import type { Army } from './army';
import { fight } from './battle';

/**
 * Heroes for the tests that need a fixed team.
 */
const { zhaoYun, luBu, zhangFei, zhugeLiang, huangYueying, daQiao } = HeroId;

/**
 * Values of `type` in `monsterRef`. Each team gets one hero of each; the fifth hero may have any
 * type.
 */
const classes = [1, 2, 4, 5];
/** Milliseconds after which the replay aborts an action. */
const maxActionTime = 6000;

/** Heroes above this HP are bosses, which no team can match. */
const maxHeroHp = 10_000;
/**
 * One base effect above the limit is enough. Exactly 10,000 HP still counts as a hero, and an
 * effect without `incValue` counts as 0.
 */
const isBoss = ({ baseEffect }: RefRow<'monsterRef'>): boolean =>
  baseEffect.some(({ type, incValue = 0 }) => type === AttributeType.maxHp && incValue > maxHeroHp);
/** Excludes stage soldiers, which have no active skill. */
const heroes = rows('monsterRef').rows.filter(hero => hero.skill.length > 1 && !isBoss(hero));
const heroesOf = (type: number) => heroes.filter(hero => hero.type === type).map(({ refId }) => refId);

/** Returns a random team with one hero of each class and one more, the sturdiest in front. */
function anyTeam(random: Random): number[] {
  const team = classes.map(type => random.pick(heroesOf(type)));
  // Leaves out the heroes already picked, so no team has the same hero twice.
  const others = heroes.filter(({ refId }) => !team.includes(refId));
  // `armyOf` assigns locations by position in this list, so the two lowest types get locations 1
  // and 2, the front row.
  return [...team, random.pick(others).refId].sort(
    (a, b) => getRow('monsterRef', a).type - getRow('monsterRef', b).type,
  );
}

/** Returns a random army with all kinds of helpers, and sometimes with reinforcements. */
function anyArmy(random: Random, playerId: number): Army {
  const army = armyOf(anyTeam(random), { playerId, level: 1 + random.below(100), caste: 3 });
  const beauties = [1600001, 1600002, 1600003].map(refId => ({ refId, skillLevel: 1 }));
  // The limit is rolled anew for each hero and lies between 2 and 7. Places 0 and 1 therefore
  // start at once, while place 4 arrives in round 2 if the roll gives 2, 3 or 4. The slices below
  // keep three to zero beauties and two to zero ploys.
  return {
    ...army,
    heroes: army.heroes.map((entry, place) => ({ ...entry, round: place < 2 + random.below(6) ? 0 : 2 })),
    beast: { refId: random.pick([1100001, 1100002]), skillLevel: 1 },
    beauties: beauties.slice(random.below(4)),
    ploys: [2200001, 2200002].slice(random.below(3)).map(refId => ({ refId, star: 0 })),
  };
}

function actionsOf({ tlCmdBattleCombat }: CmdBattleReportVO): CmdBattleAction[] {
  return tlCmdBattleCombat.flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction);
}

/**
 * The checks of HP and buffs rely on this list being in the order in which the states occur.
 */
const statesOf = (action: CmdBattleAction) => BattleUtil.getHeroInfoLst(action, true).map(({ info }) => info);
const skillOf = ({ attackAction }: CmdBattleAction) =>
  attackAction && findRow('skillRef', attackAction.skill.skillRefId, 'id');

/**
 * All armies draw from this one generator, one after the other. An additional draw in `anyArmy` or
 * `anyTeam` changes every later army, and with it what the coverage test finds. The fights
 * themselves use their own seeds, 0 to 299.
 */
const random = new Random(1);
const reports = Array.from({ length: 300 }, (_, seed) =>
  fight({
    left: anyArmy(random, 1),
    right: anyArmy(random, 2),
    seed,
    fightType: enumBattleType.stage,
    report: { battleStartTime: 1_000_000 },
  }),
);

describe('a battle report', () => {
  it('gives every fighter a unique id and location', () => {
    for (const { leftBattleInfo, rightBattleInfo } of reports) {
      const sides = [leftBattleInfo.monsterInfo, rightBattleInfo.monsterInfo];
      const ids = sides.flat().map(({ id }) => id);
      expect(new Set(ids).size).toBe(ids.length);
      for (const side of sides) {
        // Drops location 0, which means off the field and is no place that two fighters could
        // compete for.
        const places = side.map(({ location }) => location).filter(Boolean);
        expect(new Set(places).size).toBe(places.length);
        expect(places.every(place => place >= 1 && place <= 5)).toBe(true);
      }
    }
  });

  it('plans enough time for the replay of each action', () => {
    for (const report of reports) {
      const actions = actionsOf(report);
      expect(actions[0].curTime).toBeGreaterThan(report.battleStartTime);
      for (const [index, { curTime, round }] of actions.entries()) {
        const next = actions[index + 1];
        const end = next?.curTime ?? report.battleEndTime;
        expect(end).toBeGreaterThan(curTime);
        // Charges take longer, since the replay waits for each of their passes. So do reinforcements between two
        // rounds.
        const isCharge = skillOf(actions[index])?.type === SKILL_FIRE_TYPE.MANY_NEAR;
        // The last action has no `next`, so it only needs to end after it starts. The same goes
        // for the last action of a round.
        if (!isCharge && next?.round === round) expect(end - curTime).toBeLessThan(maxActionTime);
      }
    }
  });

  it('contains the correct HP after each step', () => {
    for (const report of reports) {
      const { leftBattleInfo, rightBattleInfo, winPlayerId } = report;
      const fighters = [...leftBattleInfo.monsterInfo, ...rightBattleInfo.monsterInfo];
      const lives = new Map(fighters.map(({ id, curHp }) => [id, curHp]));
      for (const action of actionsOf(report)) {
        // Skips id 0, the placeholder for actors that aren't on the field.
        for (const { id, maxHp, curHp, value, hpRecover } of statesOf(action).filter(({ id }) => id)) {
          const before = lives.get(id)!;
          // `hpRecover` serves as the index: 0 changes nothing, 1 heals and 2 hurts. The result is
          // then clamped: a hit of 150 on 100 HP gives 0, and healing 100 at 950 of 1000 HP gives
          // 1000.
          const change = [0, value, -value][hpRecover];
          expect(curHp).toBe(Math.min(Math.max(before + change, 0), maxHp));
          lives.set(id, curHp);
        }
      }
      const beaten = winPlayerId === 1 ? rightBattleInfo : leftBattleInfo;
      // A battle that ends before round 15 must leave no loser standing. In round 15, survivors on
      // the losing side are accepted.
      if (actionsOf(report).at(-1)!.round < 15) {
        expect(beaten.monsterInfo.filter(({ id }) => lives.get(id))).toEqual([]);
      }
    }
  });

  it('contains no action of fighters that are absent, defeated or stunned', () => {
    for (const report of reports) {
      const { leftBattleInfo, rightBattleInfo } = report;
      const fighters = [...leftBattleInfo.monsterInfo, ...rightBattleInfo.monsterInfo];
      const arrivals = new Map(fighters.map(({ id, round }) => [id, round]));
      const last = new Map<number, CmdMonsterBattleInfo>();
      for (const action of actionsOf(report)) {
        const actor = action.attackAction?.actionMonster.id;
        if (actor) {
          // Reads the state from before this action, because `last` is only updated further down.
          // A fighter without an earlier state counts as alive and free of buffs.
          const { curHp = 1, buff = [], deBuff = [] } = last.get(actor) ?? {};
          expect(curHp).toBeGreaterThan(0);
          const kinds = [...buff, ...deBuff].map(
            held => findRow('skillEffectRef', held.skillEffectRefId, 'id')!.type,
          );
          expect(kinds.filter(kind => getRow('skillBuffRef', kind, 'id').stops)).toEqual([]);
        }
        for (const state of statesOf(action)) {
          // Fighters present from the beginning have round 0, which passes for any action.
          if (state.id) expect(arrivals.get(state.id)).toBeLessThanOrEqual(action.round);
          last.set(state.id, state);
        }
      }
    }
  });

  it('contains correct statistics of damage and healing', () => {
    for (const report of reports) {
      const sums = { damage: 0, damageTaken: 0, recover: 0 };
      for (const entry of report.statistics) {
        for (const key of Object.keys(sums) as (keyof typeof sums)[]) sums[key] += entry[key];
      }
      const states = actionsOf(report).flatMap(statesOf);
      // Adds up `actualValue`, not the `value` of the HP test, which can exceed the HP that a
      // target has left.
      const sumOf = (kind: number) =>
        states
          .filter(({ hpRecover }) => hpRecover === kind)
          .reduce((sum, { actualValue }) => sum + actualValue, 0);
      // Both damage totals must equal the same sum, since each hit counts once for the side that
      // deals it and once for the side that takes it.
      expect(sums).toEqual({ damage: sumOf(2), damageTaken: sumOf(2), recover: sumOf(1) });
    }
  });

  it('is reproducible with the same seed', () => {
    const options = { left: armyOf([zhaoYun]), right: armyOf([luBu]), fightType: enumBattleType.stage };
    expect(fight({ ...options, seed: 3 })).toEqual(fight({ ...options, seed: 3 }));
    // Guards against a seed that is ignored, which the line above wouldn't notice.
    expect(fight({ ...options, seed: 3 })).not.toEqual(fight({ ...options, seed: 4 }));
  });
});

it('random battles contain every kind of action, effect, buff and skill', () => {
  const actions = reports.flatMap(actionsOf);
  const seen = {
    actions: new Set(actions.map(({ type }) => type)),
    fireTypes: new Set(
      actions.map(action => (action.type === ActionType.monster ? skillOf(action)?.type : undefined)),
    ),
    marks: new Set(
      actions
        .flatMap(statesOf)
        .flatMap(({ damageEffectInfo }) => damageEffectInfo.map(mark => mark.damageEffct)),
    ),
    buffs: new Set(
      actions
        .flatMap(({ buffAction, reliveAction }) => [
          ...buffAction,
          ...reliveAction.flatMap(({ monster }) => monster.buff.map(buff => ({ buff }))),
        ])
        .map(({ buff }) => findRow('skillEffectRef', buff.skillEffectRefId, 'id')!.type),
    ),
    skills: new Set(actions.map(action => skillOf(action)?.name)),
  };
  const { monster, magicCube, updateMagicCubePower, maid, skyBook } = ActionType;
  // `sort` without a comparator orders numbers as text, and the expected list isn't sorted here,
  // so its members must stand in that order.
  expect([...seen.actions].sort()).toEqual([monster, magicCube, updateMagicCubePower, maid, skyBook]);
  const { NORMAL, FLY, AOE, MANY_NEAR } = SKILL_FIRE_TYPE;
  // Other values are allowed, because actions that aren't of type `monster` add `undefined` to the
  // set.
  expect([...seen.fireTypes]).toEqual(expect.arrayContaining([NORMAL, FLY, AOE, MANY_NEAR]));
  const { MISS, IMMUNE, SHIELD_VALUE, CRIT } = CmdDamageEffect;
  expect([...seen.marks].sort()).toEqual([MISS, IMMUNE, SHIELD_VALUE, CRIT].sort());
  // Compares with the whole table, so a new row in `skillBuffRef` fails here until some random
  // battle applies that buff.
  expect([...seen.buffs].sort()).toEqual(
    rows('skillBuffRef')
      .rows.map(({ id }) => id)
      .sort(),
  );
  expect(actions.some(action => skillOf(action)?.attackTimes)).toBe(true);
  expect(actions.some(({ reliveAction }) => reliveAction.length)).toBe(true);
  const fighters = reports.flatMap(({ rightBattleInfo }) => rightBattleInfo.monsterInfo);
  expect(fighters.some(({ round }) => round > 0)).toBe(true);
  // `skill[1][0]` is the id of the active skill. Skills are compared by name, so any row with the
  // same name counts as seen.
  const skills = new Set(heroes.map(({ skill }) => findRow('skillRef', skill[1][0], 'id')!.name));
  expect([...skills].filter(name => !seen.skills.has(name))).toEqual([]);
});

it('battles between equal teams take 30 to 60 seconds', () => {
  // A separate generator keeps these teams independent of the shared reports.
  const random = new Random(2);
  const lengths = Array.from({ length: 300 }, (_, seed) => {
    const [left, right] = [1, 2].map(playerId => armyOf(anyTeam(random), { playerId, level: 30, caste: 3 }));
    // No start time is passed, so `battleEndTime` is read as the length of the battle in
    // milliseconds.
    return fight({ left, right, seed, fightType: enumBattleType.stage }).battleEndTime / 1000;
  }).sort((a, b) => a - b);
  // Ignores the six shortest and longest of the 300 battles.
  expect(lengths[6]).toBeGreaterThan(30);
  // Together with the line above, this covers the 288 battles from index 6 to 293.
  expect(lengths.at(-7)).toBeLessThan(60);
});

it('the training ground shows all kinds of actions', () => {
  const stage = getRow('stageRef_8', 802510, 'stageRefId');
  // This army has no beast, beauties or ploys, so actions of such helpers must come from the
  // stage's `enemyHelp`.
  const left = armyOf([zhangFei, zhaoYun, zhugeLiang, huangYueying, daQiao], {
    playerId: 1,
    level: 30,
    star: 6,
    caste: 2,
  });
  const report = fight({ left, right: stageArmy(stage), seed: 1, fightType: stage.fightType });
  expect(new Set(actionsOf(report).map(({ type }) => type)).size).toBe(5);
});
