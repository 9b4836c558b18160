/*
 * Plays the duel's screens against a local game, from the first search to the change of seasons.
 * The tests share one game and depend on their order: attempts used in one are missing in the
 * next, and the dates move forward through a season. Tips and battles are expected to start empty
 * in each test. Time passes only through the test clock, so delays and closing times are crossed
 * by passing more than they need.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdPeakDuelNormalInfoRspMsg } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { mailsOf } from '#sandbox/mail/mails';
import { rankOf, standingOf } from '#sandbox/peak-duel/duellists';
import { clock } from '#test/headless/clock';
import { isOpen, openScreen, screen, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen } from '#test/net/strengthen';
import type { CtrlPeakDuel } from './index';
import { timeToSettlement } from './normal-race';

const peakCoins = 1500010;
/**
 * at('18T12:00') is noon on 18 January 2027. The fixed offset keeps the moments the same in any
 * time zone of the machine.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);

let game: LocalGame;
let duel: CtrlPeakDuel;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['peak-duel', 'people', 'rank', 'mail', 'shop', 'war'] });
  await Promise.all([import('./index'), import('#features/rank/index'), import('#features/war/index')]);
  duel = (await DI.CtrlMgr.getCtrlPeakDuel())!;
  game.change(player => {
    Object.assign(player.role, { level: 60, diamond: 1000 });
    // Makes the player strong enough for the first test to count on a win.
    strengthen(player, 1e4);
  });
  await DI.ModelMgr.ModelPeakDuel.cmdServerGroupFunctionReqMsg();
});

async function goTo(moment: number): Promise<void> {
  game.goTo(moment);
  // Moments given to goTo are thus about two seconds earlier than the time at which a test goes
  // on.
  await clock.pass(2000, 100);
  await DI.ModelMgr.ModelPeakDuel.cmdServerGroupFunctionReqMsg();
}

async function open(page: 0 | 1 = 0): Promise<Component> {
  // The opening resolves to false while the duel is closed, so tests of closed times call it
  // directly.
  expect(await duel.openLayerPeakDuelMain(page)).toBe(true);
  await screensSettled();
  return uiOf(duel.peakDuelMain);
}

/** Opens another page from the bar on the left or right. */
const turnTo = (list: string, place: number) => tap(uiOf(duel.peakDuelMain).tm(list, List).children[place]);

it('a duel leads from the search to its result and earns points and coins', async () => {
  const com = await open();
  // These values need a player who hasn't fought yet, so this test has to run first.
  expect([com.tm('文本_段位').text, com.tm('文本_剩余次数').text]).toEqual(['新兵 III', '5/5']);
  expect(com.tm('文本_排名').text).toBe('未上榜');
  await tap(com.tm('按钮_开始'));
  const matching = uiOf(duel.peakDuelMatching);
  await tap(matching.tm('按钮_调整阵容'));
  // Page 1 is still the search: the refused tap on the team has changed nothing.
  expect(matching.controllers.get('匹配')!.selectedIndex).toBe(1);
  // Longer than the longest search delay, which is below 2000 ms.
  await clock.pass(2000, 100);
  expect(matching.controllers.get('匹配')!.selectedIndex).toBe(2);
  // The player can't leave any more.
  for (const name of ['btn_close', '按钮_开始匹配']) await tap(matching.tm(name));
  // The screen has closesForOthers set, yet has to stay open here, because unload is refused once
  // the player is matched.
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  expect(duel.peakDuelMatching.isLoad).toBe(true);
  expect(game.tips).toEqual(['匹配中无法更换阵容', '匹配已完成，无法退出', '匹配完成等待进入战场']);
  // Enough for the countdown, which shows 3, 2 and 1 at intervals of one second.
  await clock.pass(2000, 100);
  await screensSettled();
  expect(duel.peakDuelMatching.isLoad).toBe(false);

  const battle = game.battles.at(-1)!;
  expect(battle.fightType).toBe(enumBattleType.peakDuelNormal);
  expect([standingOf(game.player).points, game.player.count(peakCoins)]).toEqual([30, 30]);
  const { peakDuelWin } = DI.CtrlMgr.CtrlBattle;
  await openScreen(peakDuelWin, battle);
  expect(uiOf(peakDuelWin).tm('progress.lb_points').text).toBe('30/60');
});

