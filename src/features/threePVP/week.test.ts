/*
 * Plays the contest through its week in a local game. The player uses the screens and Model3v3,
 * while two test clients send the requests of his friend and a stranger. The game is started once
 * and shared by the tests, so beforeEach takes teams and points away and moves on to a new week.
 * Changes made by the other clients or directly in the world are followed by game.change or a new
 * request for the home page before the player's side is checked.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { enterContest } from '#app/game/contest/enter-contest';
import { CmdThreeVThreeStage } from '#app/generated/enums';
import type { CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import { Toggle } from '#platform/ui/toggle';
import type { UIObject } from '#platform/ui/ui-object';
import { day, week } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { TestClient } from '#sandbox/core/test-client';
import { mailsOf, removeMails } from '#sandbox/mail/mails';
import { countAction } from '#sandbox/task/actions';
import {
  challengeAction,
  createTrio,
  dismiss,
  signUp,
  standings,
  type Trio,
  trios,
} from '#sandbox/three-pvp/trios';
import { clock } from '#test/headless/clock';
import { agree, openScreen, rowsOf, screen, tabOn, uiOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { strengthen, trainHeroes } from '#test/net/strengthen';
import type { Ctrl3v3 } from './index';

/**
 * The `refId` under which the players' points are counted and paid.
 */
const points = 1500003;
const { MATCH, BATTLE, SETTLE } = CmdThreeVThreeStage;

let game: LocalGame;
let threes: Ctrl3v3;
/** Two other players of the same server, with their own clients. */
let friend: TestClient;
let stranger: TestClient;
/** Start of the current test's week. Each test has its own, in which these players begin without a team or points. */
let tuesday = Date.parse('2027-01-12T10:00+08:00');

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['three-pvp', 'war', 'people', 'rank', 'mail'] });
  // Imported here and not at the top, so that the features load after the game has been entered.
  await Promise.all([import('./index'), import('#features/war/index'), import('#features/rank/index')]);
  threes = (await DI.CtrlMgr.getCtrl3v3())!;
  const { world } = game.player;
  // Each client needs an account of its own, different from that of the other.
  friend = new TestClient(world).enterAsNewRole('云长', { accountId: 2 });
  stranger = new TestClient(world).enterAsNewRole('翼德', { accountId: 3 });
  for (const { player } of [game, friend, stranger]) player.role.level = 60;
  // The levels were set directly on the roles, so an empty change follows, as it does after
  // actions of the other clients below.
  game.change(() => {});
});

beforeEach(async () => {
  game.change(() => {
    for (const { player } of [game, friend, stranger]) {
      // Looked up for each player in turn, as the three may be in one team, in different teams or
      // in none.
      const trio = trios.findOf(player);
      if (trio) dismiss(trio, player);
      // Paying exactly what the player owns leaves him with 0 points, which the sums expected
      // below rely on.
      player.pay({ refId: points, number: player.count(points) });
    }
  });
  // Runs before the first test as well, which therefore plays one week after the initial value.
  tuesday += week;
  await wait(0);
});

/** Days from Tuesday until shortly after the battles begin, before other teams have fought. */
const friday = 2.6;

/** Moves the clock to a number of days after Tuesday. */
async function wait(days: number): Promise<void> {
  // Counts from Tuesday 10:00, not from the current time: 2.6 days are 62.4 hours and lead to
  // Friday 00:24, 6 days to Monday 10:00. Waiting twice for the same day therefore doesn't add up.
  game.goTo(tuesday + days * day);
  await clock.pass(2000, 100);
  // Stage, team and score depend on the time, so the model asks for them again after the move.
  await DI.ModelMgr.Model3v3.cmdThreeVThreeHomePageReqMsg();
}

/** Puts the three players into one team, with the player as its captain. */
async function teamUp({ isScreened = false, isSignedUp = false } = {}): Promise<Trio> {
  const trio = createTrio(game.player, { name: '桃园结义', powerLimit: -1, levelLimit: -1, isScreened });
  // Adds the members directly, so even a team with approval is complete at once.
  for (const { player } of [friend, stranger]) trios.addMember(trio, player);
  if (isSignedUp) signUp(trio, game.player.world);
  game.change(() => {});
  // The team was created in the world without the player's client, which learns of it through this
  // request.
  await DI.ModelMgr.Model3v3.cmdThreeVThreeHomePageReqMsg();
  return trio;
}

