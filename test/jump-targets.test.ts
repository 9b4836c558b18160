/*
 * Checks two tables against the code that opens screens. One `LocalGame` with each server feature
 * and each feature bundle is entered while the file loads, because the cases of `it.each` are
 * built from its tables. Each case follows one jump and looks for the tip that the function isn't
 * open.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { notOpenText } from '#app/game/tip/ctrl-tip';
import { clock } from './headless/clock';
import { screensSettled } from './headless/screens';
import { LocalGame } from './net/local-game';

const features = Object.values(import.meta.glob('../src/features/*/index.ts'));

const game = await LocalGame.enter({ features: ['*'] });
await Promise.all(features.map(load => load()));

/**
 * An entry without a target yields an empty array, so `flatMap` drops it and it gets no case. A
 * `jumpClass` without a row in the function table serves as its own name.
 */
const ways = DI.Ref.RefMgrgetAwayRef.getRefAll().flatMap(({ id, jumpClass }) => {
  const open = jumpTarget(jumpClass);
  const { name = jumpClass } = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', jumpClass) ?? {};
  return open ? [{ id, name, open }] : [];
});

beforeAll(() => {
  game.change(({ role }) => Object.assign(role, { level: 200, vipLevel: 15 }));
});

it.each(ways)('jump $id opens $name', async ({ id, open }) => {
  await clock.during(open({ id, parameter: undefined }));
  await screensSettled();
  expect(game.tips).not.toContain(notOpenText);
});

it('every function of the table can be opened', () => {
  const closed = DI.Ref.RefMgrfunctionOpenRef.getRefAll().filter(({ refId }) => !jumpTarget(refId));
  expect(closed.map(({ refId, name }) => `${name} (${refId})`)).toEqual([]);
});
