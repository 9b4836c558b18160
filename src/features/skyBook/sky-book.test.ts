/*
 * Plays the sky book as a player would, on a local game: taps go to the components of the screens,
 * a test clock moves the time, and results are read from labels, caches, tips and the player's
 * goods. Every test begins with a newly entered game. `open` then brings up the book and sets
 * `com`, so it has to run before anything on the book's page is tapped. Some tests send requests
 * directly where the way through the screens isn't the point.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { ActionType } from '#app/generated/enums';
import { RequestPlayerInfo } from '#app/generated/requests';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { armyOf, playerArmy } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { minute } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap as tapOnce } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlSkyBook } from './index';

const { gold, diamonds } = Currency;
const [chapter, incense, essay, ink, starSand] = [200_420, 200_424, 200_427, 200_428, 200_429];
const [fire, castle, flood] = [2_200_001, 2_200_002, 2_200_003];

let game: LocalGame;
let books: CtrlSkyBook;
let com: Component;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['sky-book'] });
  await import('./index');
  books = DI.CtrlMgr.CtrlSkyBook as CtrlSkyBook;
});

/**
 * Gives one of each id; an id that is repeated is given as often as it occurs.
 */
const give = (...refIds: number[]) => game.gain(refIds.map(refId => ({ refId, number: 1 })));
/**
 * Amounts this large keep upgrades from failing for lack of materials. Diamonds aren't included.
 */
const enrich = () =>
  game.change(player =>
    player.gain([gold, essay, ink, starSand].map(refId => ({ refId, number: 100_000_000 }))),
  );
const book = () => DI.CacheMgr.getCmdSkyBook()!;
/**
 * Power of the first hero, taken as a sample where a test speaks of all heroes.
 */
const power = () => DI.CacheMgr.getTlCmdHero()[0].configInfo!.monsterPower;

/** Waits after the tap, since changes of stratagems are announced with a delay. */
async function tap(object: UIObject): Promise<void> {
  await tapOnce(object);
  await clock.pass(120);
}

/** Opens the book through its tab in the heroes' hub. */
async function open(page: '鉴析' | '天书' | '附魔' = '鉴析'): Promise<void> {
  // Without this level the tab stays shut, as the first test below shows.
  game.change(({ role }) => void (role.level = 40));
  // The server sends the book with its next answer.
  await DI.ModelMgr.ModelSkyBook.cmdSpeedBuyAutoStatusReqMsg(false);
  const { heroMain } = DI.CtrlMgr.CtrlHero;
  heroMain.load();
  await screensSettled();
  await tap(heroMain.ui!.com.tm('btn_skyBook'));
  // The tab's component can be read only once its UI has been initialised, which may be later than
  // the tap.
  await clock.until(() => heroMain.getTab(books.tab)?.ui?.isInit);
  com = heroMain.getTab(books.tab)!.ui!.com;
  com.setSelectedPage('标签', page);
}

test("the book can't be opened before its level", async () => {
  const { heroMain } = DI.CtrlMgr.CtrlHero;
  heroMain.load();
  await screensSettled();
  await tap(heroMain.ui!.com.tm('btn_skyBook'));
  // The hero list is still the running tab. The `!` in `book` has no effect at run time, so a
  // missing book can be compared with `undefined`.
  expect([heroMain.getRunningTab()?.className, book()]).toEqual(['HeroList', undefined]);
});