/** Strengthens the three players and lets them win a battle on Friday. */
async function fightOnce(): Promise<void> {
  await teamUp({ isSignedUp: true });
  for (const { player } of [game, friend, stranger]) train(player);
  await wait(friday);
  // The friend starts the battle from his own client, so the player gets a past battle without
  // having opened a screen for it.
  const { enemies } = friend.ask('CmdThreeVThreeRefreshEnemyCSReqMsg');
  // A rival with three members, so that the battle consists of three fights; the test of the
  // replay counts them.
  const { teamId } = enemies.find(({ memberList }) => memberList.length === 3)!;
  friend.ask('CmdThreeVThreeChallengeCSReqMsg', { targetTeamId: teamId });
  // The same moment again: this lets pending work run and loads the data as it is after the
  // battle.
  await wait(friday);
}

/** Claims the reward for the first challenge. */
async function takeReward(): Promise<void> {
  const rewards = await openScreen(threes.Proxy3v3ChallengeReward);
  await tap(rowsOf(rewards)[0].tm('btn_get'));
  // Closed again, so that it doesn't lie over the screens which a test opens next.
  threes.Proxy3v3ChallengeReward.unload();
}

const indexOf = (com: UIObject, controller: string) => (com as Component).tmc(controller).selectedIndex;
/**
 * A function, because the model replaces the team object with each update; a stored one would go
 * stale.
 */
const team = () => DI.ModelMgr.Model3v3.myTeam;

function train(player: Player): void {
  trainHeroes(player, { level: 100, star: 10 });
  strengthen(player, 100);
}

it('on Tuesday a player creates a team, accepts an applicant and invites another player', async () => {
  expect(await enterContest(eCARD_FUNCTION_TYPE.threeVThree)).toBe(true);
  await screensSettled();
  const main = uiOf(threes.Proxy3v3Main);
  // The controller counts from 0, so its index is one below the value of the stage.
  expect([indexOf(main, 'state'), indexOf(main, 'addTeam')]).toEqual([MATCH - 1, 0]);
  await tap(main.tm('btn_hall'));
  await tap(tabOn('Proxy3v3AllianceHall').tm('btn_create'));
  const com = screen('Proxy3v3CreateTeam');
  // Without a name the dialog shows a tip and stays open, so the same `com` can be filled in
  // afterwards.
  await tap(com.tm('btn_sure'));
  expect(game.tips).toEqual(['请输入队伍名字']);
  com.tm('input_team_name', TextInput).text = '桃园结义';
  com.tm('btn_review', Toggle).selected = true;
  await tap(com.tm('btn_sure'));
  // The selected toggle arrives as `audit` 1, and the dialog has closed itself.
  expect([team()?.teamName, team()?.audit, com.destroyed]).toEqual(['桃园结义', 1, true]);

  const { teamId } = team()!;
  // As the team requires approval, this makes the friend an applicant, not yet a member. The red
  // dot on the hall button announces him.
  friend.ask('CmdThreeVThreeJoinTeamReqMsg', { teamId });
  game.change(() => {});
  expect(indexOf(main.tm('btn_hall'), '红点')).toBe(1);
  const adding = await openScreen(threes.Proxy3v3AddPalyerMain);
  await tap(rowsOf(tabOn('Proxy3v3AddPalyerMain'))[0].tm('btn_agree'));
  await tap(adding.tm('邀请玩家'));
  const inviting = tabOn('Proxy3v3AddPalyerMain');
  inviting.tm('input_player_name', TextInput).text = '翼德';
  await tap(inviting.tm('btn_find'));
  await tap(rowsOf(inviting)[0].tm('btn_invite'));
  expect(game.tips.at(-1)).toBe('已发送邀请');
  expect(stranger.ask('CmdThreeVThreeInviteInfoReqMsg').teams).toHaveLength(1);
  // The invitation lets the stranger in without the approval that the friend needed.
  stranger.ask('CmdThreeVThreeJoinTeamReqMsg', { teamId, fromInvite: true });
  game.change(() => {});
  // Members are listed in the order in which they joined, with the captain first.
  expect(team()?.memberList.map(({ nickname }) => nickname)).toEqual(['玄德', '云长', '翼德']);
  threes.Proxy3v3AddPalyerMain.unload();
  threes.Proxy3v3AllianceHall.unload();
  await screensSettled();
  // These heads are numbered from 1, so number 2 belongs to the friend, who joined second.
  await tap(main.tm('com_team_info_2.com_icon'));
  const card = (await DI.CtrlMgr.getCtrlRank())!.RoleInfo.ui!.com;
  expect(card.tm('text_playerName').text).toBe('云长');
});

