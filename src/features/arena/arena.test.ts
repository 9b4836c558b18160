/*
 * Plays the arena through its real screens against a local game: the tests change the stored
 * player, open a page, tap its buttons, and compare tips, rewards and battles with what the
 * screens show. One game and one controller serve all tests, and the stored values they rely on
 * are set again before each. Changes to the player come before `open`, because the page shows what
 * it loaded then. The last test needs no screen and checks the progress bar's calculation alone.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import { RequestBattleDelete } from '#app/generated/requests';
import type { Component } from '#platform/ui/component';
import { Toggle } from '#platform/ui/toggle';
import { arenaDay, arenaProgress } from '#sandbox/arena/arena-progress';
import { enrol } from '#sandbox/arena/standings';
import { saveReport } from '#sandbox/battle/battle-archive';
import { day } from '#sandbox/core/durations';
import { mailsOf } from '#sandbox/mail/mails';
import { botsOf } from '#sandbox/people/bots';
import { ownsLook } from '#sandbox/people/looks';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf, screen, tabOn, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { arenaType } from './arena-main';
import type { CtrlArena } from './index';
import { barValue } from './progress-boxes';

const { diamonds, arenaCoins } = Currency;
const [ticket, championTitle] = [200034, 340002];

let game: LocalGame;
let arena: CtrlArena;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['arena', 'people', 'mail', 'rank'] });
  // Loading the module registers the controller, so this must precede `getCCtrlArena`. The import
  // of `CtrlArena` at the top is type-only and does not run the module.
  await import('./index');
  arena = (await DI.CtrlMgr.getCCtrlArena())!;
});

beforeEach(() => {
  game.change(player => {
    Object.assign(player.role, { level: 40, diamond: 1000 });
    // `free` counts the attempts already used, not those left: 0 means that all are available.
    Object.assign(arenaDay(player), { free: 0, tickets: 0, liked: [] });
    Object.assign(arenaProgress(player), { fights: 0, totalFights: 0, boxes: [], skipsBattles: false });
  });
});

async function open(page = arenaType.Challenge): Promise<Component> {
  arena.openArena(page);
  await screensSettled();
  return tabOn('ArenaMain');
}

it('a double tap starts one battle, which uses a free attempt and can give coins', async () => {
  const page = await open();
  const [opponent] = rowsOf(page);
  const name = opponent.tm('lb_name').text;
  const key = opponent.tm('btn_free');
  // No await stands between the two clicks, so the second arrives before the first request can be
  // answered.
  key.emit('click');
  key.emit('click');
  await screensSettled();
  expect(game.battles).toHaveLength(1);
  const { report, fightType, arenaInfo } = game.battles.at(-1)!;
  expect([fightType, report.rightBattleInfo.playerInfo.name]).toEqual([enumBattleType.platform, name]);
  expect(arenaInfo).toMatchObject({ right: { nickname: name } });
  expect(arenaDay(game.player).free).toBe(1);
  // The outcome is not fixed in advance, so the expected coins follow from the report: 30 for a
  // win, 0 for a defeat.
  const hasWon = report.winPlayerId === game.player.id;
  expect(game.player.count(arenaCoins)).toBe(hasWon ? 30 : 0);
});

it('a skipped battle shows its result at once, and updates the page', async () => {
  // 20 is the number of battles that the tip in the refresh test below names as the minimum for
  // skipping.
  game.change(player => void Object.assign(arenaProgress(player), { totalFights: 20, skipsBattles: true }));
  const page = await open();
  await tap(rowsOf(page)[0].tm('btn_free'));
  const end = uiOf(DI.CtrlMgr.CtrlBattle._battleArenaEnd);
  const [{ change, isWon }] = arenaProgress(game.player).history;
  // A skipped battle goes straight to `showBattleArenaEnd` and never through `enterBattle`, so no
  // battle is recorded here.
  expect(game.battles).toEqual([]);
  expect(end.tmc('结果').selectedIndex).toBe(isWon ? 0 : 1);
  const own = end.tm('com_player0');
  // The label shows the change without its sign, so a loss of 12 points reads "12".
  expect([own.tm('lb_name').text, own.tm('lb_change').text]).toEqual(['玄德', String(Math.abs(change))]);
  expect(own.tm('lb_score').text).toBe(page.tm('lb_score').text);
  // Nobody taps the result: it has to close by itself within these 5.1 seconds.
  await clock.pass(5100, 100);
  await screensSettled();
  expect(DI.CtrlMgr.CtrlBattle._battleArenaEnd.isLoad).toBe(false);
});

it('without free attempts and tickets the ticket shop opens, up to its daily limit', async () => {
  game.change(player => void (arenaDay(player).free = 5));
  const page = await open();
  const key = rowsOf(page)[0].tm('btn_challenge');
  await tap(key);
  expect([game.tips, arena.arenaShop.isLoad]).toEqual([['擂台令不足'], true]);
  const shop = uiOf(arena.arenaShop);
  await tap(shop.tm('btn_max'));
  // The first tap is deliberately not awaited, so the second one hits a window that is closing.
  // Its `isLoad` check has to ignore that tap, or tickets would be bought twice.
  void tap(shop.tm('btn_sure'));
  await tap(shop.tm('btn_sure'));
  // 10 tickets cost 500 of the 1000 diamonds, so 50 each. The money would do for 20, which shows
  // that the daily limit set the maximum.
  expect([page.tm('lb_cost').text, game.player.count(diamonds)]).toEqual(['10', 500]);
  await tap(page.tm('btn_add'));
  expect(game.tips).toEqual(['擂台令不足', '购买成功', '今日已达购买上限(10/10)']);
  await tap(key);
  expect([game.battles.length, game.player.count(ticket)]).toEqual([1, 9]);
});

it('opponents can be refreshed every few seconds, and battles skipped after a number of them', async () => {
  const page = await open();
  await tap(page.tm('btn_refresh'));
  await tap(page.tm('btn_refresh'));
  await tap(page.tm('checkBox'));
  // The second refresh falls into the waiting time. The third tip comes from the checkbox, which
  // must stay off because `totalFights` is 0.
  expect(game.tips).toEqual(['刷新成功', '刷新过快,请4秒再试', '挑战场次不足20,无法跳过战斗']);
  expect(page.tm('checkBox', Toggle).selected).toBe(false);
});

it('a box can be claimed once it is reached, and otherwise shows its contents', async () => {
  // 12 battles are enough for the first box but not for the second.
  game.change(player => void (arenaProgress(player).fights = 12));
  const page = await open();
  const [first, second] = [0, 1].map(at => page.tm(`com_pos.box_${at}`));
  void tap(first);
  await tap(first);
  // The page counts its boxes from 0, but the stored list records the first one as 1. Two quick
  // taps must still claim it only once.
  expect([game.rewards.at(-1)![0].refId, arenaProgress(game.player).boxes]).toEqual([diamonds, [1]]);
  expect(game.tips).toEqual([]);
  for (const box of [first, second]) {
    await tap(box);
    // The number of rewards stays at 1: a claimed box and an unreached one both just show their
    // contents.
    expect([game.rewards.length, box.tmc('展示').selectedIndex]).toEqual([1, 1]);
  }
  // Opening the second box has hidden the contents of the first.
  expect(first.tmc('展示').selectedIndex).toBe(0);
});

it('players can like others once, and never themselves', async () => {
  const page = await open(arenaType.Rank);
  // Looks up the row for each tap, as a like requests the ranking again and the list may have been
  // redrawn.
  const like = () => tap(rowsOf(page)[0].tm('btn_like'));
  const before = Number(rowsOf(page)[0].tm('btn_like.title').text);
  await like();
  expect(rowsOf(page)[0].tm('btn_like.title').text).toBe(String(before + 1));
  await like();
  // `myCom` is the player's own row, so this tap is the attempt to like himself.
  await tap(page.tm('myCom.btn_like'));
  expect([game.rewards.length, game.tips]).toEqual([1, ['不能重复点赞', '不能给自己点赞']]);
});

it('the top three are on the podium', async () => {
  arena.openGoodPlayer();
  await screensSettled();
  const com = screen('ArenaBattleMain');
  const [best] = DI.ModelMgr.ModelPvp.tlRankInfo;
  expect([com.visible, com.tm('com0.lb_name').text]).toEqual([true, best.nickname]);
});

it('battles can be replayed as long as the server keeps their reports', async () => {
  const { world } = game.player;
  const page = await open();
  await tap(rowsOf(page)[0].tm('btn_free'));
  arena.openRecord();
  await screensSettled();
  const record = screen('ArenaRecord');
  const replay = () => rowsOf(record)[0].tm('btn_replay').visible;
  expect(replay()).toBe(true);
  const { report } = game.battles.at(-1)!;
  // 50 newer reports push the battle's own report out of the archive. Each needs its own
  // `battleId` to count as another battle.
  for (let at = 0; at < 50; at++) saveReport(world, { ...report, battleId: `later ${at}` });
  // The open screen learns of the loss only from a new history, which arrives with
  // `ARENA_RECORD_RETURN`.
  await DI.ModelMgr.ModelPvp.cmdPlatformHistoryListReqMsg();
  expect(replay()).toBe(false);
});

it('a friendly battle can be shared, and its report is deleted otherwise', async () => {
  const { battleSparringWin } = DI.CtrlMgr.CtrlBattle;
  const share = vi.spyOn(DI.CtrlMgr.CtrlChatNew, 'SendBattleShareByKey').mockResolvedValue(true);
  // This spy still sends the requests, while the one on the chat replaces the call, so nothing is
  // posted.
  const send = vi.spyOn(DI.Net, 'send');
  const fight = async (key: string) => {
    await DI.ModelMgr.ModelPvp.challengePlayerReq(botsOf(game.player.world, 1)[0].id);
    await openScreen(battleSparringWin, game.battles.at(-1)!);
    // Forgets the requests that started the battle, so only those caused by the tap are counted.
    send.mockClear();
    await tap(uiOf(battleSparringWin).tm(key));
    return send.mock.calls.filter(([request]) => request instanceof RequestBattleDelete).length;
  };
  // Array elements are evaluated in order, so the share count is read after the fight has ended.
  // It adds up over both fights and therefore stays at 1 in the next line.
  expect([await fight('btn_share'), share.mock.calls.length]).toEqual([0, 1]);
  expect([await fight('btn_confirm'), share.mock.calls.length]).toEqual([1, 1]);
  expect([battleSparringWin.isLoad, game.tips]).toEqual([false, ['已分享至聊天频道']]);
});

it('bots attack while the player is offline, and his ranks give mail rewards and a title', async () => {
  game.change(player => {
    enrol(player).points = 5000;
    arenaProgress(player).fights = 12;
  });
  // The clock jumps in one step. The request after it is the only call before the checks, so the
  // missed days must be settled by then.
  clock.now += 15 * day;
  await DI.ModelMgr.ModelPvp.cmdPlatformInfoReqMsg();
  const count = (wanted: string) => mailsOf(game.player).filter(({ title }) => title === wanted).length;
  // The player has also reached a box and not opened it.
  expect([count('擂台赛季奖励'), count('擂台宝箱：未领奖励')]).toEqual([1, 1]);
  expect(count('擂台每日奖励')).toBeGreaterThan(1);
  expect(ownsLook(game.player, championTitle)).toBe(true);
  // An entry with the player as defender proves that somebody else started the battle.
  expect(arenaProgress(game.player).history.some(({ defender }) => defender === game.player.id)).toBe(true);
});

it('free attempts return at midnight, even while the arena is open', async () => {
  // Five seconds before midnight in UTC+8, which is the time zone of the game's day here.
  clock.now = Date.parse('2027-03-03T23:59:55+08:00');
  game.change(player => void (arenaDay(player).free = 5));
  const page = await open();
  const isFree = () => rowsOf(page)[0].tmc('免费').selectedIndex > 0;
  expect(isFree()).toBe(false);
  // Midnight comes after 5 seconds and `beginDay` requests the season 1 second later, so 10
  // seconds cover both. The page is not opened again.
  await clock.pass(10_000, 100);
  await screensSettled();
  expect(isFree()).toBe(true);
});

// Below the first box the bar equals the number of battles. From 10 on it stands one lower, as in
// 12 to 11, up to the last box at 120.
it.each([
  [0, 0],
  [7, 7],
  [10, 9],
  [12, 11],
  [22, 21],
  [120, 119],
])('after %i battles the bar stands at %i', (fights, value) => {
  const boxes = [10, 22, 38, 55, 75, 95, 120].map(challengeNum => ({ challengeNum }));
  expect(barValue(boxes, fights)).toBe(value);
});
