import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { sheetsInUse } from '#platform/look/drawings/shared-sheets';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';

it('the next battle is there before the player begins it, and goes again when he turns to something else', async () => {
  await LocalGame.enter();
  const { next } = DI.CtrlMgr.CtrlBattle;
  const stageRefId = DI.ModelMgr.ModelStage.getBattleStageId()!;
  const prepare = () => clock.during(next.prepare(stageRefId));
  // What every battle uses stays for the next one.
  await prepare();
  next.forget();
  const before = sheetsInUse();
  await prepare();
  const ready = sheetsInUse();
  expect(ready).toBeGreaterThan(before);
  await prepare();
  expect(sheetsInUse()).toBe(ready);
  next.forget();
  expect(sheetsInUse()).toBe(before);
});