it('a double tap accepts one applicant, not the next one, too', async () => {
  const terms = { name: '桃园结义', powerLimit: -1, levelLimit: -1, isScreened: true };
  const { id: teamId } = createTrio(game.player, terms);
  await DI.ModelMgr.Model3v3.cmdThreeVThreeHomePageReqMsg();
  for (const other of [friend, stranger]) other.ask('CmdThreeVThreeJoinTeamReqMsg', { teamId });
  game.change(() => {});
  await openScreen(threes.Proxy3v3AddPalyerMain);
  // Looks up the first row anew for each tap. If the list had already moved up, the second tap
  // would hit the stranger, who must not be accepted.
  for (const _ of [1, 2]) await tap(rowsOf(tabOn('Proxy3v3AddPalyerMain'))[0].tm('btn_agree'));
  expect(team()?.memberList.map(({ nickname }) => nickname)).toEqual(['玄德', '云长']);
});

it('a player who creates a team is no longer invited to others', () => {
  const terms = { powerLimit: -1, levelLimit: -1 };
  createTrio(friend.player, { ...terms, name: '桃园结义', isScreened: false });
  // Sent before the stranger has a team, so that there is an invitation which his own team can
  // end.
  friend.ask('CmdThreeVThreeInvitePlayerReqMsg', { invitePlayerId: stranger.player.id });
  // -1 as `teamId` asks for a new team instead of changing an existing one.
  const own = { ...terms, teamId: -1, teamName: '五虎上将', audit: 0 };
  stranger.ask('CmdThreeVThreeCreateOrUpdateTeamReqMsg', own);
  expect(stranger.ask('CmdThreeVThreeInviteInfoReqMsg').teams).toEqual([]);
});

it('a double tap signs the team up once, even if it loads again slowly', async () => {
  await teamUp();
  await openScreen(threes.Proxy3v3AllianceHall);
  const { Model3v3 } = DI.ModelMgr;
  // This promise never resolves, so the client can't learn from the reloaded team that it is
  // signed up. The second tap has to be stopped without that.
  const loading = vi.spyOn(Model3v3, 'cmdThreeVThreeMyTeamReqMsg').mockReturnValue(new Promise(() => {}));
  for (const _ of [1, 2]) await tap(tabOn('Proxy3v3AllianceHall').tm('btn_sign'));
  // Restored before the check, so that a failure there doesn't leave the mock to later tests.
  loading.mockRestore();
  expect(game.tips).toEqual(['报名成功']);
});

it("a reconnection leads from the contest's screens to the hub", async () => {
  await openScreen(threes.Proxy3v3Main);
  await openScreen(threes.Proxy3v3AllianceHall, {});
  // Fires the event alone; the connection itself isn't interrupted.
  DI.Net.eventProxy.execute('reconnectOK');
  await screensSettled();
  expect([threes.Proxy3v3AllianceHall, threes.Proxy3v3Main].map(({ isLoad }) => isLoad)).toEqual([
    false,
    false,
  ]);
  expect(DI.CtrlMgr.CtrlWar!.warMain.isLoad).toBe(true);
});

it("the captain can remove the approval of new members without changing the team's name", async () => {
  await teamUp({ isScreened: true });
  await openScreen(threes.Proxy3v3AllianceHall);
  await tap(tabOn('Proxy3v3AllianceHall').tm('btn_change'));
  const com = screen('Proxy3v3CreateTeam');
  const review = com.tm('btn_review', Toggle);
  // The dialog opens with the present terms of the team, so the captain can confirm without typing
  // the name again.
  expect([com.tm('input_team_name', TextInput).text, review.selected]).toEqual(['桃园结义', true]);
  review.selected = false;
  await tap(com.tm('btn_sure'));
  // Confirming changed the approval and kept the name, although the name was the team's own.
  expect([team()?.teamName, team()?.audit]).toEqual(['桃园结义', 0]);
});

