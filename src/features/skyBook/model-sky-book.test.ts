/*
 * Checks the sky book's model against a local game: how stratagems are sorted and stacked, and how
 * the state of a study slot is derived. Each test enters a fresh game and writes records straight
 * into it, so nothing carries over.
 */
import { beforeEach, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdAppreciateType } from '#app/generated/enums';
import { clock } from '#test/headless/clock';
import { LocalGame } from '#test/net/local-game';
import { SlotState } from './reading/appreciation';

const [fire, castle, flood] = [2_200_001, 2_200_002, 2_200_003];
const { normal, vip } = CmdAppreciateType;

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['sky-book'] });
});

const model = () => DI.ModelMgr.ModelSkyBook;
const own = (...ploys: [refId: number, star: number, use: boolean][]) =>
  game.change(({ records }) => {
    for (const [at, [refId, star, use]] of ploys.entries()) {
      // Unique ids follow the order of the arguments, starting at 1, so the expected lists below
      // name positions in the call.
      records.CmdSkyBookPloyVO.put({ uniqueId: at + 1, refId, star, use, new: false });
    }
  });

test('stratagems have different orders in the bag and in pickers; unknown ones are left out', () => {
  own([castle, 4, false], [flood, 2, false], [fire, 0, true], [2_299_000, 5, false], [flood, 2, false]);
  // Number 3 is in use and comes first. In the bag the higher star follows, and of the two equal
  // ones the higher unique id leads. Number 4 has no row in the tables and is missing.
  expect(model().tlSkyBookPloy.map(({ uniqueId }) => uniqueId)).toEqual([3, 1, 5, 2]);
  expect(model().tlSortSkyBookPloy.map(({ uniqueId }) => uniqueId)).toEqual([3, 5, 2, 1]);
  // Equal stratagems share a stack, so the two with 2 stars form one; the one in use isn't
  // stacked.
  const stacks = model().tlCmdBagSortSkyBookPloy.map(({ refId, star, ploys }) => [refId, star, ploys.length]);
  expect(stacks).toEqual([
    [castle, 4, 1],
    [flood, 2, 2],
  ]);
  expect([model().getSkyBookPloy(4), model().getCmdSkyBookPloyVO(flood)?.uniqueId]).toEqual([null, 2]);
});

test.each([
  ['a free desk', { use: false, type: normal }, -1, SlotState.free],
  ['a closed one', { use: false, type: vip }, -1, SlotState.locked],
  ['a privilege to the last second', { use: false, type: vip }, 0, SlotState.free],
  ['a second too early', { use: true, lastUpdateApprecaiteNum: 3598 }, 0, SlotState.reading],
  ['the end', { use: true, lastUpdateApprecaiteNum: 3600 }, 0, SlotState.done],
])('detects the state of %s', (_case, slot, privilege, state) => {
  const now = Math.floor(clock.now / 1000);
  game.change(({ records, id }) => {
    // The end of the privilege is relative to now: -1 has just run out, while 0 still counts.
    records.CmdSkyBookVO.put({ playerId: id, appreciateLevel: 2, vipEndTime: now + privilege });
  });
  // The last update is now, so no time has added points and the stored number alone decides: 3598
  // of 3600 is still reading, 3600 is done.
  const desk = {
    position: 1,
    quality: 3,
    type: normal,
    totalAppreciateNum: 3600,
    lastUpdateApprecaiteNum: 0,
    lastUpdateAppreciateTime: now,
    ...slot,
  };
  expect(model().getCmdAppreciateMessageState(desk)).toBe(state);
});