test('studying a chapter takes time, incense shortens it, and its stratagem is shown', async () => {
  await open();
  give(chapter, incense);
  // Row 0 is the empty cell before the first slot, hence the skipped element.
  const [, desk] = rowsOf(com);
  await tap(desk);
  // The chapter just given is already chosen when the dialog opens, so confirming is enough.
  await tap(books._skyBookSelectReadBook.ui!.com.tm('btn_sure'));
  // The label shows points, not seconds. Dividing by 60 gives minutes because the study runs at 1
  // point per second here: 3600 points take 60 minutes.
  const minutesLeft = () => Math.ceil(Number(com.tm('lb_shengyu').text) / 60);
  expect([com.tmc('鉴析状态').selectedPage, minutesLeft()]).toEqual(['鉴析中', 60]);
  await tap(com.tm('btn_accelerate'));
  expect(minutesLeft()).toBe(30);

  // Without incense the player can pay diamonds, of which he has none now.
  game.setOwned(diamonds, 0);
  await tap(com.tm('btn_accelerate'));
  expect(game.tips.at(-1)).toBe('元宝不足');

  // 30 minutes are left after the incense. After 29 there must be no stratagem yet, and the last
  // one brings it, so the study ends neither early nor late.
  await clock.pass(29 * minute, 1000);
  expect(DI.ModelMgr.ModelSkyBook.tlSkyBookPloy).toHaveLength(0);
  await clock.pass(minute, 1000);
  await clock.until(() => books.skyBookPloyIdentify.isLoad);
  await screensSettled();
  const [ploy] = DI.ModelMgr.ModelSkyBook.tlSkyBookPloy;
  expect([books.skyBookPloyIdentify.isLoad, books.skyBookPloyIdentify.initParams]).toEqual([
    true,
    ploy.refId,
  ]);
  // The slot is free again for the next chapter.
  expect(book().appreciateMessage[0].use).toBe(false);
});

test("incense isn't bought for a study that has ended while the player decided", async () => {
  await open();
  give(chapter);
  // Enough to get the question; with too few diamonds the tap would end in a tip instead.
  game.setOwned(diamonds, 1000);
  await DI.ModelMgr.ModelSkyBook.cmdPloyAppreciateReqMsg(1, 3);
  await tap(com.tm('btn_accelerate'));
  // The study takes 60 minutes, so it ends while the question is still open.
  await clock.pass(61 * minute, 1000);
  await agree();
  // Agreeing too late costs nothing and shows no tip, because the slot is checked again before the
  // request is sent.
  expect([game.tips, game.player.count(diamonds)]).toEqual([[], 1000]);
});

test('a double tap puts a stratagem into one slot', async () => {
  await open('天书');
  enrich();
  give(fire);
  // Sets the level and step directly in the record, which saves the taps for levelling.
  game.change(({ records, id }) => Object.assign(records.CmdSkyBookVO.get(id), { level: 10, step: 2 }));
  await tap(com.tm('btn_assemble'));
  const [ploy] = rowsOf(books._skyBookPloyAssemble.ui!.com);
  for (let taps = 0; taps < 2; taps++) await tap(ploy);
  // One entry, at position 1, means that the second tap neither filled another slot nor removed
  // the stratagem.
  expect(book().ployInfo.map(({ position }) => position)).toEqual([1]);
});

test('chapters that finish together show their stratagems one after the other', async () => {
  await open();
  give(chapter, chapter);
  for (const position of [1, 2]) await DI.ModelMgr.ModelSkyBook.cmdPloyAppreciateReqMsg(position, 3);
  // The points no longer fill whole seconds after an upgrade in between.
  game.change(({ records, id }) => {
    const book = records.CmdSkyBookVO.get(id);
    book.appreciateLevel = 3;
    for (const desk of book.appreciateMessage) desk.lastUpdateApprecaiteNum = 1;
  });
  // Answers one request at a time, with a delay.
  const answerTo = vi.mocked(DI.Net.send).getMockImplementation()!;
  // End of the queue of answers. Each request waits for the one before it and then 100 ms more, so
  // two sent together are answered after about 100 and 200 ms.
  let line: Promise<unknown> = Promise.resolve();
  vi.mocked(DI.Net.send).mockImplementation(request => {
    const answer = line.then(() => FW.Task.delay(100)).then(() => answerTo(request));
    // Has to be set before returning, so that the next request lines up behind this one.
    line = answer;
    return answer;
  });
  // Long enough only because of the raised level: at the first level's speed a chapter takes 60
  // minutes.
  await clock.pass(21 * minute, 1000);
  const { skyBookPloyIdentify: shown } = books;
  const seen: number[] = [];
  await clock.until(() => shown.isLoad);
  for (let time = 0; time < 2; time++) {
    await screensSettled();
    seen.push(shown.initParams);
    // A tap on the dialog closes it, which makes room for the next stratagem.
    await tap(shown.ui!.com);
  }
  const won = DI.ModelMgr.ModelSkyBook.tlSkyBookPloy.map(({ refId }) => refId);
  // The order in which the two appear doesn't matter, so both lists are sorted. The `false` shows
  // that no further dialog follows the second.
  expect([game.tips, shown.isLoad, seen.sort()]).toEqual([[], false, won.sort()]);
});

