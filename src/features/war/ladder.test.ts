/*
 * Plays the ladder against a local server, from the closed days before a season to the start of
 * the next one. The tests share one game, one player and one clock, and build on each other: the
 * battle won in one supplies the rank, the medals and the records that later ones expect, so their
 * order matters. Most tap the real screens and then compare labels, tips and the server's state; a
 * few call the model directly or replace a single answer to reach a failure.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { RequestServerGroupFunction } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { mailsOf } from '#sandbox/mail/mails';
import { ladder, placeOf } from '#sandbox/war/ladder';
import { clock } from '#test/headless/clock';
import { agree, isOpen, openScreen, rowsOf, screen, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlWar } from './index';

const medals = 1500001;
/**
 * Takes a day of the month and a time, such as `16T10:00`, and reads them as UTC+8 wherever the
 * test runs.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);
const [saturday, monday] = [at('16T10:00'), at('18T09:00')];

let game: LocalGame;
let war: CtrlWar;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['war', 'people', 'rank', 'mail'] });
  await Promise.all([import('./index'), import('#features/rank/index')]);
  war = (await DI.CtrlMgr.getCtrlWar())!;
  // The diamonds pay for an attempt later on: 1000 less the price of 50 leaves the 950 expected
  // there.
  game.change(player => void Object.assign(player.role, { level: 60, diamond: 1000 }));
});

/** Returns the text of a label with its variables filled in. */
const textOf = (com: Component, name: string): string =>
  Reflect.get(com.tm(name), 'filledText').call(com.tm(name));

async function goTo(moment: number): Promise<void> {
  game.goTo(moment);
  // Let the client notice the new day.
  await clock.pass(2000, 100);
  // Fetches the season's times again, since `ladderOpen` depends on the status the server sent
  // last.
  await DI.ModelMgr.ModelSky.cmdServerGroupFunctionReqMsg();
}

async function openLadder(): Promise<Component> {
  // Returns at once if the ladder is already open, so tests can call this without closing it
  // first.
  await war.openSkyRank();
  await screensSettled();
  return uiOf(war.skyRankMain);
}

it('the hub opens a contest, unless the player leaves while it loads', async () => {
  await openScreen(war.warMain);
  // Leaving the hub cancels the request.
  const times = DI.Net.send(new RequestServerGroupFunction());
  // The next request gets a real answer, but a second late. This leaves time to close the hub
  // while the contest is still being entered.
  vi.mocked(DI.Net.send).mockReturnValueOnce(clock.pass(1000).then(() => times));
  const waiting = war.openSkyRank();
  war.warMain.unload();
  await screensSettled();
  expect([await waiting, war.skyRankMain.isLoad]).toEqual([false, false]);
  await openScreen(war.warMain);
  const banners = rowsOf(uiOf(war.warMain));
  expect(banners[0].tm('lb_name').text).toBe('天梯排位');
  expect(banners[0].tm('lb_time').text).toBe('活动未开启');
  await tap(banners[0]);
  expect([war.skyRankMain.isLoad, war.warMain.isLoad]).toEqual([true, false]);
});

it('between two seasons the ladder can be opened, but not played', async () => {
  const com = await openLadder();
  expect(com.tm('lb_tips').text).toContain('每周六');
  expect(com.tm('lb_score').text).toBe('0');
  await tap(com.tm('com0.btn_fight'));
  await tap(com.tm('btn_refresh'));
  // One tip comes from the empty place and one from the reroll button; neither reaches the server.
  expect(game.tips).toEqual(['每周六00:00开启', '每周六00:00开启']);
  await tap(com.tm('btn_back'));
  expect([war.skyRankMain.isLoad, war.warMain.isLoad]).toEqual([false, true]);
});

