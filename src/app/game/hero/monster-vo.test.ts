/*
 * Compares the values that `MonsterVO` calculates with those in the records of a local game, and
 * checks the rules behind them: growth, level limits, percentages and runes. Entering the game
 * comes first, because heroes look up their rows through `DI`, whether or not they have a record.
 */
import { beforeAll, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterSkillVO } from '#app/generated/messages';
import { FightPowerUtils } from '#app/utils/attributes/fight-power-utils';
import { withDefaults } from '#sandbox/core/wire';
import { LocalGame } from '#test/net/local-game';
import { MonsterVO } from './monster-vo';

beforeAll(async () => {
  await LocalGame.enter();
});

const { zhaoYun } = HeroId;

test('client and server calculate the same power', () => {
  const heroes = DI.CacheMgr.getTlCmdHero();
  expect(heroes).not.toEqual([]);
  for (const hero of heroes) {
    const { monsterRefId, level, star, skill, caste } = hero;
    const vo = new MonsterVO(monsterRefId, level, star, skill, hero, caste);
    expect(vo.getFightValue()).toBe(vo.getPower());
    // `getProOfType` rounds the server's value for display, so the calculated one is rounded in
    // the same way.
    const attack = Math.round(vo.getBaseProByType(AttributeType.atk));
    expect(vo.getProOfType(AttributeType.atk)).toMatchObject({ value: attack, name: '攻击' });
  }
});

test('a hero gets stronger with each level, star, rank and skill level', () => {
  const skills = (level: number): CmdMonsterSkillVO[] => [{ skillRefId: 1221, level }];
  const powers = [
    new MonsterVO(zhaoYun),
    new MonsterVO(zhaoYun, 2),
    new MonsterVO(zhaoYun, 2, 2),
    new MonsterVO(zhaoYun, 2, 2, [], undefined, 1),
    new MonsterVO(zhaoYun, 2, 2, skills(1), undefined, 1),
    new MonsterVO(zhaoYun, 2, 2, skills(2), undefined, 1),
  ].map(hero => hero.fightValue);
  // Dropping duplicates and sorting leaves the list unchanged only if each power exceeds the one
  // before: [5, 5, 7] would become [5, 7].
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));
});

test('heroes have attributes without gear, unknown ids have none, and HP count less than attack', () => {
  expect(FightPowerUtils.getMonsterAttack(zhaoYun, 1, 1, 0)).toBeGreaterThan(0);
  expect(FightPowerUtils.getMonsterSpeed(899999, 1, 1, 0)).toBe(-1);
  // HP count a fifth of attack.
  expect(FightPowerUtils.getScoreValue({ type: AttributeType.maxHp, incValue: 100 })).toBe(400);
});

test.each([
  ['the rank', 5, 0, 20],
  ['the next rank', 5, 1, 40],
  ['the star, with the highest rank for it', 5, 5, 120],
])('%s limits the level', (_limit, star, caste, level) => {
  expect(
    new MonsterVO(zhaoYun, 1, star, [], undefined, caste).getBaseProByType(AttributeType.levelLimit),
  ).toBe(level);
});

test('percentages are formatted as such', () => {
  const configInfo = { configInfos: [{ refId: AttributeType.critRate, value: 1234 }], monsterPower: 7 };
  const vo = new MonsterVO(zhaoYun, 1, 1, [], withDefaults('CmdMonsterVO', { configInfo }));
  // The record counts in hundredths of a percent: 1234 / 100 gives 12.34. Attack is missing from
  // its list and isn't calculated instead.
  expect(vo.getProOfType(AttributeType.critRate)?.value).toBe('12.34%');
  expect(vo.getProOfType(AttributeType.atk)).toBeUndefined();
});

test('of several runes with the same skill, only the best counts', () => {
  // The best rune, with level 3, is in the middle, so taking the first or the last one would fail.
  const runes = [2, 3, 1].map(level => ({ propertyRefId: [], skill: [{ skillRefId: 1221, level }] }));
  const skillPower = (rune: typeof runes) =>
    new MonsterVO(zhaoYun, 1, 1, [], withDefaults('CmdMonsterVO', { rune })).getSkillPower();
  expect(skillPower(runes)).toBe(skillPower([runes[1]]));
  // Shows that the level matters; otherwise the check above would also pass if runes added
  // nothing.
  expect(skillPower(runes)).toBeGreaterThan(skillPower([runes[0]]));
});
