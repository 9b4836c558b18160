import { afterEach, expect, it, vi } from 'vitest';
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { FW } from '#framework/fw';
import { addScreens, type Screens, type WithPlaceholders } from './added-screens';
import { notOpenText } from './placeholder';

class PanelHorseRace extends GamePanel<HorseRace> {}

class HorseRace extends GamePanelProxy {
  static override __cname = 'HorseRace';
  override getUIClass = () => PanelHorseRace;
  override getUrl = () => 'ui://赛马/组件_赛马';
}

const screens = { HorseRace, openRace: (horse: number) => horse + 1 };

class CtrlStable extends CtrlBehavior {
  static override __cname = 'CtrlStable';
  override readonly toCome = ['HorseRace', 'openRace', 'HorseShop', 'openFeeding'] as const;
}

const controller = new CtrlStable() as WithPlaceholders<CtrlStable & Screens<typeof screens>>;
const showTip = vi.spyOn(FW, 'showTip');
afterEach(() => showTip.mockClear());

it('gives a controller what features add to it, and says of the rest that it is not open', () => {
  addScreens(controller, {
    'race/screens.ts': { CtrlStable: screens },
    'war/screens.ts': { CtrlBattle: { HorseShop: 1 } },
  });
  expect(controller.HorseRace).toBeInstanceOf(HorseRace);
  expect([...controller.tmUI.values()], 'it closes them').toEqual([controller.HorseRace]);
  expect([controller.openRace(3), showTip.mock.calls]).toEqual([4, []]);

  expect(controller.HorseShop.isLoad).toBe(false);
  controller.HorseShop.load();
  controller.openFeeding(3);
  expect(showTip.mock.calls).toEqual([[notOpenText], [notOpenText]]);
});

it('refuses two files that add the same name', () => {
  const added = { CtrlStable: { HorseRace } };
  expect(() => addScreens(controller, { 'a/screens.ts': added, 'b/screens.ts': added })).toThrow(
    'HorseRace stands in two files: a/screens.ts and b/screens.ts',
  );
});