it('a player who beats a higher-ranked one takes his rank and wins medals', async () => {
  await goTo(saturday);
  expect(DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI)?.display).toBe(true);
  const com = await openLadder();
  // The player has no rank yet and has used none of his five free attempts.
  expect([textOf(com, 'lb_rank'), textOf(com, 'lb_freeTime')]).toEqual(['未上榜', '5/5']);
  await tap(com.tm('com4.btn_fight'));
  const card = screen('RoleInfo');
  const fight = async () => {
    await tap(card.tm('btn_battle'));
  };
  await fight();
  // Without a saved formation the model refuses before it sends anything, so no attempt is lost.
  expect([game.tips, game.battles.length]).toEqual([['出战阵容不能为空'], 0]);
  await tap(card.tm('btn_myFormation'));
  const { heroFormation } = DI.CtrlMgr.CtrlHero;
  await tap(uiOf(heroFormation).tm('btn_auto'));
  await tap(uiOf(heroFormation).tm('btn_save'));
  if (heroFormation.isLoad) heroFormation.unload();
  await screensSettled();
  game.change(player => {
    expect(player.records.CmdFormationVO.get(FormationType.Ladder).monsters).toHaveLength(5);
    // Makes the team strong enough that the outcome of the battle doesn't depend on luck.
    strengthen(player, 1e4);
  });
  // Kept from before the battle, because the reload after it replaces the list of opponents.
  const target = DI.ModelMgr.ModelSky.tlPlayer[4];
  await fight();
  const battle = game.battles.at(-1)!;
  expect(battle).toMatchObject({
    fightType: enumBattleType.ladder,
    arenaInfo: { right: { index: target.index } },
  });
  // The winner takes exactly the rank of the loser, and one victory brings 40 medals.
  expect([placeOf(game.player), game.player.count(medals)]).toEqual([target.index, 40]);

  const { battleSkyEnd } = DI.CtrlMgr.CtrlBattle;
  await openScreen(battleSkyEnd, [battle, true]);
  // The result screen adds the change to the old rank. An unranked player counts as 1001, so the
  // sum must be the target's rank.
  expect(uiOf(battleSkyEnd).tm('com_player0.lb_score').text).toBe(String(target.index));
  // Closing the result makes the ladder screen load rank and attempts again, so the labels below
  // change without reopening it.
  battleSkyEnd.unload();
  await screensSettled();
  expect([textOf(com, 'lb_rank'), textOf(com, 'lb_freeTime')]).toEqual([String(target.index), '4/5']);
});

it('attempts are sold at a rising price, and all can be used at once', async () => {
  const com = await openLadder();
  await tap(com.tm('btn_add'));
  await agree();
  // The four attempts left from the battle before and the bought one make five; five more are
  // still for sale.
  expect([textOf(com, 'lb_freeTime'), com.tm('lb_buyTime').text]).toEqual(['5/5', '5']);
  expect(game.player.count(Currency.diamonds)).toBe(950);
  await tap(com.tm('btn_killAll'));
  await agree();
  expect(textOf(com, 'lb_freeTime')).toBe('0/5');
  // Five attempts at 40 medals each give 200.
  expect(game.rewards.at(-1)![0]).toMatchObject({ refId: medals, number: 200 });
  await tap(com.tm('btn_refresh'));
  // The first tap is accepted and starts the cooldown, so only the second one shows a tip.
  await tap(com.tm('btn_refresh'));
  expect(game.tips).toEqual(['冷却中,5秒后重试']);
});

it('shows no ranks before the server has sent them', async () => {
  const { ModelSky } = DI.ModelMgr;
  if (war.skyRankMain.isLoad) war.skyRankMain.unload();
  await screensSettled();
  // Swallows the request that the screen sends when it opens, as if the answer were still on its
  // way.
  vi.spyOn(ModelSky, 'cmdLadderInfoCSReqMsg').mockResolvedValueOnce();
  const com = await openLadder();
  const shown = () => ['com0', 'com4', 'lb_rank'].map(name => com.tm(name).visible);
  expect(shown()).toEqual([false, false, false]);
  // The real answer raises the event that draws the places and makes them visible.
  await ModelSky.cmdLadderInfoCSReqMsg();
  expect(shown()).toEqual([true, true, true]);
});

it('an outdated rank starts no battle', async () => {
  const { ModelSky } = DI.ModelMgr;
  // The quick battles have used up all attempts, so one is bought to keep that from being the
  // reason for a refusal.
  await ModelSky.cmdLadderBuyTimesReqMsg();
  await ModelSky.cmdLadderInfoCSReqMsg();
  const [target] = ModelSky.tlPlayer;
  // The rank sent doesn't match the target's. The server still answers, hence true, but with a
  // status that means no battle took place.
  expect(await ModelSky.cmdLadderBattleCSReqMsg({ ...target, index: 999 })).toBe(true);
  expect([game.tips, game.battles.length]).toEqual([['天梯发生变化，请重新刷新'], 0]);
});

