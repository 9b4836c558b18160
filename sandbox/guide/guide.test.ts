/*
 * Requests the second part of the opening battle as a new player and checks the very last attack
 * in its report, the one that `isTurningPoint` selects seeds for.
 */
import { expect, it } from 'vitest';
import { HeroId } from '#app/enum/hero-id';
import { findRow } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';

it('The opening battle ends with an active skill of Zhang Fei that kills enemies, but not Lü Bu', () => {
  const { report } = enterAsNewRole().ask('CmdGuideBattleReqMsg', { stagetRefId: 33_000_002 });
  const actions = report!.tlCmdBattleCombat.flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction);
  const last = actions.flatMap(({ attackAction }) => attackAction ?? []).at(-1)!;
  const { skillRefId, level } = last.skill;
  expect(last.actionMonster.monsterRefId).toBe(HeroId.zhangFei);
  // Levels of a skill are consecutive rows: level 3 of skill 100 has id 102.
  expect(findRow('skillRef', skillRefId + level - 1, 'id')!.skillType[0]).toBeGreaterThan(1);
  const fallen = last.affectedMonster.filter(({ curHp }) => !curHp).map(({ monsterRefId }) => monsterRefId);
  expect(fallen.length).toBeGreaterThan(0);
  // `curHp` may be missing instead of 0, hence the negation above.
  expect(fallen).not.toContain(HeroId.luBu);
});
