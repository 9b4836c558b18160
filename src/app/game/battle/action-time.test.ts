/*
 * Checks the duration of an action against small tables, with one case per rule: walking, dying,
 * several targets, revival, passive skills and entrances. Each case overrides a few defaults, from
 * which the test builds an action, and the gap between actions is added to the expected time.
 */
import { expect, test } from 'vitest';
import { SITE_TYPE, SKILL_FIRE_TYPE } from '#app/enum/fight';
import { ActionType } from '#app/generated/enums';
import type { CmdBattleAction, CmdMaidInfo } from '#app/generated/messages';
import type { FindRow } from '#app/utils/attributes/fight-power-property';
import { actionTime } from './action-time';

const common = { id: 1, skillType: [0], site: SITE_TYPE.TARGET, playTime: 600 };
/**
 * Skill 1 is a plain blow, skill 2 strikes its targets one after another, and skill 3 is passive.
 */
const tables: Record<string, Record<string, unknown>[]> = {
  skillRef: [
    common,
    { ...common, id: 2, skillType: [2], castDelay: 200, type: SKILL_FIRE_TYPE.MANY_NEAR },
    { ...common, id: 3, skillType: [1] },
  ],
  maidSkillRef: [{ refId: 9, skillRefId: 1 }],
};
const findRow = ((table: string, value: number, column: string) =>
  tables[table].find(row => row[column] === value)) as FindRow;

const { monster, magicCube, maid, skyBook } = ActionType;
/** Milliseconds between two actions. */
const actionGap = 20;

interface Attack {
  type?: ActionType;
  skill?: number;
  /** HP of each target after the attack. */
  targetHp?: number[];
  round?: number;
  revives?: boolean;
  beauties?: number;
}

// A blow takes 250 for the way and 600 to play, and a death adds 1500. Skill 2 also waits 200, so
// each target takes 1050 and three take 3150. If the first falls, 1050 + 1500 = 2550 ends earlier
// and changes nothing; if the last falls, the total is 4650.
test.each<[string, Attack, number]>([
  ['a blow with the way to the target', {}, 850],
  ['a deadly blow', { targetHp: [0] }, 2350],
  ['a charge at three targets', { skill: 2, targetHp: [5, 5, 5] }, 3150],
  ['one whose first target falls while it goes on', { skill: 2, targetHp: [0, 5, 5] }, 3150],
  ['one whose last target falls', { skill: 2, targetHp: [5, 5, 0] }, 4650],
  ['a revival', { revives: true }, 1850],
  ['a passive skill', { skill: 3 }, 0],
  ['what happens before the first round', { round: 0 }, 0],
  ['a divine beast, which does not walk', { type: magicCube }, 600],
  ['a beauty with her entrance', { type: maid }, 1800],
  ['two beauties', { type: maid, beauties: 2 }, 3400],
  ['a ploy', { type: skyBook }, 1600],
])('%s', (_, { type = monster, skill = 1, targetHp = [5], round = 1, revives, beauties = 1 }, time) => {
  // Effect ids are the skill's id times 100 plus 1, because only targets whose effect belongs to
  // the skill are counted.
  const action = {
    type,
    round,
    reliveAction: revives ? [{}] : [],
    attackAction: {
      skill: { skillRefId: skill },
      affectedMonster: targetHp.map((curHp, id) => ({ id, curHp, skillEffectRefId: skill * 100 + 1 })),
    },
  } as unknown as CmdBattleAction;
  // Only the first beauty, at site 0, matches the row in maidSkillRef. With a second one present,
  // the longer joint entrance applies.
  const maids = Array.from({ length: beauties }, (_, site) => ({ refId: 9 + site, site }) as CmdMaidInfo);
  expect(actionTime(action, maids, findRow)).toBe(time + actionGap);
});