it('a search can be cancelled, and a failed one costs no attempt', async () => {
  const com = await open();
  await tap(com.tm('按钮_开始'));
  await tap(uiOf(duel.peakDuelMatching).tm('按钮_开始匹配'));
  // Longer than any search delay, so a timer that survived the pause would have used an attempt by
  // now.
  await clock.pass(3000, 100);
  // The missing attempt is the one fought in the first test.
  expect(com.tm('文本_剩余次数').text).toBe('4/5');
  // One reply without a report makes the search fail. Later requests are answered as usual.
  vi.spyOn(DI.ModelMgr.ModelPeakDuel, 'askGroup').mockResolvedValueOnce({ report: null });
  await tap(uiOf(duel.peakDuelMatching).tm('按钮_开始匹配'));
  await clock.pass(2500, 100);
  await screensSettled();
  expect([game.tips, duel.peakDuelMatching.isLoad]).toEqual([['匹配失败'], false]);
  expect([game.battles.length, com.tm('文本_剩余次数').text]).toEqual([0, '4/5']);
});

it('the reward of a grade is claimed once, then the next one shows', async () => {
  const com = await open();
  await tap(com.tm('按钮_领取'));
  expect(game.rewards.at(-1)![0]).toMatchObject({ refId: peakCoins, number: 100 });
  expect([com.tm('文本_领奖段位').text, com.tm('按钮_领取').enabled]).toEqual(['武卒', false]);
});

it('a player without attempts is offered one, after which the search starts', async () => {
  const { ModelPeakDuel } = DI.ModelMgr;
  // With the fight of the first test these make five, which uses up the free attempts.
  for (let fight = 0; fight < 4; fight++) {
    await ModelPeakDuel.requestPeakDuelChallenge(CmdPeakDuelRaceType.NORMAL);
  }
  const com = await open();
  expect([com.tm('文本_段位').text, com.tm('文本_剩余次数').text]).toEqual(['新兵 II', '0/5']);
  await tap(com.tm('按钮_开始'));
  await tap(screen('PeakDuelAddChallengeCount').tm('btn_buy'));
  expect([game.tips, duel.peakDuelMatching.isLoad]).toEqual([['挑战次数+1'], true]);
  // One bought and five free attempts less five fights leave 1.
  expect(com.tm('文本_剩余次数').text).toBe('1/5');
});

it('in the first week of a season the peak race is closed, but legends can be liked', async () => {
  const com = await open(1);
  // While the race is closed, showTargets gets no opponents and shows the placeholder.
  expect(com.tm('com_hero1.文本_排名').text).toBe('虚位以待');
  await tap(com.tm('com_hero1.按钮_挑战'));
  await tap(com.tm('btn_add'));
  await turnTo('list_btn_left', 1);
  // One tip for each tap: the challenge, the purchase and the page of the peak race.
  expect(game.tips).toEqual(['巅峰赛未开始', '巅峰赛未开始', '巅峰赛未开始']);
  await turnTo('list_btn_right', 0);
  const legends = screen('PeakDuelSeasonlegend');
  for (const place of [1, 2, 3]) await tap(legends.tm(`item${place}.按钮_点赞`));
  expect([game.rewards.length, DI.ModelMgr.ModelPeakDuel.canLike]).toEqual([3, false]);
});

it('duels can be replayed, also those of top players', async () => {
  await open();
  await turnTo('list_btn_right', 0);
  const records = screen('PeakDuelChallengeRecord');
  const list = records.tm('list', List);
  expect((list.children[0] as Component).tm('item1.文本_名称').text).toBe('【玄德】');
  await tap(records.tm('按钮_大神风采'));
  expect(list.children.length).toBeGreaterThan(1);
  await tap((list.children[0] as Component).tm('按钮_回放'));
  expect(game.battles.at(-1)!.justWatch).toBe(true);
});

it('in the second week, a player who beats a higher-ranked one takes his rank', async () => {
  await goTo(at('18T12:00'));
  const com = await open(1);
  // Taken before the fight, since the target's rank then passes to the player.
  const [target] = DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo!.target;
  await tap(com.tm('com_hero1.按钮_挑战'));
  await tap(uiOf(DI.CtrlMgr.CtrlRank!.RoleInfo).tm('btn_battle'));
  const battle = game.battles.at(-1)!;
  expect(rankOf(game.player, CmdPeakDuelRaceType.PEAK)).toBe(target.rank);
  expect(com.tm('文本_巅峰赛排名').text).toBe(String(target.rank));

  const { peakDuelPeak } = DI.CtrlMgr.CtrlBattle;
  await openScreen(peakDuelPeak, { ...battle, type: 1 });
  expect(uiOf(peakDuelPeak).tm('com_player0.lb_score').text).toBe(String(target.rank));
  await tap(uiOf(peakDuelPeak).tm('btn_backArena'));
  expect(duel.peakDuelMain.isLoad).toBe(true);

  // Kept to compare by identity: the first tap has to bring a new list of opponents, while the
  // second falls into the cooldown and only gives a tip.
  const before = DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo!.target;
  await tap(uiOf(duel.peakDuelMain).tm('按钮_开始'));
  await tap(uiOf(duel.peakDuelMain).tm('按钮_开始'));
  expect(DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo!.target).not.toBe(before);
  expect(game.tips).toEqual(['冷却中，3秒后重试']);
});

