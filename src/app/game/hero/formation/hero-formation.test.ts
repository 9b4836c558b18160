/*
 * Drives the formation editor like a player, with taps and drags on a headless display, against a
 * local game whose records take the place of the server's. The tests compare two views of a team:
 * `seen` reads the slots on the screen and `saved` reads the stored record, so a difference
 * between them shows an unsaved or lost change. Three events of the editor are collected in
 * `told`, in order, which also reveals an event that is sent twice or too early. The helpers wait
 * until the screens have settled before a test looks at the result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType, heroFormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { middleOf, tapAt } from '#test/headless/display';
import { openScreen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import type { FormationOpenParam } from './formation-open-param';

const { heroFormation } = CtrlHero.instance;
const guildTeam = heroFormationType.worldBoss;
/**
 * `beast + 1` serves as a second beast further down, which a team that already has one must not
 * take.
 */
const [beast, beauty] = [1100001, 1600001];

let game: LocalGame;
/** Events of the editor, in order. */
const told: string[] = [];

beforeEach(async () => {
  game = await LocalGame.enter();
  // Emptied in place, because the array is also the caller under which the listeners are
  // registered and removed. It has to stay the same object.
  told.length = 0;
  const hear = (type: DIEventType) => DI.DIEvent.addEvent(type, told, (...values) => note(type, values));
  hear(DIEventType.HERO_FORMATION_CLOSE);
  hear(DIEventType.HERO_FORMATION_NORMAL_CLOSE);
  hear(DIEventType.MAIN_TEAM_SAVE);
});

afterEach(() => DI.DIEvent.eventProxy.removeCallerListener(told));

/**
 * Writes an event as one string. `HERO_FORMATION_CLOSE` with the value `false` becomes
 * 'HERO_FORMATION_CLOSE false'; an event without values is just its name.
 */
function note(type: DIEventType, values: unknown[]): void {
  told.push([DIEventType[type], ...values].join(' '));
}

async function open(param?: FormationOpenParam): Promise<Component> {
  return openScreen(heroFormation, param);
}

/** Drags a hero from one slot to another one, or to a point between them. */
async function draw(com: Component, from: number, to: number | Point): Promise<void> {
  const start = middleOf(com.tm(`btn_pos${from}`));
  const end = typeof to === 'number' ? middleOf(com.tm(`btn_pos${to}`)) : to;
  root.pointerDown(0, start.x, start.y);
  // From x = 100 to x = 200 the pointer stops at 120, 160 and 200. The last step lies exactly on
  // the end, so the hero is already above his target when the pointer is lifted there.
  for (const share of [0.2, 0.6, 1]) {
    root.pointerMove(0, start.x + (end.x - start.x) * share, start.y + (end.y - start.y) * share);
    clock.turn(16);
  }
  root.pointerUp(0, end.x, end.y);
  await screensSettled();
}

const nameOf = ({ monsterRefId }: CmdMonsterVO) =>
  DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)!.name;

/** Scrolls to the card of a hero and returns it. */
function card(com: Component, name: string): UIObject {
  const list = com.tm('list_heros', List);
  const index = list.getItemDatas<CmdMonsterVO>().findIndex(hero => nameOf(hero) === name);
  // The list is virtual and has children just for the part in view. The card must be scrolled
  // there before its data index can be turned into a child index.
  list.scrollToView(index);
  return list.getChildAt(list.itemIndexToChildIndex(index));
}

/** Returns the heroes' names on the five slots of the screen. */
const seen = (com: Component) =>
  [1, 2, 3, 4, 5].map(place => {
    // A hidden item counts as an empty slot, whatever its label still says.
    const item = com.tm(`item${place}`);
    return item.visible ? item.tm('lb_name').text : '';
  });

/** Returns the heroes' names on the five slots of the server's record. */
function saved(teamRefId: number): string[] {
  const { CmdFormationVO, CmdMonsterVO } = game.player.records;
  const names = ['', '', '', '', ''];
  for (const { location, monsterUniqueId } of CmdFormationVO.get(teamRefId).monsters) {
    // `location` counts from 1 and the slots of the screen from 0: location 3 goes to `names[2]`.
    // Slots without a record keep the empty string, so the result can be compared with `seen`.
    names[location - 1] = nameOf(CmdMonsterVO.get(monsterUniqueId));
  }
  return names;
}

