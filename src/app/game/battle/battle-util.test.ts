/*
 * Runs the static helpers of `BattleUtil` on one hand-made action, with small fakes for the effect
 * table, the settings and the battle speed instead of a loaded game. The fighters' ids tell which
 * part of the action a state came from, so a list of ids shows both the selection and the order.
 */
import { beforeAll, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import type { CmdBattleAction, CmdMonsterBattleInfo, CmdSkyBookPloyInfo } from '#app/generated/messages';
import { BattleUtil } from './battle-util';

/**
 * Dividing by 100 and rounding down gives the skill: 301 for 30102 and 30103, but 302 for 30203.
 * The attack below uses skill 301.
 */
const hiddenOnActor = 30102;
const joined = 30103;
const ofOtherSkill = 30203;

beforeAll(() => {
  const effects = [
    { id: hiddenOnActor, hideActionEff: 1 },
    { id: joined, joinToAfter: 1 },
    { id: ofOtherSkill, joinToAfter: 1 },
  ];
  const RefMgrskillEffectRef = { getRef: (_id: string, id: number) => effects.find(row => row.id === id) };
  DI.Ref = { RefMgrskillEffectRef, setting: () => 4 } as never;
  DI.ModelMgr = { Modelbattle: { battleSpeed: 2 } } as never;
});

function fighter(id: number, skillEffectRefId = 0, index?: number): CmdMonsterBattleInfo {
  return { id, skillEffectRefId, index } as CmdMonsterBattleInfo;
}

function buff(id: number, skillEffectRefId: number) {
  return { buff: { skillEffectRefId }, actionMonster: null, affectedMonster: fighter(id) };
}

const action = {
  attackAction: {
    actionMonster: fighter(1, 0, 5),
    affectedMonster: [fighter(1, hiddenOnActor), fighter(2, hiddenOnActor), fighter(3, ofOtherSkill)],
    changeHpMonster: [fighter(4, 0, 1)],
    skill: { skillRefId: 301 },
  },
  buffAction: [buff(5, joined), buff(6, ofOtherSkill), buff(7, hiddenOnActor)],
  changeHpAction: { affectedMonster: [fighter(8, 0, 5)] },
  reliveAction: [{ monster: fighter(9, 0, 3) }],
  removeBuffAction: [buff(10, joined)],
} as unknown as CmdBattleAction;

test('returns the states of an action in the order in which they arise', () => {
  const ids = (withAffected?: boolean) =>
    BattleUtil.getHeroInfoLst(action, withAffected).map(({ type, info }) => `${type} ${info.id}`);
  // A missing index counts as 0, so the buffs come first. Fighters 1 and 8 share index 5 and keep
  // the order in which they were added, because the sort is stable.
  expect(ids()).toEqual([
    'Buff_Affected 5',
    'Buff_Affected 6',
    'Buff_Affected 7',
    'RemoveBuff_Affected 10',
    'Attack_ChangeHp 4',
    'Relive 9',
    'Attack_Action 1',
    'ChangeHp 8',
  ]);
  expect(ids(true).slice(0, 3)).toEqual(['Attack_Affected 1', 'Attack_Affected 2', 'Attack_Affected 3']);
  expect(BattleUtil.getHeroInfoLst({ type: 88 })).toEqual([]);
});

test("returns the fighters with visible effects of the attack's own skill", () => {
  // Fighter 1 is the actor, on whom the effect is hidden, while 2 shows the same one. 3 and 6 have
  // effects of skill 302, and the effect of 7 lacks `joinToAfter`.
  expect([...BattleUtil.getAfterMonster(action).keys()]).toEqual([2, 5, 10]);
});

// The last row is past both rounds, so the 4 from the faked setting is added: 5 + 4 - 6 = 3.
test.each([
  [3, 5, 1, 2],
  [3, 5, 3, 0],
  [1, 5, 4, 1],
  [1, 5, 6, 3],
])(
  'a ploy of the rounds %i and %i comes in round %i after %i rounds',
  (firstRound, releaseRound, round, left) => {
    expect(BattleUtil.getNextSky({ firstRound, releaseRound } as CmdSkyBookPloyInfo, round)).toBe(left);
  },
);

test('Movements take half the time at double speed.', () => {
  expect(BattleUtil.instance.getTimeByNormalAction(1500)).toBe(750);
});