it('the server refuses joining without an invitation, removals by members, and a second sign-up', async () => {
  const { id: teamId } = await teamUp();
  const own = game.player.id;
  // The friend is a member but not the captain, and the player he tries to remove is.
  expect(() => friend.ask('CmdThreeVThreeKictOutTeamReqMsg', { teamId, outPlayerId: own })).toThrow(
    '只有队长',
  );
  friend.ask('CmdThreeVThreeQuitOutTeamReqMsg');
  // He was added without an invitation, so claiming one after leaving is refused.
  expect(() => friend.ask('CmdThreeVThreeJoinTeamReqMsg', { teamId, fromInvite: true })).toThrow(
    '邀请已失效',
  );
  await DI.ModelMgr.Model3v3.cmdThreeVThreeInvitePlayerReqMsg(friend.player.id);
  // The same request as before succeeds now that the player has really invited him.
  friend.ask('CmdThreeVThreeJoinTeamReqMsg', { teamId, fromInvite: true });
  game.change(() => {});
  await openScreen(threes.Proxy3v3AllianceHall);
  await tap(tabOn('Proxy3v3AllianceHall').tm('btn_sign'));
  expect([game.tips.at(-1), team()?.signUp]).toEqual(['报名成功', 1]);
  // Any member may ask, so the refusal must come from the team's state and not from his role.
  expect(() => friend.ask('CmdThreeVThreeSignUpReqMsg')).toThrow('队伍已报名');
  // On the player's side a refusal becomes a result of false, whereas `ask` of a test client
  // throws.
  expect(await DI.ModelMgr.Model3v3.cmdThreeVThreeChallengeCSReqMsg(teamId)).toBe(false);
});

it('on Friday the team selects a rival, sets its order and fights once, even after a double tap', async () => {
  await teamUp({ isSignedUp: true });
  for (const { player } of [game, friend, stranger]) train(player);
  await wait(friday);
  const main = await openScreen(threes.Proxy3v3Main);
  expect([indexOf(main, 'state'), indexOf(main, 'hasChallenge')]).toEqual([BATTLE - 1, 1]);
  expect([main.tm('lb_count').text, main.tm('lb_my_rank').text]).toEqual(['挑战次数5/5', '未上榜']);
  await tap(main.tm('btn_challenge'));
  const rivals = threes.Proxy3v3SelectRival.ui!.com;
  // The second refresh follows too soon and yields the tip; the first one passes without any.
  for (const _ of [1, 2]) await tap(rivals.tm('btn_refresh'));
  expect(game.tips).toEqual(['您的刷新太快,请稍后再试!']);
  // The position in the data serves as the position of the row below, so both must have the same
  // order.
  const full = rivals
    .tm('list', List)
    .getItemDatas<CmdThreeVThreeTeamInfo>()
    .findIndex(({ memberList }) => memberList.length === 3);
  await tap(rowsOf(rivals)[full].tm('btn_challenge'));
  const compared = threes.Proxy3v3ChallengeCompared.ui!.com;
  await tap(compared.tm('btn_formation'));
  const order = threes.Proxy3v3BattleFormation.ui!.com;
  // Moves the second member, the friend, to the front. The rows are then read again, so the next
  // tap hides him and not the captain.
  await tap(rowsOf(order)[1].tm('btn_swich'));
  await tap(rowsOf(order)[0].tm('btn_hide'));
  await tap(order.tm('btn_save'));
  threes.Proxy3v3BattleFormation.unload();
  await screensSettled();
  await clock.pass(600, 100);
  const [first] = rowsOf(compared.tm('lst_team_player_1', Component), 'lst_team');
  // The screen for the comparison, still open below, has taken over the saved order and the hidden
  // member.
  expect([first.tm('lb_name').text, indexOf(first, 'hidden')]).toEqual(['云长', 1]);

  // A function, since the attempts have to be read after the battle and not here.
  const [button, attempts] = [compared.tm('btn_battle'), () => trios.findOf(game.player)!.attempts];
  // Both taps start before either is awaited, so the second arrives while the first is still being
  // handled.
  await Promise.all([tap(button), tap(button)]);
  // One of five attempts is used and one battle shown, not two.
  expect([attempts(), game.battles.length]).toEqual([4, 1]);
  const battle = game.battles.at(-1)!;
  // The battle holds its first report itself and the others in `extraReport`: 1 + 2 gives three
  // fights.
  expect([1 + battle.extraReport!.length, DI.ModelMgr.Model3v3.isWin()]).toEqual([3, true]);
  // All three members are paid, not just the one who started the battle.
  expect([game, friend, stranger].map(({ player }) => player.count(points))).toEqual([60, 60, 60]);
  expect([main.tm('lb_count').text, main.tm('lb_reward_progress').text]).toEqual(['挑战次数4/5', '1/3']);

  const { porxy3v3BattleWin } = DI.CtrlMgr.CtrlBattle;
  const result = await openScreen(porxy3v3BattleWin, battle);
  // The score comes from the reports in Model3v3, not from `battle`. The player's team won all
  // three fights and gained 30 points of score.
  expect([result.tm('lb_result').text, result.tm('com_team0.lb_change').text]).toEqual(['3:0', '30']);
});

