/*
 * Taps the buttons of the bottom bar and checks what follows: the events sent, the selected
 * button, badges and locks. `heard` collects three kinds of events by name in a single list, so
 * their order can be compared too. Before each test the role returns to level 1 and the bar is
 * loaded again; other role data, such as the guild, stays as it was.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { UIMgr } from '#framework/ui/ui-mgr';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { bottomButtons, MainUIBottomKeyName } from './bottom-buttons';
import type { MainUIBottom } from './main-ui-bottom';

const { Bag, City, Copy, Hero, Lol, Pet, War } = MainUIBottomKeyName;

let game: LocalGame;
let bar: MainUIBottom;
const heard = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter();
  bar = DI.CtrlMgr.CtrlMainUI.mianUIBottom;
  for (const type of ['OPEN_FIRST_LAYER', 'GOTO_CITY', 'GOTO_AUTOBATTLE'] as const) {
    DI.DIEvent.addEvent(DIEventType[type], heard, () => heard(type));
  }
});

beforeEach(async () => {
  game.change(({ role }) => {
    role.level = 1;
  });
  // With the buildings taken as built, the tests can lock and unlock buttons through the level.
  vi.spyOn(DI.ModelMgr.ModelTask, 'isBuilt').mockReturnValue(true);
  bar.loadMainCityBottom();
  await screensSettled();
  // Comes last, so that events sent during loading don't count.
  heard.mockClear();
});

const buttonOf = (name: MainUIBottomKeyName) =>
  bar.ui!.com.tm2(bottomButtons.find(key => key.name === name)!.button);

/**
 * Page 0 means not selected and is dropped by the filter. The names come in the order of
 * `bottomButtons`.
 */
const selected = () =>
  bottomButtons.filter(({ name }) => buttonOf(name).tmc('选中').selectedIndex).map(({ name }) => name);

it('shows how to unlock a locked button, and does nothing else', async () => {
  await tap(buttonOf(Copy));
  expect([game.tips, heard.mock.calls, selected()]).toEqual([['14级解锁'], [], [City]]);
  game.change(({ role }) => {
    role.level = 16;
  });
  // Level 16 is enough for `Copy`, which opens at 14, and for `Lol`, but not for `Pet`.
  expect([Copy, Lol, Pet].map(name => buttonOf(name).tmc('开启').selectedIndex)).toEqual([1, 1, 0]);
});

it('ignores further taps for a moment', async () => {
  await tap(buttonOf(War));
  // Falls into the pause after the first tap and is lost. The same tap works 300 ms later.
  await tap(buttonOf(City));
  expect(heard.mock.calls).toEqual([['OPEN_FIRST_LAYER'], ['GOTO_AUTOBATTLE']]);
  await clock.pass(300);
  await tap(buttonOf(City));
  expect(heard.mock.calls.slice(2)).toEqual([['OPEN_FIRST_LAYER'], ['GOTO_CITY']]);
});

it('returns to a running battle of the next stage', async () => {
  // During a battle the tap must skip `OPEN_FIRST_LAYER`.
  vi.spyOn(DI.CtrlMgr.CtrlBattle.battleMgr, 'checkIsCombat').mockReturnValueOnce(true);
  await tap(buttonOf(War));
  expect(heard.mock.calls).toEqual([['GOTO_AUTOBATTLE']]);
});

it('selects the button of the topmost screen', async () => {
  const running = vi.spyOn(UIMgr.instance, 'getAllRunning');
  // Names run from the lowest screen to the topmost. `MainUITop` and `Chat` must not count: with
  // `Chat` above `HeroInfo`, the hero button is still selected.
  const show = async (...names: string[]) => {
    running.mockReturnValue(names.map(className => ({ className })) as never);
    UIMgr.instance.updateOrder();
    await clock.pass(40);
    return [selected(), bar.getIsCityUI(), buttonOf(War).tmc('出征').selectedPage];
  };
  expect(await show('MainCity', 'MainUITop')).toEqual([[City], true, '否']);
  expect(await show('MainCity', 'HeroInfo', 'Chat')).toEqual([[Hero], false, '否']);
  expect(await show('MainCity', 'Stage')).toEqual([[], false, '是']);
  running.mockRestore();
});

it("resets the selection if the screen doesn't open", async () => {
  // `false` stands for a bag that didn't open. The button is selected at once all the same, and
  // the selection falls back to the city within 200 ms.
  vi.spyOn(DI.CtrlMgr.CtrlBag, 'clickBag').mockReturnValueOnce(false);
  await clock.pass(300);
  await tap(buttonOf(Bag));
  expect(selected()).toEqual([Bag]);
  await clock.pass(200);
  expect(selected()).toEqual([City]);
});

it('opens the guild for members, and the list of guilds for others', async () => {
  game.change(({ role }) => {
    role.level = 16;
  });
  const load = vi.fn();
  const guilds = { GuildMain: { load: () => load('own') }, GuildJoinMain: { load: () => load('all') } };
  vi.spyOn(DI.CtrlMgr, 'getCtrlGuild').mockImplementation(async use => {
    use?.(guilds as never);
    return undefined;
  });
  // Waits out the pause that an earlier tap may have started.
  await clock.pass(300);
  await tap(buttonOf(Lol));
  game.change(({ role }) => {
    role.guildId = 7;
  });
  await clock.pass(300);
  await tap(buttonOf(Lol));
  expect(load.mock.calls).toEqual([['all'], ['own']]);
});

it('shows no badge on locked buttons', async () => {
  // Reports badges as active, so only the lock can keep `Pet` dark at level 1.
  const isLit = vi.spyOn(DI.ModelMgr.ModelRedDot, 'getIsActive').mockReturnValue(true);
  DI.CtrlMgr.CtrlRedDot.eventProxy.execute(RedDotType.RDHeroAll, RedDotType.RDHeroAll);
  await clock.pass(40);
  expect([Hero, Pet].map(name => buttonOf(name).tmc('红点').selectedPage)).toEqual(['有', '无']);
  isLit.mockRestore();
});

it('shows new players a finger that points to the campaign', () => {
  const look = (level: number) => {
    game.change(({ role }) => {
      role.level = level;
    });
    return buttonOf(War).tmc('引导手指').selectedPage;
  };
  // The two levels on either side of the limit: 9 is the last with the finger.
  expect([9, 10].map(look)).toEqual(['有', '无']);
});
