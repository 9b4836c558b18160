/*
 * Counts the sheets in use to show that preloading takes some and that releasing gives back the
 * same number.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { sheetsInUse } from '#platform/look/drawings/shared-sheets';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';

it('preloads the next battle, and releases it when the player opens another feature', async () => {
  await LocalGame.enter();
  const { next } = DI.CtrlMgr.CtrlBattle;
  const stageRefId = DI.ModelMgr.ModelStage.getBattleStageId()!;
  const prepare = () => clock.during(next.prepare(stageRefId));
  // Loads the packages of every battle, which stay loaded.
  await prepare();
  // Also forgets the stage; otherwise the next prepare would return at once.
  next.release();
  const before = sheetsInUse();
  await prepare();
  const ready = sheetsInUse();
  expect(ready).toBeGreaterThan(before);
  // The same stage again returns early, so the count must not grow.
  await prepare();
  expect(sheetsInUse()).toBe(ready);
  next.release();
  expect(sheetsInUse()).toBe(before);
});