it("each king can be liked once a day; the screen closes if it can't load them", async () => {
  const com = await openScreen(war.skyBattleMain);
  const slot = [0, 1, 2]
    .map(place => com.tm2(`com${place}`))
    .find(king => king.tm('lb_name').text !== '玄德')!;
  await tap(slot.tm('btn_like'));
  // The answer to the first tap has redrawn the place as liked, so this tap only shows a tip and
  // brings no second reward.
  await tap(slot.tm('btn_like'));
  expect([game.rewards.length, game.tips]).toEqual([1, ['不能重复点赞']]);
  // The open screen loads the likes again when the day changes, so the same button works once
  // more.
  await game.nextDay();
  await tap(slot.tm('btn_like'));
  expect(game.rewards).toHaveLength(2);
  war.skyBattleMain.unload();
  await screensSettled();
  // An undefined answer means that the request has failed. The list of kings is the first thing
  // the screen asks for.
  vi.mocked(DI.Net.send).mockResolvedValueOnce(undefined);
  war.skyBattleMain.load();
  await screensSettled();
  expect(war.skyBattleMain.isLoad).toBe(false);
});

it('a player who is a king himself can like the other two', async () => {
  game.change(({ world, id }) => {
    const { season } = ladder.at(world);
    // Puts the player first and removes his old place, so that he isn't ranked twice.
    season.places = [id, ...season.places.filter(place => place !== id)];
  });
  const com = await openScreen(war.skyBattleMain);
  for (const place of [1, 2]) await tap(com.tm(`com${place}.btn_like`));
  // Two likes use up the day's supply, so nothing is left over for the player's own place.
  expect(DI.ModelMgr.ModelSky.checkLikeMax()).toBe(true);
  war.skyBattleMain.unload();
});

it("past battles can be replayed, and the ranking shows the player's own rank", async () => {
  const records = await openScreen(war.skyRecord);
  const own = rowsOf(records).length;
  expect(own).toBeGreaterThan(0);
  // The spy only counts calls; the real method still runs and starts the replay.
  const replay = vi.spyOn(DI.ModelMgr.Modelbattle, 'cmdGetBattleReportReqMsg2');
  await tap(rowsOf(records)[0].tm('btn_see'));
  expect([replay.mock.calls.length, game.battles.at(-1)!.fightType]).toEqual([1, enumBattleType.watch]);
  const ranking = await openScreen(war.skyRankSub);
  expect(ranking.tm('myCom.text_rank').text).toBe(String(placeOf(game.player)));
});

it('the season ends on Monday with a reward by mail, and ranks are reset', async () => {
  const place = placeOf(game.player);
  // The question about quick battles is left unanswered on purpose: the change of day must close
  // it, as checked below.
  await tap((await openLadder()).tm('btn_killAll'));
  await goTo(monday);
  expect(isOpen('ProxyTip')).toBe(false);
  const [letter] = mailsOf(game.player).filter(({ title }) => title === '天梯赛季奖励');
  expect(letter.content).toContain(`第${place}名`);
  // The final ranks outlive the season and are cleared only when the next one starts.
  expect([DI.ModelMgr.ModelSky.ladderOpen, placeOf(game.player)]).toEqual([false, place]);
  await goTo(at('23T00:00'));
  expect([DI.ModelMgr.ModelSky.ladderOpen, placeOf(game.player)]).toEqual([true, -1]);
  // The new season already has ranked players, although this player isn't among them.
  expect(ladder.at(game.player.world).season.places.length).toBeGreaterThan(30);
});

it('the hub keeps its list if a reload fails, and marks unknown contests as coming soon', async () => {
  const rows = DI.Ref.RefMgrwarRef.getRefAll();
  // Puts an additional row with an unknown contest in front of the real ones, for a single load of
  // the hub.
  vi.spyOn(DI.Ref.RefMgrwarRef, 'getRefAll').mockReturnValueOnce([
    { ...rows[0], refId: 5, order: 0 },
    ...rows,
  ]);
  const list = (await openScreen(war.warMain)).tm('list', List);
  await tap(list.children[0]);
  expect(game.tips).toEqual(Array(2).fill('功能研发中,敬请期待..'));

  const send = vi.mocked(DI.Net.send);
  // Kept so that requests can work again after the failed reload.
  const answer = send.getMockImplementation()!;
  send.mockResolvedValue(undefined);
  await game.nextDay();
  send.mockImplementation(answer);
  // Draws the rows again from the list that the hub still holds; a running contest must still show
  // its remaining time.
  list.refreshVirtualList();
  expect((list.children[1] as Component).tm('lb_time').text).toMatch(/后结束$/);
});
