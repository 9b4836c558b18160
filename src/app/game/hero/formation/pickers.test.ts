/*
 * The tests drive the dialogs for choosing a relief, a beast or a beauty inside a local game and
 * check which choice each dialog reports. CtrlHero opens the dialog, the helpers wait for it and
 * find its rows, and taps on its buttons fire events that end in the spy `chosen`. The game and
 * the heroes are shared by the whole file, so a changed star or camp stays changed in the tests
 * that follow. The calls of the spy are cleared before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdMaidTeamType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { root } from '#platform/ui/ui-root';
import { rowsOf, screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { ownerOfGuests } from '../hero-order';
import { ChangePet } from './change-pet';
import { ChangeWife } from './change-wife';
import type { CompanionChoice } from './companion-choice';
import type { ReliefChoice } from './hero-girl';
import { slotRecord } from './line-up';

const [tiger, dragon] = [1100001, 1100002];
const [xiaoQiao, wenJi, lianShi] = [1600001, 1600002, 1600003];
/** Index of 神 in the list of camps. */
const gods = 3;
let game: LocalGame;
/**
 * Tests pass these very objects to the dialogs. `rowOf` and the `isDead` callback compare by
 * identity, so a copy of a hero wouldn't be found.
 */
let heroes: CmdMonsterVO[];
/**
 * Receives the events of all three dialogs, so `mock.calls` holds the choices of a test in the
 * order in which they were confirmed.
 */
const chosen = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter();
  heroes = DI.ModelMgr.ModelHero.getAllCmdHero();
  const { HERO_FORMATION_HELP, CHANGE_FORMATION_BY_PET, CHANGE_FORMATION_BY_WIFE } = DIEventType;
  for (const type of [HERO_FORMATION_HELP, CHANGE_FORMATION_BY_PET, CHANGE_FORMATION_BY_WIFE]) {
    // The second argument is the caller and the third the handler. The spy serves as both.
    DI.DIEvent.addEvent(type, chosen, chosen);
  }
});

beforeEach(() => vi.clearAllMocks());

/** Waits for a dialog and returns it. */
async function shown(name: string): Promise<Component> {
  await screensSettled();
  return screen(name);
}

/**
 * Only opens the dialog. Nothing reaches `chosen` until the test taps `btn_sure`.
 */
async function chooseRelief(choice: ReliefChoice): Promise<Component> {
  CtrlHero.instance.showHeroHelp(choice);
  return shown('HeroGirl');
}

/**
 * Unloads the panel of an earlier call first, as one test opens the same type three times with
 * different choices. The class name is the key for both the proxy and the screen.
 */
async function chooseCompanion(type: typeof ChangePet | typeof ChangeWife, choice: CompanionChoice) {
  UIMgr.instance.getProxyByName(type.__cname)?.unload();
  await screensSettled();
  CtrlHero.instance.heroFormation.addPanel(type, choice);
  const com = await shown(type.__cname);
  return rowsOf(com);
}

/**
 * One flag per row in the order of the list, which can differ from the order in which the heroes
 * were passed.
 */
const marked = (com: Component) =>
  rowsOf(com, 'list_heros').map(row => row.tmc('选中').selectedPage === '是');
/**
 * Relies on rows and item data having the same order. A hero who isn't listed has index −1 and
 * gives undefined.
 */
const rowOf = (com: Component, hero: CmdMonsterVO) =>
  rowsOf(com, 'list_heros')[com.tm('list_heros', List).getItemDatas().indexOf(hero)];
/**
 * The record expected for an own hero as relief, equal to what `slotRecord(hero, 0)` returns for
 * him. Location 0 is none of the battle's locations 1 to 5.
 */
const monster = ({ monsterUniqueId, playerId }: CmdMonsterVO) => ({
  monsterUniqueId,
  playerId,
  location: 0,
  self: true,
});

test('the terms of a relief stay until the player changes them', async () => {
  // 大乔 belongs to 吴. With eleven stars, she can only count for the kingdoms.
  Object.assign(heroes[5], { star: 11 });
  // Differs from the defaults of a new relief, who would fight, so that lost terms would show up
  // in the result.
  const relief = { monster: monster(heroes[5]), battle: false, camp: 2 };
  const com = await chooseRelief({ heros: heroes, temp_relief: relief });
  // The hero with index 5 was passed last, yet his is the first row: the current relief leads the
  // list.
  expect(marked(com)).toEqual([true, false, false, false, false, false]);

  // The drop-down list opens in a window of its own above everything.
  await tap(com.tm('downList'));
  const [window] = (root.children.at(-1) as Component).children as Component[];
  const [camps] = window.children as Component[];
  await tap(camps.getChildAt(gods));
  // Eleven stars are fewer than the thirteen needed, so the tap leaves only a tip, and the
  // confirmed record still has camp 2.
  expect(game.tips).toEqual(['武将星级不足13星']);
  await tap(com.tm('btn_sure'));
  expect(chosen.mock.calls).toEqual([[relief]]);
});

