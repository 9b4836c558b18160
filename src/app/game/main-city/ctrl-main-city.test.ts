/*
 * Checks where the controller leads after login: to the city, to a small game, or nowhere. The
 * tests share one controller, one `versionData` and the stored progress marks, so the marks are
 * removed and the mocks reset before each test. Tests that depend on the game type or the edition
 * set them first.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { storage } from '#platform/host/storage';
import { createServices } from '#test/headless/create-services';
import { CtrlMainCity } from './ctrl-main-city';

createServices();
const city = CtrlMainCity.instance;
const { versionData } = DI.ModelMgr.ModelPublicData;
const enterBattle = vi.fn();

beforeEach(() => {
  vi.restoreAllMocks();
  enterBattle.mockClear();
  storage.remove(CtrlMainCity.passFirstMiniKey);
  storage.remove(CtrlMainCity.passFirstMiniKey2);
  vi.spyOn(DI.CtrlMgr, 'getCtrlZombieGame').mockResolvedValue({ enterBattle } as never);
  // Game 3 gets no controller here, so 'shootGame3' has to fall back to the city.
  vi.spyOn(DI.CtrlMgr, 'getCtrlGunMaster').mockResolvedValue(undefined);
});

it.each([
  { type: '', vest: 1, to: 'city' },
  { type: 'all', vest: 0, to: 'city' },
  { type: 'all', vest: 1, first: true, to: 'city' },
  { type: 'all', vest: 1, second: true, to: 'city' },
  { type: 'all', vest: 1, to: 'game' },
  { type: 'unheard of', vest: 1, to: 'city' },
  { type: 'shootGame3', vest: 1, to: 'city' },
  { type: 'shootGame1', vest: 1, second: true, force: true, to: 'game' },
  { type: 'all', vest: 0, force: true, to: 'game' },
  { type: '', vest: 1, force: true, to: 'nowhere' },
])(
  'after login, a player with %o enters the city or the small game',
  async ({ type, vest, first, second, force, to }) => {
    vi.spyOn(DI.ModelMgr.ModelPublicData, 'vestCode', 'get').mockReturnValue(vest);
    versionData.miniGameType = type;
    if (first) city.setPassFirstMiniFlag();
    if (second) city.setPassFirstMiniFlag2();
    const enterCity = vi.spyOn(city, 'try2MainCity').mockResolvedValue(true);
    await city.try2EnterGame(force);
    // Comparing both counts also catches a player sent to two places, and proves the last case:
    // forced without a game, it gives [0, 0].
    expect([enterCity.mock.calls.length, enterBattle.mock.calls.length]).toEqual([
      Number(to === 'city'),
      Number(to === 'game'),
    ]);
  },
);

it('starts the small game again after an update', () => {
  vi.spyOn(DI.ModelMgr.ModelPublicData, 'vestCode', 'get').mockReturnValue(1);
  versionData.miniGameType = 'all';
  city.setPassFirstMiniFlag();
  expect(city.isPassFirstMiniFlag()).toBe(true);
  // The saved mark is the key plus the version at that time, so it no longer equals the mark
  // computed now.
  versionData.version = '9.9.9';
  expect(city.isPassFirstMiniFlag()).toBe(false);
});

it("dispatches the front view even if it hasn't changed", () => {
  const heard = vi.fn();
  DI.DIEvent.addEvent(DIEventType.MAINCITY_TYPE_CHANGE, city, heard);
  city.mianCityUiType = MainCityUiType.Stage;
  city.mianCityUiType = MainCityUiType.Stage;
  expect(heard.mock.calls).toEqual([[MainCityUiType.Stage], [MainCityUiType.Stage]]);
});