it('the choice of a rival closes when the battles end', async () => {
  const { id } = await teamUp({ isSignedUp: true });
  await wait(friday);
  const { Model3v3 } = DI.ModelMgr;
  await openScreen(threes.Proxy3v3SelectRival, id);
  const [rival] = (await Model3v3.cmdThreeVThreeRefreshEnemyCSReqMsg())!.enemies;
  const [selfTeam, targetTeam] = await Model3v3.cmdThreeVThreeChallengeInfoCSReqMsg(rival.teamId);
  await openScreen(threes.Proxy3v3ChallengeCompared, { selfTeam, targetTeam });
  // Moves to Monday, when the battles are over. Nothing is tapped, so both screens must close by
  // themselves.
  await wait(6);
  await screensSettled();
  const { Proxy3v3SelectRival, Proxy3v3ChallengeCompared } = threes;
  expect([Proxy3v3SelectRival.isLoad, Proxy3v3ChallengeCompared.isLoad]).toEqual([false, false]);
});

it('past battles can be replayed, and the reward for challenges claimed', async () => {
  await fightOnce();
  const records = await openScreen(threes.Proxy3v3BattleRecord);
  const [row] = rowsOf(records);
  expect(row.tm('com_team_left.lb_name_left').text).toBe('桃园结义');
  await tap(row.tm('btn_replay'));
  // A replay is marked with `justWatch` and brings two extra reports, as the battle had three
  // fights.
  const { justWatch, extraReport } = game.battles.at(-1)!;
  expect([justWatch, extraReport!.length]).toEqual([true, 2]);
  await tap(row.tm('com_team_left.com_head1'));
  const card: AnyProxy = DI.CtrlMgr.CtrlRank!.RoleInfo;
  expect(card.isLoad).toBe(true);
  await tap(card.ui!.com.tm('btn_close'));
  expect(card.isLoad, 'a card that lies over the records').toBe(false);
  threes.Proxy3v3BattleRecord.unload();
  await takeReward();
  // 60 for the battle and 60 for the claimed reward.
  expect(game.player.count(points)).toBe(120);
  const ranking = await openScreen(threes.Proxy3v3RankMain);
  // Compares the rows with the standings in the world, which include teams other than the
  // player's.
  expect(tabOn('Proxy3v3RankMain').tm('list', List).numItems).toBe(standings(game.player.world).length);
  await tap(ranking.tm('排行奖励'));
  expect(tabOn('Proxy3v3RankMain').tm('lb_rank').text).toBe(`第${team()!.rank}名`);
});

