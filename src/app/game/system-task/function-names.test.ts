import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { DailyInstanceType } from '#app/enum/copies';
import { cityBuildings } from '#app/game/main-city/buildings';
import { bottomButtons } from '#app/game/main-ui/bottom-buttons';
import { LocalGame } from '#test/net/local-game';

/** Keys of the bottom bar that are always open. */
const alwaysOpen = ['city', 'world'];

// A function without a row counts as open, so a renamed one would open to everyone.
it('the table of functions has each name that buildings, the bottom bar and copies ask for', async () => {
  await LocalGame.enter();
  const names = new Set(DI.Ref.RefMgrfunctionOpenRef.getRefAll().map(({ name }) => name));
  const asked = [
    ...cityBuildings.map(({ key }) => key),
    ...bottomButtons.map(({ clickKey }) => clickKey).filter(key => !alwaysOpen.includes(key)),
    ...Object.values(DailyInstanceType),
  ];
  expect(asked.filter(name => !names.has(name))).toEqual([]);
});
