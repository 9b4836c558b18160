/*
 * Five tests tap through the community screens, the purchase of hero slots and the change of camp,
 * each in a newly entered local game. They check what the player sees, such as tips, rows and
 * counters, along with the diamonds and heroes in the caches. Answers take time, so most steps let
 * the clock run before they look at the result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { clock } from '#test/headless/clock';
import { isOpen, openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlHero } from '../ctrl-hero';

const { diamonds } = Currency;
const { zhaoYun } = HeroId;
const heroes = () => CtrlHero.instance as typeof DI.CtrlMgr.CtrlHero;

let game: LocalGame;
beforeEach(async () => {
  game = await LocalGame.enter({ features: ['rank', 'people', 'equip'] });
});

test('players can write one comment on a hero, and delete it', async () => {
  const { heroDiscuss } = heroes();
  const com = await openScreen(heroDiscuss, { refId: zhaoYun });
  const rows = () => rowsOf(com);
  const say = async (words: string) => {
    com.tm('input').text = words;
    await tap(com.tm('btn_send'));
    await clock.pass(40);
  };
  // Blanks alone are trimmed to nothing and only bring up the tip that asks for input.
  await say('  ');
  await say('一身是胆');
  // Clears the calls recorded so far, so that `calls` holds just what the next attempt sends. It
  // has to stay empty, because a second comment is refused without a request.
  const { calls } = vi.mocked(DI.Net.send).mockClear().mock;
  await say('再说一次');
  expect([game.tips, calls]).toEqual([['请输入评论内容', '评论成功', '已评论过该武将'], []]);
  expect(rows().map(row => row.tm('lb_text').text)).toEqual(['一身是胆']);
  await tap(rows()[0].tm('btn_good'));
  await clock.pass(40);
  expect([rows()[0].tm('btn_good.title').text, rows()[0].tm('btn_bad.title').text]).toEqual(['1', '0']);
  await tap(com.tm('btn_like'));
  await clock.pass(40);
  expect(com.tm('btn_like.title').text).toBe('1');
  await tap(rows()[0].tm('btn_delete'));
  await clock.pass(40);
  expect([rows().length, com.tmc('有无').selectedPage]).toEqual([0, '无']);
});

test("a second tap doesn't withdraw a vote before the comments are loaded again", async () => {
  const com = await openScreen(heroes().heroDiscuss, { refId: zhaoYun });
  const send = vi.mocked(DI.Net.send);
  const answer = send.getMockImplementation()!;
  // Delays each answer by 200 ms. A vote followed by the reload then takes about 400 ms, and the
  // second tap, some 260 ms after the first, falls into the reload.
  send.mockImplementation(async request => {
    await FW.Task.delay(200);
    return answer(request);
  });
  await tap(com.tm('btn_like'));
  await clock.pass(260);
  await tap(com.tm('btn_like'));
  await clock.pass(600);
  // Had the second tap been sent, it would have withdrawn the like and left 0.
  expect(com.tm('btn_like.title').text).toBe('1');
});

test('the ranking lists the strongest copies of a hero, and expands to show the team', async () => {
  game.gain({ refId: zhaoYun, number: 1 });
  const { heroRank } = heroes();
  const com = await openScreen(heroRank, zhaoYun);
  const rows = () => rowsOf(com, 'list_rank');
  const places = rows().map(row => row.tm('text_playerName').text);
  expect(places.length).toBeGreaterThan(1);
  expect(places).toContain(DI.CacheMgr.getCmdPlayer()!.nickname);
  await tap(rows()[0].tm('btn_info'));
  await clock.pass(40);
  expect(rows()[0].tm('list_hero', List).numItems).toBe(5);
  // Only one row is unfolded at a time, so opening the second folds the first.
  await tap(rows()[1].tm('btn_info'));
  await clock.pass(40);
  expect(
    rows()
      .map(row => !!row.find('list_hero'))
      .slice(0, 2),
  ).toEqual([false, true]);
  // Tapping the unfolded row again folds it and leaves none open.
  await tap(rows()[1].tm('btn_info'));
  expect(rows().some(row => row.find('list_hero'))).toBe(false);
});

test('hero slots can be bought repeatedly at rising prices', async () => {
  const { heroAddBox } = heroes();
  game.gain({ refId: diamonds, number: 1e6 });
  const { maxMonsterCount } = DI.CacheMgr.getCmdPlayer()!;
  const com = await openScreen(heroAddBox);
  for (const price of [50, 60]) {
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(diamonds);
    const key = com.tm('btn_sure');
    // Two taps at once must pay only once: the balance drops by 50 in the first round and 60 in
    // the second, not by double the price.
    await Promise.all([tap(key), tap(key)]);
    await clock.pass(40);
    expect(DI.ModelMgr.ModelBag.getBagItemNum(diamonds)).toBe(owned - price);
  }
  expect(DI.CacheMgr.getCmdPlayer()!.maxMonsterCount).toBe(maxMonsterCount + 10);
  // Sends 38 more purchases, for times 2 to 39, after the two made by tapping. That makes 40,
  // after which the dialog refuses to open.
  for (let time = 2; time < 40; time++) await DI.ModelMgr.ModelHero.cmdMonsterAddMaxCountReqMsg();
  heroAddBox.unload();
  await screensSettled();
  heroAddBox.load();
  await screensSettled();
  expect([heroAddBox.isLoad, game.tips.at(-1)]).toEqual([false, '已达到购买上限']);
});

test('a hero can join another camp; if he is a relief, the player has to confirm', async () => {
  const [hero] = DI.CacheMgr.getTlCmdHero();
  const { ModelHero } = DI.ModelMgr;
  const choose = async (banner: string) => {
    heroes().showChangeCamp(hero);
    await screensSettled();
    // The field is private to `CtrlHero`, hence the cast to reach its components.
    const { com } = (heroes() as unknown as { _heroChangeCamp: { ui: { com: Component } } })._heroChangeCamp
      .ui;
    // Read before a banner is tapped, as the button is expected to be hidden until a camp is
    // chosen.
    const isOffered = com.tm('btn_zh').visible;
    await tap(com.tm(banner));
    await tap(com.tm('btn_zh'));
    return isOffered;
  };
  expect(await choose('com_mo')).toBe(false);
  expect([hero.camp, game.tips]).toEqual([5, ['转换阵营成功']]);
  // Pretends that the hero is a relief. The change then waits behind the confirmation, and his
  // camp remains 5 from the first change.
  vi.spyOn(ModelHero, 'checkIsReliefOnBattle').mockReturnValue(true);
  await choose('com_wei');
  expect([isOpen('ProxyTip'), hero.camp]).toEqual([true, 5]);
});