test('heroes that were dragged to other slots fight there, and the fight starts once', async () => {
  const com = await open({ refId: FormationType.main, lockType: true });
  const [first, second, third, ...others] = seen(com);
  // The target is occupied, so the two heroes change places: first, second, third becomes third,
  // second, first.
  await draw(com, 0, 2);
  // This point is not close enough to another slot, so the hero returns to his own and the order
  // stays the same.
  await draw(com, 1, { x: 360, y: 400 });
  expect(seen(com)).toEqual([third, second, first, ...others]);
  const { x, y } = middleOf(com.tm('btn_fight'));
  // The second tap comes while the first one is still waiting for the save. It must not start a
  // second fight.
  for (const _time of [1, 2]) {
    tapAt(x, y);
  }
  // Lets promises that are already resolved run on before the screens are checked.
  await new Promise(setImmediate);
  await screensSettled();
  expect(saved(FormationType.main)).toEqual([third, second, first, ...others]);
  // The order matters to listeners: the team is saved before the fight is announced, and the
  // editor reports its closing last.
  expect(told).toEqual(['MAIN_TEAM_SAVE', 'HERO_FORMATION_CLOSE false', 'HERO_FORMATION_NORMAL_CLOSE']);
});

test('leaving without saving changes nothing', async () => {
  const before = saved(FormationType.main);
  const com = await open({ refId: FormationType.main, lockType: true });
  // Tapping an occupied slot removes its hero, here from the fourth slot, as the buttons count
  // from 0.
  await tap(com.tm('btn_pos3'));
  expect(seen(com)[3]).toBe('');
  await tap(com.tm('btn_back'));
  expect([saved(FormationType.main), told]).toEqual([before, ['HERO_FORMATION_NORMAL_CLOSE']]);
});

test('a tap adds a hero to the first free slot, or removes him', async () => {
  // Adds one hero more than the five slots and the relief can take.
  game.gain({ refId: HeroId.guanYu, number: 1 });
  const com = await open({ refId: FormationType.main });
  const before = seen(com);
  // Five slots and the relief take six heroes. The seventh is refused.
  await tap(card(com, '大乔'));
  expect(com.tm('item6').visible).toBe(true);
  await tap(card(com, '关羽'));
  expect(game.tips).toEqual(['阵容已满']);

  // Frees the second slot, so the next hero must land at index 1 although he was tapped in the
  // list.
  await tap(com.tm('btn_pos1'));
  await tap(card(com, '关羽'));
  expect(seen(com)).toEqual(before.with(1, '关羽'));
  await tap(card(com, '关羽'));
  expect(seen(com)).toEqual(before.with(1, ''));
  // Slot 5 is the relief. Dragging him to a free slot of the team moves him there and leaves the
  // team without a relief.
  await draw(com, 5, 1);
  expect([seen(com)[1], com.tm('item6').visible]).toEqual(['大乔', false]);
});

test('a team that was never saved starts as the main team', async () => {
  const com = await open({ refId: guildTeam, lockType: true, lockTypeNoFight: true });
  expect(com.tm('btn_fight').shown).toBe(false);
  expect(saved(guildTeam)).toEqual(saved(FormationType.main));
  // Saving the copied team sends the event, though it isn't the main team, but shows no tip
  // because the player hasn't asked for it.
  expect([told, game.tips]).toEqual([['MAIN_TEAM_SAVE'], []]);
});

test('viewing other teams changes neither them nor their titles, and offers no fight', async () => {
  // Without `lockType` the other teams are listed too, and `skipOpen` adds those of locked
  // functions.
  const com = await open({ refId: FormationType.main, lockTypeNoFight: true, skipOpen: true });
  const list = com.tm('list_type', List);
  const teams = list.getItemDatas<{ refId: number; name: string }>();
  // A deep copy is needed here. The records themselves would change along with any save and always
  // equal themselves.
  const before = structuredClone(game.player.records.CmdFormationVO.all());
  const { city1, qiqinqizong_1, bossServer_1, campTower_1, xuZhou } = FormationType;
  for (const team of [guildTeam, city1, qiqinqizong_1, campTower_1, bossServer_1]) {
    const index = teams.findIndex(({ refId }) => refId === team);
    list.scrollToView(index);
    await tap(list.getChildAt(list.itemIndexToChildIndex(index)));
    // The children begin at the first tab in view, not at the first team, so the titles are
    // compared with the same section of `teams`.
    const first = list.childIndexToItemIndex(0);
    const titles = list.children.map(tab => tab.tm('lb_name').text);
    expect(titles).toEqual(teams.slice(first, first + titles.length).map(({ name }) => name));
    expect(com.tm('btn_fight').shown).toBe(false);
  }
  expect(game.player.records.CmdFormationVO.all()).toEqual(before);
  expect(teams).not.toContainEqual(expect.objectContaining({ refId: xuZhou }));
});