it('ranks are rewarded by mail on Monday, and the contest restarts on Tuesday', async () => {
  await fightOnce();
  // Claims the reward for the player alone. The friend leaves his, which makes the difference in
  // the mails at the end.
  await takeReward();
  const three = [game, friend, stranger].map(({ player }) => player);
  // Remove mails of earlier weeks.
  for (const player of three) removeMails(player, mailsOf(player));
  // Monday: the battles are over and the ranks are settled.
  await wait(6);
  expect(DI.ModelMgr.Model3v3.homeInfo?.stage).toBe(SETTLE);
  for (const player of three) {
    expect(mailsOf(player).map(({ title }) => title)).toContain('3V3挑战赛奖励');
  }
  // Tuesday of the next week, when the contest starts again.
  await wait(7);
  friend.ask('CmdHeartBeatReqMsg');
  const left = [game, friend].map(({ player }) =>
    mailsOf(player).find(({ title }) => title === '3V3挑战赛：未领奖励'),
  );
  // The player has claimed his reward and gets no such mail; the friend receives the 60 points he
  // left.
  expect(left.map(letter => letter?.goods[0])).toEqual([undefined, { refId: points, number: 60 }]);
  // Sign-up and score start from 0 while the team itself remains. The name of the team on show
  // isn't fixed, so any string will do.
  expect([team()?.signUp, team()?.score, DI.ModelMgr.Model3v3.homeInfo?.showTeam?.teamName]).toEqual([
    0,
    0,
    expect.any(String),
  ]);
});

it('leaving a team returns to the search, and the team ends with its last member', async () => {
  const trio = await teamUp();
  await openScreen(threes.Proxy3v3AllianceHall);
  await tap(tabOn('Proxy3v3AllianceHall').tm('btn_quick_team'));
  // Leaving has to be confirmed, so the team is still there until this step.
  await agree();
  // The hall stays open and switches to the page for finding a team.
  expect([team(), threes.Proxy3v3AllianceHall.ui!.com.tmc('分页').selectedPage]).toEqual([
    undefined,
    '查找队伍',
  ]);
  friend.ask('CmdThreeVThreeQuitOutTeamReqMsg');
  stranger.ask('CmdThreeVThreeQuitOutTeamReqMsg');
  // `trio` still holds the id after the last member has left, which lets the player ask for a team
  // that has ended.
  expect(await DI.ModelMgr.Model3v3.cmdThreeVThreeJoinTeamReqMsg(trio.id, false)).toBeUndefined();
  expect(game.tips).toEqual(['队伍已解散']);
  // Creating a new team doesn't restore attempts.
  countAction(friend.player, challengeAction, 2);
  const terms = { teamName: '卷土重来', powerLimit: -1, levelLimit: -1, audit: 0, teamId: -1 };
  friend.ask('CmdThreeVThreeCreateOrUpdateTeamReqMsg', terms);
  friend.ask('CmdThreeVThreeSignUpReqMsg');
  // Two of the five attempts were counted before the new team existed, which leaves 3.
  expect(trios.findOf(friend.player)!.attempts).toBe(3);
});

it('a removed player sees a tip, and a new captain receives the applications', async () => {
  const { Model3v3 } = DI.ModelMgr;
  const teamName = '卷土重来';
  const open = { name: teamName, powerLimit: -1, levelLimit: -1, isScreened: false };
  const { id: teamId } = createTrio(friend.player, open);
  await Model3v3.cmdThreeVThreeJoinTeamReqMsg(teamId, false);
  // The friend is captain of this team and removes the player, whose client learns of it without a
  // request of its own.
  game.change(({ id }) => friend.ask('CmdThreeVThreeKictOutTeamReqMsg', { teamId, outPlayerId: id }));
  expect([game.tips, team()]).toEqual([['您已被移出队伍'], undefined]);

  await Model3v3.cmdThreeVThreeJoinTeamReqMsg(teamId, false);
  // With the id of the existing team this changes its terms. `audit` 1 turns the stranger's
  // request below into an application.
  const terms = { teamName, powerLimit: -1, levelLimit: -1, audit: 1, teamId };
  friend.ask('CmdThreeVThreeCreateOrUpdateTeamReqMsg', terms);
  stranger.ask('CmdThreeVThreeJoinTeamReqMsg', { teamId });
  // Once the captain has left, the player is the one remaining member and takes his place.
  game.change(() => friend.ask('CmdThreeVThreeQuitOutTeamReqMsg'));
  // The player never asked for the applicants; they reached his model when he became captain.
  expect(Model3v3.tlApplyPlayer.map(({ nickname }) => nickname)).toEqual(['翼德']);
});
