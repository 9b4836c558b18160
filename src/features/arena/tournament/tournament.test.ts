/*
 * Plays the tournament on a local server whose clock the tests set. They move to an hour of a
 * round, open a page, tap its buttons and read the texts and selected pages. All tests share one
 * game and one player, so time, chips and open screens carry over, and some tests rely on the
 * round that an earlier one has reached. Changing their order can therefore break them.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { closeIfOpen } from '#app/utils/close-if-open';
import { TimeUtil } from '#app/utils/time-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hour } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlArena } from '..';

/**
 * Beginning of round 1. All other times are counted from here.
 */
const monday = Date.parse('2027-01-25T11:00:00+08:00');
/**
 * Item of the chips, as the bets are paid with it.
 */
const chip = 1500004;

const game = await LocalGame.enter({ features: ['arena', 'people', 'mail'] });
let arena: CtrlArena;

beforeAll(async () => {
  await import('..');
  arena = (await DI.CtrlMgr.getCCtrlArena())!;
  game.change(player => Object.assign(player.role, { level: 50 }));
});

/** Goes to an hour of a round. Rounds have two hours of preparation, nine of bets and one of battles. */
async function goTo(round: number, hours: number): Promise<void> {
  // A round takes 12 hours. Round 12 begins 11 * 12 = 132 hours after the start, and round 29
  // after 336 hours, exactly 14 days, so it falls on a Monday at 11:00 again.
  game.goTo(monday + (round - 1) * 12 * hour + hours * hour);
  // The server notices the new time with the next request.
  await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouStageInfoReqMsg();
  // Screens react to a new stage with requests of their own, which have to finish before anything
  // is checked.
  await screensSettled();
}

async function open(page: number): Promise<Component> {
  arena.openJiuZhouMain2(page);
  await screensSettled();
  // The tab exists only after the main screen has received the stage, hence the wait above.
  return arena.ArenaJiuZhouMain2.ui!.runingTab!.com;
}

/** Each season gives chips when the player first opens the tournament. */
const expectChips = () => expect(game.rewards).toEqual([[expect.objectContaining({ refId: chip })]]);

it('a tournament runs from the entrance screen to the final', async () => {
  arena.openGoodPlayer(1);
  await screensSettled();
  const { com } = arena.ArenaJiuZhouMain.ui!;
  // The screen becomes visible with the first home page answer, so this also proves that the
  // answer came.
  expect([com.visible, com.tm('lb_my_rank').text, com.tm('com0').visible]).toEqual([true, '未上榜', true]);
  expectChips();
  await tap(com.tm('btn_go'));
  expect(arena.ArenaJiuZhouMain2.isLoad).toBe(true);

  await goTo(1, 0);
  // This page stays open while the clock moves on; the checks below thus cover its updates on
  // stage changes, not just its opening.
  const own = await open(0);
  expect(own.tmc('状态').selectedPage).toBe('对手准备中');
  expect(own.tm('lb_title').text).toBe('选拔赛第一轮');
  // Hour 3 lies in the betting phase, when both line-ups are known.
  await goTo(1, 3);
  expect(own.tmc('状态').selectedPage).toBe('准备好了');
  await goTo(1, 11);
  // Either side may win, so the test only asks for a result.
  expect(own.tmc('胜负').selectedPage).not.toBe('无');

  // Round 11 is the final, so the season is over here. The main screen is still loaded, which
  // makes the top three open at once.
  await goTo(12, 0);
  expect(arena.ArenaJiuZhouTheThree.isLoad).toBe(true);
  expect(own.tmc('状态').selectedPage).toBe('未开启');
});

it('the winners can be liked again at midnight', async () => {
  arena.openGoodPlayer(1);
  await screensSettled();
  // The entrance screen may have opened the result of the last season on top.
  closeIfOpen(arena.ArenaJiuZhouLastComplete);
  await screensSettled();
  const winner = arena.ArenaJiuZhouMain.ui!.com.tm('com1');
  const isPraised = () => winner.tmc('状态').selectedIndex === 1;
  await tap(winner.tm('btn_like'));
  expect(isPraised()).toBe(true);
  // Moves to the next midnight; the seconds passed afterwards let the screen notice the new day
  // and request its data again.
  clock.now = TimeUtil.getNowDayZero(clock.now) + 24 * hour;
  await clock.pass(3000);
  expect(isPraised()).toBe(false);
});

