/*
 * Two tests drive the codex against a local game. One gains heroes, claims a single reward on the
 * hero page and the rest with the tab's button, and compares the diamond balance with the one at
 * the start. The other opens the page directly with the heroes of one camp, to check the arrows
 * and the two steps back.
 */
import { expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Camp } from '#app/enum/camp';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';
import { HeroBook } from './hero-book';

const { diamonds } = Currency;
const { zhaoYun, daQiao } = HeroId;
const { shu, wu } = Camp;
const codex = 1;

test('the codex rewards each new hero once, one by one or all at once', async () => {
  const game = await LocalGame.enter();
  const { heroMain, bookInfo } = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  // One hero comes twice, so a reward paid per copy instead of per kind would show in the final
  // balance.
  game.gain([zhaoYun, zhaoYun, daQiao].map(refId => ({ refId, number: 1 })));
  heroMain.load(codex);
  await screensSettled();
  const { com } = heroMain.getTab(HeroBook)!.ui!;
  const cards = () => rowsOf(com);
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(diamonds);
  // The set drops repeated copies, since a reward belongs to a kind of hero.
  const kinds = new Set(DI.CacheMgr.getTlCmdHero().map(({ monsterRefId }) => monsterRefId)).size;

  // Button numbers are one higher than camp numbers.
  await tap(com.tm(`com_camp.btn_${wu + 1}`));
  expect(com.tm(`com_camp.btn_${wu + 1}`).tmc('红点').selectedPage).toBe('有');
  const waits = cards().findIndex(card => card.tmc('红点').selectedPage === '是');
  await tap(cards()[waits]);
  await tap(bookInfo.ui!.com.tm('com_item'));
  await clock.pass(60);
  expect(DI.ModelMgr.ModelBag.getBagItemNum(diamonds)).toBe(owned + 20);
  expect(bookInfo.ui!.com.tmc('红点').selectedPage).toBe('否');
  bookInfo.unload();
  await screensSettled();

  await clock.pass(60);
  await tap(com.tm('btn_get'));
  await clock.pass(60);
  // The balance is compared with the one before any claim, so the 20 from the single claim are
  // included: 5 kinds would make 100 in all, 80 of them from this tap.
  expect(DI.ModelMgr.ModelBag.getBagItemNum(diamonds)).toBe(owned + 20 * kinds);
  expect(com.tm('btn_get').visible).toBe(false);
  // The list starts with the first camp again.
  expect(com.tmc('分类').selectedIndex).toBe(1);
});

test('the arrows browse the heroes of a camp, and the back button leaves the biography first', async () => {
  await LocalGame.enter();
  const { bookInfo } = CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;
  const list = DI.Ref.RefMgrcollectRef.getRefAll().filter(
    ({ monsterRefId }) => DI.ModelMgr.ModelHero.getCampById(monsterRefId) === shu,
  );
  const com = await openScreen(bookInfo, {
    data: { monsterRefId: list[0].monsterRefId, star: 12, level: list[0].level },
    list,
  });
  const name = () => com.tm('lb_name').text;
  const [first, last] = [list[0], list.at(-1)!].map(
    ({ monsterRefId }) => DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)!.name,
  );
  // Twelve stars appear as the page for 10 with a 2 on the label.
  expect([com.tm('com_star').tmc('星星').selectedPage, com.tm('com_star.lb_star').text]).toEqual(['10', '2']);
  await tap(com.tm('btn_left'));
  // The second tap follows too soon to count. The first one wraps from the first hero to the last,
  // and a second step would show the one before.
  await tap(com.tm('btn_left'));
  expect(name()).toBe(last);
  await clock.pass(600);
  await tap(com.tm('btn_right'));
  expect(name()).toBe(first);
  await tap(com.tm('btn_legend'));
  // The first unload only closes the biography, so the page is still loaded; the second one closes
  // the page itself.
  bookInfo.ui!.unload();
  expect([bookInfo.isLoad, com.tmc('显示标签').selectedIndex]).toEqual([true, 0]);
  bookInfo.ui!.unload();
  expect(bookInfo.isLoad).toBe(false);
});
