/*
 * Checks that `addScreens` gives a controller the entries listed under its class name, and refuses
 * a name that comes from two files.
 */
import { expect, it } from 'vitest';
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { addScreens, type Screens } from './added-screens';

class PanelHorseRace extends GamePanel<HorseRace> {}

class HorseRace extends GamePanelProxy {
  override getUIClass = () => PanelHorseRace;
  override getUrl = () => 'ui://赛马/组件_赛马';
}

/**
 * Holds both kinds of entry: the proxy class ends up as an instance on the controller, the
 * function stays callable.
 */
const screens = { HorseRace, openRace: (horse: number) => horse + 1 };

class CtrlStable extends CtrlBehavior {}

const controller = new CtrlStable() as CtrlStable & Screens<typeof screens>;

it('adds the screens and functions of features to a controller', () => {
  addScreens(controller, {
    'race/screens.ts': { CtrlStable: screens },
    'war/screens.ts': { CtrlBattle: { HorseShop: 1 } },
  });
  expect(controller.HorseRace).toBeInstanceOf(HorseRace);
  // `closeScreens` goes through `tmUI`, so a screen missing there would stay open after `exit`.
  expect([...controller.tmUI.values()], 'it closes them').toEqual([controller.HorseRace]);
  expect([controller.openRace(3), 'HorseShop' in controller]).toEqual([4, false]);
});

it('refuses two files that add the same name', () => {
  // Both files share one object: the same name is refused even if the class behind it is
  // identical.
  const added = { CtrlStable: { HorseRace } };
  expect(() => addScreens(controller, { 'a/screens.ts': added, 'b/screens.ts': added })).toThrow(
    'HorseRace stands in two files: a/screens.ts and b/screens.ts',
  );
});
