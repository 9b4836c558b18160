/*
 * Plays arena tournaments in a simulated world whose clock is the variable `now`, so that a week
 * of rounds takes no real time. A test moves the clock, then sends a request, because tournaments
 * catch up with the time while a request is handled. `strong` and `weak` share the world: what one
 * client's request simulates is visible to the other. Most checks compare answers from before and
 * after a phase begins, which makes the order of the `goTo` calls essential.
 */
import { beforeEach, expect, it } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { day, hour, week } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { messagesOf, TestClient, testWorld } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { isRanked } from '../standings';
import { tournamentOf } from './tournament';

const chip = 1500004;
const monday = Date.parse('2027-01-11T11:00:00+08:00');

/**
 * The world reads this variable through a closure, so assigning to it moves the time for clients
 * that have already entered.
 */
let now: number;
let strong: TestClient;
let weak: TestClient;

// A fresh world for each test keeps bets, mails and rankings apart. The clock starts one hour
// before round 1, when the stage is still round 0.
beforeEach(async () => {
  now = monday - hour;
  const world = testWorld({ rules: await rulesOf('arena', 'people', 'mail'), now: () => now });
  [strong, weak] = ['玄德', '云长'].map((name, at) => {
    const client = new TestClient(world).enterAsNewRole(name, { accountId: at + 1 });
    client.player.role.level = 50;
    return client;
  });
  // The hero's stats decide fights, whereas entrants are sorted by power, so both are raised.
  const [hero] = strong.player.records.CmdMonsterVO.all();
  Object.assign(hero.configInfo!, { hp: 1e8, attack: 1e7, speed: 1e5 });
  strong.player.role.power = 1e9;
});

/** Moves the clock. Rounds consist of 2 hours to prepare, 9 hours to bet and 1 hour to fight. */
const goTo = (round: number, hours: number) => {
  // `goTo(2, 3)` is 12 + 3 = 15 hours after Monday 11:00, thus Tuesday 02:00, one hour into the
  // betting of round 2.
  now = monday + (round - 1) * 12 * hour + hours * hour;
};
const stage = (client = strong) => client.ask('CmdJiuZhouStageInfoReqMsg');
const match = (client = strong) => client.ask('CmdJiuZhouMyGroupReqMsg');
const guess = () => weak.ask('CmdJiuZhouGuessInfoReqMsg', { sign: true });
/**
 * Covers everything the client has received since it entered. To check for later messages alone,
 * cut off the earlier ones, as the last test does.
 */
const broadcasts = ({ batches }: TestClient) => batches.flatMap(messagesOf).map(({ name }) => name);

it('follows its schedule from the selection to the final', () => {
  expect([stage().round, strong.ask('CmdJiuZhouHomePageReqMsg').startTime]).toEqual([0, monday]);
  goTo(1, 0);
  // At hour 0 the round is in preparation, which ends after 2 hours. The opponents stay hidden
  // until then, hence the null below.
  expect(stage()).toMatchObject({ round: 1, reward: 1, endTime: monday + 2 * hour });
  expect(match()).toMatchObject({ maxRanking: true, leftCmdPlayerInfo: null, win: 0 });
  goTo(1, 2);
  expect(match().leftCmdPlayerInfo?.tlCmdJiuZhouMonster.length).toBeGreaterThan(0);
  goTo(1, 11);
  // The fight begins after 2 + 9 = 11 hours, and its result is available at once.
  expect(match().win).toBeGreaterThan(0);
  const [{ reportId, pointsChange }] = strong.ask('CmdJiuZhouBattleInfoReqMsg').tlCmdJiuZhouBattleReport;
  expect(strong.ask('CmdGetBattleReportReqMsg', { battleId: reportId }).report.battleId).toBe(reportId);
  expect([0, 10]).toContain(pointsChange);

  goTo(7, 0);
  // Round 9 stands for the part of the bracket up to that round, split into four groups by `id`.
  // Round 11 stands for the last matches.
  const bracket = (round: number, id: number) =>
    strong.ask('CmdJiuZhouKnockoutReqMsg', { round, id }).tlCmdJiuZhouBattleKnockout;
  const fighters = [1, 2, 3, 4].flatMap(id =>
    bracket(9, id).flatMap(({ leftId, rightId }) => [leftId, rightId]),
  );
  // 4 groups with 4 matches of 2 contestants each give 32 ids, and the set proves that nobody is
  // drawn twice.
  expect(new Set(fighters).size).toBe(32);
  expect(bracket(11, 1)).toEqual([]);

  // Round 12 begins when the final is over. By now each group has 4 + 2 + 1 = 7 matches.
  goTo(12, 0);
  expect([1, 2, 3, 4].map(id => bracket(9, id).length)).toEqual([7, 7, 7, 7]);
  // Two semifinals come first and the final last. The winner of the first takes the left side of
  // the final, the winner of the second the right side.
  const [first, second, final] = bracket(11, 1);
  const winnerOf = ({ win, leftId, rightId }: typeof final) => (win === 1 ? leftId : rightId);
  expect([final.leftId, final.rightId]).toEqual([winnerOf(first), winnerOf(second)]);
  expect(broadcasts(strong)).toContain('CmdActivityEndBC');
  const { tlCmdJiuZhouWinnerPlayer, lastRanking } = strong.ask('CmdJiuZhouHomePageReqMsg');
  expect(tlCmdJiuZhouWinnerPlayer[0].playerId).toBe(winnerOf(final));
  expect(strong.ask('CmdJiuZhouRankReqMsg').self!.rank).toBe(lastRanking);
  expect(mailsOf(strong.player).filter(({ title }) => title === '九州逐鹿奖励')).toHaveLength(1);
});

