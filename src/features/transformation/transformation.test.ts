/*
 * Plays the altar's pages through their buttons against a local game and checks both the screen
 * and the player's records. All tests share one game and one main layer, so heroes, selections and
 * the static flag of the first swap carry over from test to test; the stones alone are set anew.
 * Delayed refreshes run when the test lets the clock pass.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdGoods, CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { createHero } from '#sandbox/hero/heroes';
import { clock } from '#test/headless/clock';
import { agree } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlTransHero } from './index';

const { zhaoYun, guanYu, zhouYu, zhangLiao } = HeroId;
const { rebirthStone } = Item;

let game: LocalGame;
let ctrl: CtrlTransHero;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['transformation'] });
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlTransHero!;
  // Makes room for the heroes that the tests keep adding.
  game.change(({ role }) => (role.maxMonsterCount = 200));
});

beforeEach(() => {
  game.change(player => {
    // Pays whatever is left and then gains 20, so each test can expect exact numbers.
    player.pay({ refId: rebirthStone, number: player.count(rebirthStone) });
    player.gain({ refId: rebirthStone, number: 20 });
  });
});

/**
 * Creates a hero, overwrites the given fields and returns his id. Tests keep ids and look the hero
 * up again, since he may be changed or consumed.
 */
function add(monsterRefId: number, change: Partial<CmdMonsterVO> = {}): number {
  let id = 0;
  game.change(player => {
    id = Object.assign(createHero(player, monsterRefId), change).monsterUniqueId;
  });
  return id;
}

const hero = (id: number) => game.player.records.CmdMonsterVO.find(id);

async function open(tab: 'btn_swap' | 'btn_star' | 'btn_reborn'): Promise<Component> {
  // Loads the layer once; later calls only switch the tab, which keeps the selections of the other
  // pages.
  if (!ctrl.transHeroMain.isLoad) ctrl.transHeroMain.load();
  await screensSettled();
  await tap(ctrl.transHeroMain.ui!.com.tm(tab));
  return ctrl.transHeroMain.getRunningTab()!.ui!.com;
}

/** Scrolls to a hero and taps him. */
async function tapHero(screen: Component, id: number): Promise<void> {
  const list = screen.tm('list', List);
  const at = list.getItemDatas<CmdMonsterVO>().findIndex(({ monsterUniqueId }) => monsterUniqueId === id);
  // A row that is out of view has no child to tap, so the list scrolls first and the index of the
  // item is then turned into that of the child.
  list.scrollToView(at);
  await tap(list.getChildAt(list.itemIndexToChildIndex(at)));
}

const picker = () => ctrl.transHeroSelect.ui!.com;

async function pick(page: Component, ...ids: number[]): Promise<void> {
  await tap(page.tm('btn_addhero'));
  for (const id of ids) await tapHero(picker(), id);
  await tap(picker().tm('btn_select'));
}

it('a swap turns a trained hero into the selected type, even if the lists change before the confirmation', async () => {
  const source = add(zhaoYun, { star: 8, level: 100, caste: 3 });
  const [trained, first, second] = [add(guanYu, { level: 30 }), add(guanYu), add(guanYu)];
  const page = await open('btn_swap');
  // Tapped without a source, which yields the single tip expected below.
  await tap(page.tm('btn_retutn'));
  await tapHero(page, source);
  await tap(page.tm('btn_addhero'));
  // This first pick triggers the filling. The records below show that the two untrained heroes are
  // consumed and the tapped one, with level 30, is spared.
  await tapHero(picker(), trained);
  await tap(picker().tm('btn_select'));
  expect(page.tm('text_origin').text, 'the first choice brings all who are needed').toBe('2/2');

  // This hero moves the others in both lists.
  add(zhangLiao, { star: 9 });
  await clock.pass(100);
  await tap(page.tm('btn_retutn'));
  expect(game.tips).toEqual(['没有选中武将!']);
  expect(await agree()).toBe(
    '将消耗5星关羽×2，8星赵云将化为8星关羽，所穿戴的装备退回背包，兵书、天赋等培养返还材料，是否继续？',
  );
  // The source keeps his id and changes his type. The price for eight stars is 3 stones, which
  // leaves 17 of 20.
  expect(hero(source)).toMatchObject({ monsterRefId: guanYu, star: 8, level: 100, caste: 3 });
  expect([hero(first), hero(second), hero(trained)?.level, game.player.count(rebirthStone)]).toEqual([
    undefined,
    undefined,
    30,
    17,
  ]);
  expect(page.tm('text_origin').text).toBe('0/0');
});

