import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { DailyInstanceType } from '#app/enum/copies';
import { cityBuildings } from '#app/game/main-city/buildings';
import { bottomButtons } from '#app/game/main-ui/bottom-buttons';
import { LocalGame } from '#test/net/local-game';

/** Buttons of the bottom bar that are always unlocked. */
const alwaysOpen = ['city', 'world'];

// A function without a row counts as unlocked, so a wrong name would unlock it for all players.
it('the table of functions contains all names that buildings, the bottom bar and copies use', async () => {
  await LocalGame.enter();
  const names = new Set(DI.Ref.RefMgrfunctionOpenRef.getRefAll().map(({ name }) => name));
  const asked = [
    ...cityBuildings.map(({ key }) => key),
    ...bottomButtons.map(({ clickKey }) => clickKey).filter(key => !alwaysOpen.includes(key)),
    ...Object.values(DailyInstanceType),
  ];
  expect(asked.filter(name => !names.has(name))).toEqual([]);
});