it('mails rewards to players who never open the tournament', () => {
  // One heartbeat in each phase: preparation, betting and fight. None of these requests concerns
  // the tournament.
  for (const hours of [1, 3, 11]) {
    goTo(1, hours);
    strong.ask('CmdHeartBeatReqMsg');
  }
  goTo(12, 0);
  strong.ask('CmdHeartBeatReqMsg');
  expect(mailsOf(strong.player).map(({ title }) => title)).toContain('九州逐鹿奖励');
});

it("doesn't announce winners of seasons that ended days ago", () => {
  goTo(12, 2 * 24);
  strong.ask('CmdHeartBeatReqMsg');
  expect(broadcasts(strong)).not.toContain('CmdActivityEndBC');
});

it('takes bets on one match per round and pays them after it', () => {
  // The default of 100 chips matters for the amounts below.
  const bet = (playerId: number, number = 100) => weak.ask('CmdJiuZhouWagerReqMsg', { playerId, number });
  goTo(2, 1);
  weak.ask('CmdJiuZhouHomePageReqMsg');
  // The second visit must not hand out the 2000 chips again.
  weak.ask('CmdJiuZhouHomePageReqMsg');
  expect(weak.player.count(chip)).toBe(2000);
  expect(() => bet(1)).toThrow('当前不在竞猜阶段');

  goTo(2, 3);
  const { leftId, rightId, leftOdds } = guess().cmdJiuZhouGroupGuess!.cmdGamblingInfo!;
  expect(bet(leftId)).toEqual({ guessPlayerId: leftId, haveChip: 1900, useChip: 100 });
  expect(() => bet(rightId)).toThrow('本场已支持对方');
  // The weak player isn't in the match that is open for bets, so supporting them is refused like a
  // bet on a closed match.
  expect(() => bet(weak.player.id)).toThrow('该对局已结束竞猜');
  expect(() => bet(leftId, -5)).toThrow('竞猜数量有误');
  // Together with the 100 chips already placed this makes 1001. The limit of the match refuses it,
  // not the balance, since 1900 chips are left.
  expect(() => bet(leftId, 901)).toThrow('本场竞猜已达上限');

  goTo(2, 11);
  const { win, reportId, useChip } = guess().cmdJiuZhouGroupGuess!;
  // The result is known during the fight, but the bet is paid when the next round begins, so the
  // balance is still 1900.
  expect([reportId !== '', useChip, weak.player.count(chip)]).toEqual([true, 100, 1900]);
  expect(broadcasts(weak)).toContain('CmdGuessGroupBattleIdBC');
  goTo(3, 0);
  const { cmdJiuZhouGroupGuess, cmdJiuZhouMyGuess } = guess();
  // Odds are in thousandths: 100 chips at odds of 1500 return 150. The prize includes the stake,
  // so `chipChange` is then 50, or -100 for a lost bet.
  const prize = win === 1 ? leftOdds / 10 : 0;
  expect(cmdJiuZhouGroupGuess).toBeNull();
  expect(cmdJiuZhouMyGuess).toMatchObject([{ round: 2, win, reportId, chipChange: prize - 100 }]);
  expect(weak.player.count(chip)).toBe(1900 + prize);
});