test("a team that the server doesn't know yet can be saved", async () => {
  // Removes the whole record, so the editor has to cope with a team for which nothing is stored.
  game.change(({ records }) => records.CmdFormationVO.delete(guildTeam));
  const com = await open({ refId: guildTeam, camp: 2 });
  expect(seen(com)).toEqual(['', '', '', '', '']);
  await tap(card(com, '诸葛亮'));
  await tap(com.tm('btn_save'));
  expect([saved(guildTeam), game.tips]).toEqual([seen(com), ['保存成功']]);
});

test('automatic selection respects the required camp', async () => {
  const com = await open({ refId: guildTeam, camp: 1 });
  await tap(com.tm('btn_auto'));
  // One hero is selected for camp 1. The other slots stay empty rather than take heroes of other
  // camps.
  expect(seen(com)).toEqual(['乐进', '', '', '', '']);
});

test('saving keeps values that other features store with the team', async () => {
  const auto = { key: 'isAuto', value: 1 };
  const team = () => game.player.records.CmdFormationVO.get(FormationType.main);
  // Stores two values in `param`: one that the editor must leave alone, and one under key '1' that
  // it writes itself.
  game.change(() => Object.assign(team(), { param: [auto, { key: '1', value: 1 }], tacticalRefId: 3 }));
  const com = await open({ refId: FormationType.main, lockType: true });
  await tap(com.tm('btn_save'));
  // The toggle isn't offered for the main team and counts as not selected, so a locked editor
  // writes 0 over the 1. The other parameter and `tacticalRefId` survive the save.
  expect(team()).toMatchObject({ param: [auto, { key: '1', value: 0 }], tacticalRefId: 3, saveTimes: 1 });
});

test("a fight needs at least one hero and the server's approval", async () => {
  const com = await open({ refId: FormationType.main, lockType: true });
  // Makes the next request alone fail, as if the server had refused to save. The editor has to
  // stay open without announcing a fight.
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(undefined);
  await tap(com.tm('btn_fight'));
  // Empties the slots, so the second attempt ends with a tip before anything is sent.
  for (const place of [0, 1, 2, 3, 4]) await tap(com.tm(`btn_pos${place}`));
  await tap(com.tm('btn_fight'));
  expect([game.tips, told, heroFormation.isLoad]).toEqual([['阵容不能为空'], [], true]);
});

test('choosing a beast or a beauty saves the team, and a new beast takes a free slot', async () => {
  const com = await open({ refId: FormationType.main });
  const team = () => game.player.records.CmdFormationVO.get(FormationType.main);
  const raise = async (type: DIEventType, refId: number) => {
    DI.DIEvent.dispatchEvent(type, refId);
    await screensSettled();
  };
  await raise(DIEventType.PET_AUTO_UP, beast);
  // The team already has a beast from the line above, so this one is ignored.
  await raise(DIEventType.PET_AUTO_UP, beast + 1);
  await raise(DIEventType.CHANGE_FORMATION_BY_WIFE, beauty);
  expect([team().magicCubeRefId, team().maid?.maidRefId]).toEqual([beast, beauty]);

  // The refused save must bring the beast back, which is why its item is still visible. The
  // request after it is accepted and removes the beauty.
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(undefined);
  await raise(DIEventType.CHANGE_FORMATION_BY_PET, 0);
  expect(com.tm('item_pet').visible).toBe(true);
  await raise(DIEventType.CHANGE_FORMATION_BY_WIFE, 0);
  expect([team().maid, com.tm('item7').visible]).toEqual([null, false]);
});

test('automatic selection takes the strongest heroes, at most every two seconds', async () => {
  game.change(player => {
    player.gain({ refId: HeroId.luBu, number: 2 });
    // Makes the power equal to the reference id, so that the expected ranking is fixed.
    for (const hero of player.records.CmdMonsterVO.all()) hero.configInfo!.monsterPower = hero.monsterRefId;
  });
  const com = await open({ refId: FormationType.main });
  await tap(com.tm('btn_auto'));
  // Two copies of 吕布 were gained, but he may fill just one slot.
  const best = ['吕布', '大乔', '甘宁', '廖化', '黄月英'];
  expect(seen(com)).toEqual(best);
  await tap(com.tm('btn_pos0'));
  await tap(com.tm('btn_auto'));
  // The second selection comes within the two seconds and does nothing, so the emptied slot stays
  // empty.
  expect(seen(com)[0]).toBe('');
  await clock.pass(2000);
  await tap(com.tm('btn_auto'));
  expect(seen(com)).toEqual(best);
});