test('a guest of the expedition is shown as the selected relief, and stays', async () => {
  const guest = { ...heroes[4], monsterUniqueId: 77, playerId: ownerOfGuests };
  // `slotRecord` replaces `ownerOfGuests` by the player's own id. The record and the guest then
  // differ in `playerId`, and `isSameHero` alone wouldn't match them, but the dialog has to find
  // him.
  const relief = { monster: slotRecord(guest, 0), battle: true, camp: guest.camp };
  const com = await chooseRelief({ heros: [heroes[0], guest], temp_relief: relief });
  await tap(com.tm('btn_sure'));
  expect(chosen).toHaveBeenCalledWith(relief);
});

test("a fallen hero can't be the relief", async () => {
  const com = await chooseRelief({ heros: heroes, isDead: hero => hero === heroes[1] });
  const row = rowOf(com, heroes[1]) as Component;
  expect(row.tmc('阵亡').selectedPage).toBe('是');
  await tap(row);
  await tap(com.tm('btn_sure'));
  // One call with undefined: the dialog was confirmed, but the tap on the fallen hero had selected
  // nobody.
  expect(chosen.mock.calls).toEqual([[undefined]]);
});

test('another relief brings his own camp, and no relief is possible, too', async () => {
  const relief = { monster: monster(heroes[0]), battle: true, camp: 5 };
  const com = await chooseRelief({ heros: heroes, temp_relief: relief });
  // Turns the hero into a soul while the dialog is open. The list holds the same object, so the
  // tap already meets the new camp.
  heroes[2].camp = 6;
  await tap(rowOf(com, heroes[2]));
  expect([marked(com)[0], game.tips]).toEqual([true, ['魂武将请先转换阵营，才能上阵']]);
  await tap(rowOf(com, heroes[1]));
  // Compares positions found through the data instead of a fixed index, so the test doesn't depend
  // on how the dialog sorts.
  expect(marked(com).indexOf(true)).toBe(rowsOf(com, 'list_heros').indexOf(rowOf(com, heroes[1])));
  await tap(com.tm('btn_sure'));
  const again = await chooseRelief({ heros: heroes, temp_relief: relief });
  // A tap on the selected hero above the list removes him. Confirming then reports undefined, the
  // second call of this test.
  await tap(again.tm('com_hero'));
  await tap(again.tm('btn_sure'));
  expect(chosen.mock.calls).toEqual([[{ monster: monster(heroes[1]), battle: true, camp: 1 }], [undefined]]);
});

test("beasts that the player doesn't own or another team uses can't be selected", async () => {
  game.change(({ records }) => {
    records.CmdMagicCubeInfoVO.put({ refId: tiger, status: 3 });
    records.CmdMagicCubeInfoVO.put({ refId: dragon, status: 1 });
  });
  const states = (rows: Component[]) => rows.map(row => row.tmc('状态').selectedPage);
  const all = [...(await chooseCompanion(ChangePet, [0, dragon]))];
  expect(states(all.slice(0, 2))).toEqual(['可上阵', '未激活']);
  // The third element lists beasts of other teams. The row reads '已上阵' but has no `btn_down`, as
  // this team can't release a beast that it doesn't hold.
  const [ofOther] = await chooseCompanion(ChangePet, [0, 0, [dragon, tiger, 0]]);
  expect([states([ofOther]), ofOther.tm('btn_down').shown]).toEqual([['已上阵'], false]);
  // The fourth element lists beasts to leave out, hence one row fewer than before. The tiger is
  // the current beast, and releasing it reports 0, the id for none.
  const offered = await chooseCompanion(ChangePet, [0, tiger, undefined, [dragon]]);
  expect(offered).toHaveLength(all.length - 1);
  await tap(offered[0].tm('btn_down'));
  expect(chosen.mock.calls).toEqual([[0]]);
});

test('a beauty who follows another one joins together with her', async () => {
  const { main, assist } = CmdMaidTeamType;
  game.change(({ records }) => {
    for (const refId of [xiaoQiao, wenJi, lianShi]) records.CmdMaidVO.put({ refId, skillLevel: 2 });
    const items = [
      { refId: xiaoQiao, site: 1, cmdMaidTeamType: main },
      { refId: wenJi, site: 2, cmdMaidTeamType: assist },
    ];
    records.CmdMaidTeamVO.put({ refId: 1, items });
  });
  const rows = await chooseCompanion(ChangeWife, [0, lianShi]);
  // The third row is '已上阵' because the choice names her as the current beauty. The assistant is
  // '随行', as she comes along with the main one.
  expect(rows.map(row => row.tmc('type').selectedPage)).toEqual(['可上阵', '随行', '已上阵']);
  expect(rows.map(row => row.tm('lb_skill').text)).toEqual([
    '小乔(主)  Lv.2',
    '蔡文姬(副)  Lv.2',
    '步练师  Lv.2',
  ]);
  await tap(rows[0].tm('btn_up'));
  // Only the id of the main beauty is reported. Her follower isn't sent as a choice of her own.
  expect(chosen.mock.calls).toEqual([[xiaoQiao]]);
});