it('half an hour before midnight the duel closes', async () => {
  await goTo(at('19T23:29:50'));
  await open();
  // goTo ends near 23:29:52, so these 12 seconds cross 23:30.
  await clock.pass(12_000, 500);
  await screensSettled();
  expect([duel.peakDuelMain.isLoad, await duel.openLayerPeakDuelMain()]).toEqual([false, false]);
  // One tip from the open screen, one from the attempt to enter.
  expect(game.tips).toEqual(['当前时间不可挑战', '当前时间不可挑战']);
});

it('a search that was paused until duels close ends', async () => {
  await goTo(at('20T23:29:40'));
  await tap((await open()).tm('按钮_开始'));
  await tap(uiOf(duel.peakDuelMatching).tm('按钮_开始匹配'));
  // The search is paused at about 23:29:42 and resumed after 23:30, when match finds that it is
  // too late.
  await clock.pass(25_000, 500);
  await tap(uiOf(duel.peakDuelMatching).tm('按钮_开始匹配'));
  await clock.pass(2500, 100);
  await screensSettled();
  expect(duel.peakDuelMatching.isLoad).toBe(false);
  // One tip comes from the main screen, which closes as in the test before, and one from match.
  expect(game.tips).toEqual(['当前时间不可挑战', '当前时间不可挑战']);
});

it('no attempt is sold after the end of the peak race', async () => {
  await goTo(at('24T21:59:50'));
  await tap((await open(1)).tm('btn_add'));
  // From about 21:59:52 this crosses 22:00 while the offer is open, so the purchase itself has to
  // be refused.
  await clock.pass(15_000, 500);
  await tap(screen('PeakDuelAddChallengeCount').tm('btn_buy'));
  expect([game.tips, isOpen('PeakDuelAddChallengeCount')]).toEqual([['巅峰赛未开始'], false]);
});

it('at the end of a season rewards are sent by mail, and grades are reset', async () => {
  // A further grade, whose reward the player hasn't claimed.
  standingOf(game.player).grade = 4;
  await goTo(at('25T01:00'));
  // Keeps only titles that begin with 巅峰, since the player may have other mail.
  const titles = () => mailsOf(game.player).flatMap(({ title }) => (title.startsWith('巅峰') ? title : []));
  // Sorted, so that the order in which the mails arrive doesn't matter.
  expect(titles().toSorted()).toEqual(['巅峰对决段位结算', '巅峰对决段位结算', '巅峰赛奖励']);
  expect([await duel.openLayerPeakDuelMain(), game.tips]).toEqual([false, ['巅峰对决未开放']]);
  // The new season is open by 06:00. Only then is the mail about the unclaimed reward expected.
  await goTo(at('25T06:00'));
  expect(titles()).toContain('巅峰对决：未领奖励');
  const com = await open();
  expect([com.tm('文本_段位').text, com.tm('文本_排名').text]).toEqual(['新兵 III', '未上榜']);
});

it('the screen closes if the player returns between two seasons', async () => {
  await goTo(Date.parse('2027-02-07T20:00+08:00'));
  await open(1);
  // Sets the time without the helper goTo, which would request the group again. The open screen
  // has to notice the change by itself.
  game.goTo(Date.parse('2027-02-08T01:00+08:00'));
  await clock.pass(3000, 100);
  await screensSettled();
  expect([duel.peakDuelMain.isLoad, game.tips]).toEqual([false, ['新赛季准备中']]);
});

// The middle of a season lies seven days before its end. In stage 1 those days are taken off, so 7
// days and 100 seconds leave 00:01:40.
it.each([
  ['100 seconds before its end', 100, 2, '当前为下半赛季，00:01:40后段位结算'],
  ['100 seconds before its middle', 7 * TimeUtil.S_DayTime + 100, 1, '当前为上半赛季，00:01:40后段位结算'],
  ['after its end', -1, 2, '赛季结算中'],
])('%s a season shows the time until grade rewards', (_when, left, currentStage, text) => {
  game.goTo(clock.now);
  // The clock counts milliseconds, but endTime is in seconds.
  const endTime = clock.now / 1000 + left;
  expect(timeToSettlement({ endTime, currentStage } as CmdPeakDuelNormalInfoRspMsg)).toBe(text);
});