test('the privileged slot is locked without the privilege', async () => {
  await open();
  // Row 2 is the second slot. It is free, so the tap also opens the choice of chapters, which has
  // to be closed again before going on to row 3.
  await tap(rowsOf(com)[2]);
  books._skyBookSelectReadBook.unload();
  // Wait until the list has scrolled and shows the next slot.
  await clock.pass(1000);
  await tap(rowsOf(com)[3]);
  expect([game.tips, books._skyBookSelectReadBook.isLoad]).toEqual([
    ['请先前往【荣耀特权-奇策特权】解锁'],
    false,
  ]);
});

test('levels strengthen all heroes, steps unlock slots, and stratagems in slots are used in battle', async () => {
  await open('天书');
  enrich();
  give(fire, castle, flood);
  const before = power();
  // The book starts at level 1, so nine taps bring it to level 10, where a step is due.
  for (let level = 1; level < 10; level++) await tap(com.tm('btn_levelUp'));
  expect([book().level, com.tmc('天书状态').selectedPage]).toEqual([10, '可进阶']);
  expect(power()).toBeGreaterThan(before);
  // The value computed on the client has to agree with the power stored for the hero.
  expect(MonsterVO.of(DI.CacheMgr.getTlCmdHero()[0]).getFightValue()).toBe(power());
  await tap(com.tm('btn_rankUp'));
  expect(com.tm('comQiCe2').tmc('已解锁').selectedPage).toBe('是');

  await tap(com.tm('comQiCe1.btn_add'));
  await tap(rowsOf(books.skyBookPloySelect.ui!.com)[0].tm('btn_put_on'));
  await tap(com.tm('comQiCe1.icon'));
  await tap(books.skyBookStarUp.ui!.com.tm('btn_starUp'));
  // The upgraded stratagem comes first in the list, so the other two can be ignored.
  const [worn] = DI.ModelMgr.ModelSkyBook.tlSkyBookPloy;
  expect([worn.refId, worn.star, worn.hadPutOn, book().ployInfo[0].ployUniqueId]).toEqual([
    flood,
    1,
    true,
    worn.uniqueId,
  ]);

  const card = await DI.Net.send(new RequestPlayerInfo({ playerId: game.player.id }));
  // Three stratagems are owned, but the player's card lists just the one in a slot.
  expect(card?.skyBookPloy.map(({ refId }) => refId)).toEqual([flood]);

  // Builds the army from the player's own data, so the stratagem gets into the battle the way it
  // was equipped above.
  const left = playerArmy(game.player, FormationType.main);
  const report = fight({
    left,
    right: armyOf([HeroId.dianWei, HeroId.zhangLiao], { level: 60 }),
    seed: 3,
    fightType: enumBattleType.stage,
  });
  expect(report.leftBattleInfo.skyBookInfo?.ploy?.map(({ refId, star }) => [refId, star])).toEqual([
    [flood, 1],
  ]);
  // Joins the actions of all combats; a combat without actions adds nothing. One action of the sky
  // book is enough to show that the stratagem was used.
  const actions = report.tlCmdBattleCombat.flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction ?? []);
  expect(actions.some(({ type }) => type === ActionType.skyBook)).toBe(true);
});

test("a stratagem in the constellation strengthens all heroes and can't be used elsewhere", async () => {
  await open('附魔');
  enrich();
  give(fire);
  const before = power();
  await tap(com.tm('组件_孔位1.btn_add'));
  await tap(rowsOf(books.skyBookPloySelectFuMo.ui!.com)[0].tm('btn_put_on'));
  expect(power()).toBeGreaterThan(before);
  const [{ uniqueId: ployUniqueId }] = DI.ModelMgr.ModelSkyBook.tlSkyBookPloy;
  // The stratagem is already in the constellation, so placing it in the book is refused, and so is
  // splitting it below. The split is requested directly because the split dialog leaves out
  // stratagems in use.
  await DI.ModelMgr.ModelSkyBook.cmdSkyBookUpdatePloyReqMsg([{ position: 1, ployUniqueId }]);
  expect(game.tips.at(-1)).toBe('该奇策已装配');
  await DI.ModelMgr.ModelSkyBook.cmdSkyBookPloySplitReqMsg(ployUniqueId);
  expect(game.tips.at(-1)).toBe('该奇策已装配');
});