it("a hero who is locked after his selection isn't consumed; too few heroes are refused", async () => {
  const source = add(zhaoYun, { star: 8 });
  const given = [add(zhouYu), add(zhouYu)];
  const page = await open('btn_swap');
  await tapHero(page, source);
  // Each tap picks one hero here, because the test above has used up the filling of the first
  // swap.
  await pick(page, ...given);
  game.change(() => (hero(given[0])!.isLock = true));
  await clock.pass(100);
  // The page still remembers both ids but counts only the hero who is free.
  expect(page.tm('text_origin').text).toBe('1/2');
  await tap(page.tm('btn_retutn'));
  await agree();
  // Even after the confirmation nothing is consumed: the free hero, the source and all 20 stones
  // remain.
  expect([!!hero(given[1]), hero(source)?.monsterRefId, game.player.count(rebirthStone)]).toEqual([
    true,
    zhaoYun,
    20,
  ]);
});

it('tapping a locked or deployed hero only frees him', async () => {
  const locked = add(zhaoYun, { star: 7, isLock: true });
  const marching = game.player.records.CmdFormationVO.get(FormationType.main).monsters[0].monsterUniqueId;
  // With seven stars he has a price for a swap and therefore appears in the list.
  game.change(() => (hero(marching)!.star = 7));
  const page = await open('btn_swap');
  await tapHero(page, locked);
  expect(await agree()).toBe('该武将处于锁定状态，继续选择该武将会解除锁定，是否继续');
  await clock.pass(100);
  // Agreeing unlocks him without selecting him, so the count stays at 0/0 until the second tap
  // makes it 0/1.
  expect([hero(locked)?.isLock, page.tm('text_origin').text]).toEqual([false, '0/0']);
  await tapHero(page, locked);
  expect(page.tm('text_origin').text).toBe('0/1');
  const bound = add(zhaoYun, { star: 7 });
  // Another hero's bond refers to this one by id. That can't be undone by a question here, so a
  // tip is all that comes, and the earlier choice stays.
  add(guanYu, { fetter: { star: [{ star: 5, monsterId: bound }] } });
  await clock.pass(100);
  await tapHero(page, bound);
  expect([game.tips, page.tm('text_origin').text]).toEqual([['该武将已有羁绊，请先解除'], '0/1']);
  await tapHero(page, marching);
  expect(page.tm('text_origin').text).toBe('0/1');
  expect(await agree()).toMatch(/^【主线征战】/);
});

it("heroes who can't be changed, or no longer, are not selected", async () => {
  const id = add(zhaoYun, { star: 12, level: 150, caste: 4 });
  const state = (page: Component) => page.tmc('状态').selectedPage;
  const stars = await open('btn_star');
  await pick(stars, id);
  // The star page keeps its selection while the reset page changes the same hero.
  const rebirth = await open('btn_reborn');
  await pick(rebirth, id);
  await tap(rebirth.tm('btn_return'));
  await agree();
  expect(hero(id)?.star).toBe(5);
  await open('btn_star');
  // With five stars he has no row for losing stars, so the star page drops him without a tip.
  expect([state(stars), game.tips]).toEqual(['未选', []]);

  await open('btn_reborn');
  await pick(rebirth, id);
  // He has just been reset and has nothing to return, so the preview is refused and he is
  // deselected.
  expect([state(rebirth), game.tips]).toEqual(['未选', ['该武将无需重生']]);
});

// The last column is what remains of 20 stones: losing stars costs 4, a reset 2.
it.each([
  ['btn_star', { star: 10, level: 150, caste: 4 }, 16],
  ['btn_reborn', { star: 5, level: 1, caste: 0 }, 18],
] as const)('%s gives back what the server has promised', async (tab, after, stonesLeft) => {
  const id = add(zhaoYun, { star: 12, level: 150, caste: 4 });
  const page = await open(tab);
  const shown = () => page.tm('list', List).getItemDatas<CmdGoods>();
  // Before a selection the page shows five cells with the number 0.
  expect(shown().map(({ number }) => number)).toEqual([0, 0, 0, 0, 0]);
  await pick(page, id);
  const promised = shown().map(({ refId, number }) => ({ refId, number }));
  await tap(page.tm('btn_return'));
  expect(hero(id)?.star, 'nobody falls by a single tap').toBe(12);
  await agree();
  const given = game.rewards.at(-1)!;
  // Compares the goods in the same order and number as they were shown before the confirmation.
  expect(given).toMatchObject(promised);
  expect(promised.find(({ refId }) => refId === Item.markOf5Stars)?.number).toBeGreaterThanOrEqual(8);
  expect([hero(id), game.player.count(rebirthStone), shown().length]).toMatchObject([after, stonesLeft, 5]);

  // Takes the remaining stones, so the next attempt has to fail for want of them. It needs a new
  // hero, as the first one no longer has twelve stars.
  game.change(player => player.pay({ refId: rebirthStone, number: stonesLeft }));
  await pick(page, add(zhaoYun, { star: 12 }));
  // Replaced so that no other layer opens and the call can be checked.
  const ways = vi.spyOn(DI.CtrlMgr.CtrlBag, 'showItemFrom').mockImplementation(() => {});
  await tap(page.tm('btn_return'));
  expect([game.tips, ways.mock.lastCall]).toEqual([['轮回石不足!'], [rebirthStone]]);
});
