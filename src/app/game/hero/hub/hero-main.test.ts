/*
 * Runs the main hero screen headless against a local game and checks the hero list, the locked
 * tabs and the ways out of the screen. Each test enters a fresh game, opens the screen through
 * `open` and reads the list data through `listed`. Changes to the game reach the list through its
 * delayed refresh, so tests that make them with the screen open let it settle before they look.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { isOpen, openScreen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { HeroList } from './hero-list';

const { heroMain, heroInfo } = CtrlHero.instance;
const { zhaoYun, daQiao, dianWei } = HeroId;
const { wei } = Camp;

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter();
});

afterEach(async () => {
  // The proxies are shared by all tests, so a screen left open would leak into the next one.
  // Unloading is guarded, as some tests close a screen themselves.
  if (heroInfo.isLoad) heroInfo.unload();
  if (heroMain.isLoad) heroMain.unload();
  await screensSettled();
});

async function open(page?: number): Promise<Component> {
  return openScreen(heroMain, page);
}

/**
 * Both helpers look up the tab anew on each call and need the screen to be open.
 */
const tab = () => heroMain.getTab(HeroList)!;
const listed = () => tab().ui!.com.tm('list', List).getItemDatas<CmdMonsterVO>();

test('the main team comes first, and the list can be filtered by camp', async () => {
  // Two heroes join the six of a new game: five in the main team and Da Qiao. That makes the 8
  // expected in the count below.
  game.gain([zhaoYun, dianWei].map(refId => ({ refId, number: 1 })));
  await open();
  const { com } = tab().ui!;
  // Taken before filtering, while the list still holds all camps. The first five entries are the
  // main team, so the rest starts at index 5.
  const kinds = listed().map(({ monsterRefId }) => monsterRefId);
  // Zhao Yun has more stars than most of the team, but isn't in it.
  expect(kinds.slice(5)).toEqual(
    [zhaoYun, dianWei, daQiao].sort((left, right) => kinds.indexOf(left) - kinds.indexOf(right)),
  );
  // Buttons are numbered one higher than camps, as the first one stands for all of them.
  await tap(com.tm(`com_camp.btn_${wei + 1}`));
  expect(listed().every(({ monsterRefId }) => DI.ModelMgr.ModelHero.getCampById(monsterRefId) === wei)).toBe(
    true,
  );
  expect(com.tm('lb_num').text).toBe('8/100');
  // Only the filtered list is searched, so Dian Wei of Wei is found and Zhao Yun isn't.
  expect([!!tab().getGuideCom({ refId: dianWei }), tab().getGuideCom({ refId: zhaoYun })]).toEqual([
    true,
    null,
  ]);
});

test('cards are larger if all heroes fit on the screen', async () => {
  await open();
  const { com } = tab().ui!;
  const look = () => [com.tm('list', List).children[0].width > 200, com.tmc('营地').selectedPage];
  expect(look()).toEqual([true, '是']);
  // With 26 heroes the large cards no longer fit. The list has to swap its design and hide the
  // camp drawing while it stays open.
  game.gain([{ refId: zhaoYun, number: 20 }]);
  await screensSettled(30);
  expect(look()).toEqual([false, '否']);
});

test('heroes outside the main team are sorted by stars, duplicates included', async () => {
  game.gain([{ refId: zhaoYun, number: 3 }]);
  await open();
  const others = listed().slice(5);
  expect(others.slice(0, 3).map(({ monsterRefId }) => monsterRefId)).toEqual([zhaoYun, zhaoYun, zhaoYun]);
  const stars = others.map(({ star }) => star);
  expect(stars).toEqual(stars.toSorted((one, other) => other - one));
});

test('a locked tab shows a tip, and the current one stays open', async () => {
  const com = await open(2);
  // Page 2 is locked, so opening the screen on it already gives the first tip. The tap below gives
  // the second.
  expect(game.tips).toHaveLength(1);
  await tap(com.tm('btn_saintLevel'));
  expect(game.tips).toHaveLength(2);
  expect([com.tmc('标签').selectedIndex, heroMain.getRunningTab()?.className]).toEqual([0, 'HeroList']);
});

test('a locked tab also keeps the sky book open', async () => {
  await import('#features/skyBook/index');
  // Unlocks everything just while the screen opens. The mock is restored before the tap, so that
  // the other tab is locked again.
  const isOpen = vi.spyOn(DI.ModelMgr.ModelTask, 'checkOpen').mockReturnValue(true as never);
  // Page 4 is past the last tab and is capped to 3, the sky book.
  const com = await open(4);
  isOpen.mockRestore();
  await tap(com.tm('btn_saintLevel'));
  expect([com.tmc('标签').selectedIndex, heroMain.getRunningTab()?.className]).toEqual([3, 'SkyBook']);
});

test('a tap on a hero opens him, and for a bound hero the bonds', async () => {
  await open();
  // Both are in the main team and thus at the top, so their cards are children 0 and 1.
  const [holder, bound] = listed();
  const list = tab().ui!.com.tm('list', List);
  await tap(list.getChildAt(0));
  expect(heroInfo.initParams).toMatchObject({ vo: holder, list: true, allType: true });
  heroInfo.unload();
  await screensSettled();

  // Binds the second hero to the first by writing to the record of the holder, not of the bound
  // hero.
  game.change(({ records }) => {
    const star = [{ star: 3, monsterId: bound.monsterUniqueId }];
    records.CmdMonsterVO.get(holder.monsterUniqueId).fetter = { star };
  });
  await screensSettled(30);
  await tap(list.getChildAt(1));
  expect([isOpen('ProxyTip'), heroInfo.isLoad]).toEqual([true, false]);
});

test('the link to the march closes this screen', async () => {
  await open();
  expect(await DI.ModelMgr.ModelTask.openFuncByJumpId(eCARD_FUNCTION_TYPE.ZHENGZHAN)).toBe(true);
  await screensSettled();
  expect(heroMain.isLoad).toBe(false);
});