it('accepts a bet, replays the battle, and pays out', async () => {
  await goTo(29, 3); // The first round of the next season
  // The home page request brings the chips of the new season, without which no bet could be
  // placed.
  await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouHomePageReqMsg();
  await screensSettled();
  expectChips();
  const page = await open(1);
  expect(page.tmc('状态').selectedPage).toBe('竞猜中');
  await tap(page.tm('btn_left_guess'));
  const bet = arena.ArenaJiuZhouGuessBet.ui!.com;
  // Counted before the bet, to check below that exactly the stake is taken.
  const chips = game.player.count(chip);
  await tap(bet.tm('btn_more'));
  expect(bet.tm('lb_num').text).toBe('210');
  await tap(bet.tm('btn_sure'));
  expect([page.tm('lb_guess_num').text, page.tmc('竞猜').selectedPage]).toEqual(['210', '竞猜左']);
  expect(game.player.count(chip)).toBe(chips - 210);

  await goTo(29, 11);
  // Nobody taps here: the battle has to start by itself once its phase has come, with the player
  // merely watching.
  await clock.pass(1200);
  await screensSettled();
  expect(game.battles).toMatchObject([{ justWatch: true }]);
  await goTo(30, 0);
  await tap(page.tm('btn_guess'));
  expect(arena.ArenaJiuZhouGuessRecord.ui!.com.tm('list_record', List).numItems).toBe(1);
});

it('tells why a match of the bracket has no replay, and goes round its four groups', async () => {
  // This is round 7 of the second season, the first one of the bracket: 35 - 28 = 7.
  await goTo(35, 3);
  const page = await open(2);
  expect(page.tmc('数据').selectedPage).toBe('有');
  // Going left from the first group leads round to the last one.
  await tap(page.tm('btn_left'));
  expect(page.tm('lb_group').text).toBe('D组');
  // The first and the last match of the group's view. Betting is still going on, so neither of
  // them has begun.
  await tap(page.tm('btn_32_1'));
  await tap(page.tm('btn_32_7'));
  expect(game.tips).toEqual(['该场次还没开始', '该场次还没开始']);
  await tap(page.tm('btn_4'));
  // The last four aren't known yet, so the answer has no matches.
  expect(page.tmc('数据').selectedPage).toBe('无');
});

it("updates the odds, even those that the bar can't show", async () => {
  const page = await open(1);
  // Odds are in thousandths: 875 is 0.875, shown as 0.88.
  const odds = { leftId: 1, leftName: '甲', leftOdds: 875, rightId: 2, rightName: '乙', rightOdds: 1000 };
  DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_ODDS_CHANGE_BC, odds);
  expect([page.tm('lb_odds_left').text, page.tm('lb_odds_right').text]).toEqual(['0.88', '1.00']);
  // The betting window updates them, too.
  await tap(page.tm('btn_right_guess'));
  const bet = arena.ArenaJiuZhouGuessBet.ui!.com;
  // The window is open for the right side, so only its odds change: 2500 gives 2.50 and a prize of
  // 2.5 times the stake.
  DI.DIEvent.dispatchEvent(DIEventType.JIUZHOU_ODDS_CHANGE_BC, { ...odds, rightOdds: 2500 });
  expect([bet.tm('lb_odds').text, Number(bet.tm('lb_win').text)]).toEqual([
    '2.50',
    2.5 * Number(bet.tm('lb_num').text),
  ]);
  // Screens outlast a test, and the next one opens this window afresh.
  arena.ArenaJiuZhouGuessBet.unload();
  await screensSettled();
});

it('the betting window closes when the player can no longer bet on its side', async () => {
  await goTo(36, 3);
  const page = await open(1);
  // Opens the window first and moves the clock afterwards, so that the phase can end while the
  // window is open. It has to close whether the bet is accepted or refused.
  const bet = async (side: 'left' | 'right', hours = 3) => {
    await tap(page.tm(`btn_${side}_guess`));
    await goTo(36, hours);
    await tap(arena.ArenaJiuZhouGuessBet.ui!.com.tm('btn_sure'));
    expect(arena.ArenaJiuZhouGuessBet.isLoad).toBe(false);
  };
  await bet('left');
  // Counted after the accepted bet on the left. The two that follow are refused, one for
  // supporting the other side and one for coming in the battle phase, and must cost nothing.
  const chips = game.player.count(chip);
  await bet('right');
  await bet('left', 11);
  expect([game.tips, game.player.count(chip)]).toEqual([['本场已支持对方', '当前不在竞猜阶段'], chips]);
});