it('notifies viewers whose level is too low to take part', () => {
  for (const { player } of [strong, weak]) player.role.level = 20;
  // The visit during preparation makes this client a viewer. The heartbeat after the phase has
  // changed then delivers the broadcast.
  goTo(2, 1);
  weak.ask('CmdJiuZhouStageInfoReqMsg');
  goTo(2, 3);
  weak.ask('CmdHeartBeatReqMsg');
  expect(broadcasts(weak)).toContain('CmdStageChangeBC');
});

it('saves simulated rounds even if the request is refused', () => {
  weak.player.role.level = 20;
  goTo(8, 0);
  expect(() => weak.ask('CmdJiuZhouWagerReqMsg', { playerId: 1, number: 1 })).toThrow('当前不在竞猜阶段');
  // A new tournament starts with a time in the past, so it equals `now` only if the simulation
  // before the refusal was kept.
  expect(tournamentOf(weak.world, 1).time).toBe(now);
});

it('players with an empty team lose their match', () => {
  weak.player.records.CmdFormationVO.get(FormationType.main).monsters = [];
  goTo(1, 11);
  // The weak player may stand on either side, so the expected winner is the opposite one: 2 if
  // they are on the left, otherwise 1.
  const { leftCmdPlayerInfo, win } = match(weak);
  expect(win).toBe(leftCmdPlayerInfo!.playerId === weak.player.id ? 2 : 1);
});

it('after months without players, pays open bets and mails rewards for two seasons', () => {
  goTo(2, 3);
  weak.ask('CmdJiuZhouHomePageReqMsg');
  const { leftId } = guess().cmdJiuZhouGroupGuess!.cmdGamblingInfo!;
  weak.ask('CmdJiuZhouWagerReqMsg', { playerId: leftId, number: 300 });
  now += 60 * day;
  // A request by the other player is enough to simulate the 60 days and to settle the open bet.
  stage();
  const [{ round, chipChange }] = guess().cmdJiuZhouMyGuess;
  // `chipChange` is net of the stake, so it's added to the initial 2000 chips: a lost bet of 300
  // leaves 1700.
  expect([round, weak.player.count(chip)]).toEqual([2, 2000 + chipChange]);
  // One for this season and one for the season before the current one.
  expect(mailsOf(weak.player).filter(({ title }) => title === '九州逐鹿奖励')).toHaveLength(2);
});

it('alternates with the tournament of all servers, whose contestants can be praised, too', () => {
  const far = new TestClient(strong.world).enterAsNewRole('翼德', { accountId: 3, serverId: 2 });
  for (const { player } of [strong, far]) player.role.level = 60;
  const { jiuzhouzhulu, jiuzhouzhulucs } = eCARD_FUNCTION_TYPE;
  const shown = () =>
    [jiuzhouzhulu, jiuzhouzhulucs].map(id => strong.player.records.CmdDisplayVO.get(id).display);
  goTo(3, 0);
  stage();
  expect(shown()).toEqual([true, false]);
  // Exactly one week keeps the round and the hour, so only the kind of tournament changes.
  now += week;
  stage();
  expect(shown()).toEqual([false, true]);
  expect(stage().round).toBe(0);
  expect(strong.ask('CmdJiuZhouStageInfoCSReqMsg').round).toBe(3);
  // Viewers of the server's own tournament get no broadcasts of the other one.
  stage();
  const heard = broadcasts(strong).length;
  // Two hours into the round, the betting phase begins in the tournament of all servers.
  now += 2 * hour;
  strong.ask('CmdJiuZhouRankReqMsg');
  expect(broadcasts(strong).slice(heard)).not.toContain('CmdStageChangeBC');

  const across = () => strong.ask('CmdJiuZhouRankCSReqMsg').items;
  const atHome = () => strong.ask('CmdJiuZhouRankReqMsg').items;
  const computer = atHome().find(({ playerId }) => playerId < 10_000)!;
  // The rankings are passed as functions, since they must be requested again after the praise to
  // show the new count.
  for (const [items, playerId] of [
    [across, far.player.id],
    [atHome, computer.playerId],
  ] as const) {
    strong.ask('CmdPlatformLikePlayerReqMsg', { playerId });
    expect(items().find(item => item.playerId === playerId)).toMatchObject({ like: 1, liked: true });
  }
  // Praise doesn't add the player to the arena's ranking.
  expect(isRanked(far.player)).toBe(false);
  expect(() => strong.ask('CmdPlatformLikePlayerReqMsg', { playerId: 1 })).toThrow('该玩家未上榜');
});