it('opens the card of a bot', async () => {
  // The card belongs to the rank feature, which the game above wasn't started with.
  await import('../../rank');
  const page = await open(3);
  const list = page.tm('list', List);
  const { items } = (await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouRankReqMsg())!;
  // Bots have ids below 10,000.
  const at = items.findIndex(({ playerId }) => playerId < 10_000);
  // A virtual list has components only for the rows in sight, so the bot's row must be scrolled
  // into view before it can be found by name.
  list.scrollToView(at);
  await screensSettled();
  const rows = list.children as Component[];
  await tap(rows.find(row => row.tm('text_playerName').text === items[at].nickname)!.tm('com_head'));
  const card = DI.CtrlMgr.CtrlRank!.RoleInfo.ui!.com;
  expect([card.tm('text_playerName').text, card.tm('list_hero', List).numItems]).toEqual([
    items[at].nickname,
    5,
  ]);
  // The bot's heroes must open like those of a player, without an error tip.
  await tap(card.tm('list_hero', List).children[0]);
  expect([DI.CtrlMgr.CtrlHero.heroInfoDialog.isLoad, game.tips]).toEqual([true, []]);
});

// `endsIn` and `beginsIn` are hours from now, for the end of the phase and the start of a season.
// The countdown uses the first while it lies ahead, as in round 3 with 01:00:00, and the second
// otherwise. If both have passed, it stays at 00:00:00 instead of going negative.
it.each([
  { round: 0, reward: 0, endsIn: 0, beginsIn: 2, texts: ['下次九州逐鹿 {date}', '赛季开始 02:00:00'] },
  { round: 3, reward: 2, endsIn: 1, beginsIn: 9, texts: ['选拔赛第三轮', '竞猜阶段 01:00:00'] },
  // The phase has just ended, so the countdown leads to the next season.
  { round: 11, reward: 3, endsIn: 0, beginsIn: 9, texts: ['决赛', '战斗阶段 09:00:00'] },
  { round: 7, reward: 1, endsIn: 0, beginsIn: -1, texts: ['32强赛', '准备阶段 00:00:00'] },
])('shows the stage of round $round: $texts', ({ round, reward, endsIn, beginsIn, texts }) => {
  const { ModelArenaJiuZhou, ModelTime } = DI.ModelMgr;
  const now = ModelTime.millisecondServerTime;
  // Both times start from the same `now`, so that the expected texts are exact to the second.
  const [endTime, activityBeginTime] = [now + endsIn * hour, now + beginsIn * hour];
  const stage = { round, reward, endTime, activityBeginTime, activityEndTime: 0 };
  // Delivers the stage as a message from the server, without moving the clock.
  DI.Net.eventProxy.execute('CmdStageChangeBC', stage);
  const { timeText1, timeText2 } = ModelArenaJiuZhou;
  const date = TimeUtil.time2String5(activityBeginTime);
  expect([timeText1, timeText2]).toEqual([texts[0].replace('{date}', date), texts[1]]);
});

it('requests the current stage after a lost connection', async () => {
  await goTo(2, 1);
  const { ModelArenaJiuZhou } = DI.ModelMgr;
  // Kept from the preparation phase, to be put back once the server has moved on to the bets.
  const before = ModelArenaJiuZhou.stageInfo;
  await goTo(2, 3);
  const time = (await open(0)).tm('lb_time');
  // Puts the model in the state after a missed broadcast: the server is ahead and the client
  // doesn't know.
  ModelArenaJiuZhou.stageInfo = before;
  // The text is redrawn from the model as time passes, so it shows the outdated phase until the
  // reconnection triggers a new request.
  await clock.pass(1000);
  expect(time.text).toContain('准备阶段');
  DI.Net.eventProxy.execute('reconnectOK');
  await clock.pass(100);
  expect(time.text).toContain('竞猜阶段');
});
