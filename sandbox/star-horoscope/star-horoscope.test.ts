/*
 * Tests star teams, their battles and the stars of a player by sending requests as clients and
 * checking answers, pushed messages and records. Every test starts with new worlds and roles, and
 * with a clock that moves only when the test changes `now`. `found` and `placed` prepare teams and
 * line-ups, `save` submits them, and `told` reads what the server has sent to a client without
 * being asked.
 */
import { beforeEach, expect, it } from 'vitest';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import type { CmdStarsMonster, CmdStarsTeam } from '#app/generated/messages';
import type { Body, MessageName, Messages } from '#framework/proto/messages';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { messagesOf, TestClient, testWorld } from '#sandbox/core/test-client';
import { badgeOf } from '#sandbox/red-dot/badges';
import { trainHeroes } from '#test/net/strengthen';

const starStones = 202400;
const rules = await rulesOf('star-horoscope', 'chat-new');
const names = ['玄德', '云长', '翼德'];

let now: number;
let captain: TestClient;
let friend: TestClient;
let stranger: TestClient;

beforeEach(() => {
  now = Date.parse('2027-01-18T12:00:00+08:00');
  // The world reads the clock through a function, so a later change of `now` takes effect in the
  // running world.
  const world = testWorld({ rules, now: () => now });
  [captain, friend, stranger] = names.map((name, at) => {
    const client = new TestClient(world).enterAsNewRole(name, { accountId: at + 1 });
    client.player.role.level = 60;
    return client;
  });
});

/** All messages of a type that the server has sent, the oldest first. */
function told<Name extends MessageName>(client: TestClient, name: Name): Messages[Name][] {
  // Batches without a result are skipped before their messages are unpacked.
  const messages = client.batches
    .filter(({ result }) => result)
    .flatMap(messagesOf)
    .filter(message => message.name === name);
  return messages.map(({ message }) => message as Messages[Name]);
}

const home = (client: TestClient): CmdStarsTeam => client.ask('CmdStarsHomePageCSReqMsg').info!;
const destinyOf = ({ player }: TestClient) => player.records.CmdStarsVO.get();

/**
 * The team doesn't ask for approval, so the friend becomes a member at once instead of an
 * applicant.
 */
function found(): void {
  const { teamId } = captain.ask('CmdStarsCreateTeamCSReqMsg', { rank: 1 }).teamInfo!;
  friend.ask('CmdStarsJoinTeamCSReqMsg', { teamId });
}

/** A request to place one of the player's heroes, with wrong data that the server has to ignore. */
function placed({ player }: TestClient, at: number, location: number): Body<CmdStarsMonster> {
  const { monsterUniqueId, monsterRefId } = player.records.CmdMonsterVO.all()[at];
  return { playerId: player.id, monsterUniqueId, location, monsterRefId, power: 9e9, star: 99, level: 999 };
}

/**
 * By default, the version is fetched just before saving, so the line-up is up to date. Pass an
 * older `saveTime` to test a conflict.
 */
const save = (client: TestClient, monsters: Body<CmdStarsMonster>[], saveTime = home(client).saveTime) =>
  client.ask('CmdStarsSaveMonsterCSReqMsg', { monsters, saveTime });

function strengthen({ player }: TestClient): void {
  trainHeroes(player, { level: 200, star: 13, caste: 8 });
}

it('Three players share a line-up, and all of them get the reward', () => {
  found();
  const { teamId } = home(captain);
  captain.ask('CmdStarsInvitePlayerCSReqMsg', { invitePlayerId: stranger.player.id });
  expect(told(stranger, 'CmdStarsTeamInviteBC')).toMatchObject([{ name: '玄德', teamInfo: { teamId } }]);
  stranger.ask('CmdStarsJoinTeamCSReqMsg', { teamId });

  for (const client of [captain, friend, stranger]) strengthen(client);
  save(captain, [placed(captain, 0, 1)]);
  // The friend may move the captain's hero from 1 to 2 because it is already placed, and adds one
  // of their own at 1.
  const { info } = save(friend, [placed(captain, 0, 2), placed(friend, 1, 1)]);
  const [own, theirs] = info!.members.map(({ monsters }) => monsters[0]);
  // Star 13 and level 200 come from the records; the 99 and 999 in the request have no effect.
  expect([own, theirs]).toMatchObject([
    { location: 2, self: true, star: 13 },
    { location: 1, self: false, level: 200 },
  ]);
  // The captain and the friend became ready by saving, but the stranger hasn't saved yet.
  expect(() => captain.ask('CmdStarsBattleCSReqMsg')).toThrow('尚有队员未准备');
  expect(() => friend.ask('CmdStarsBattleCSReqMsg')).toThrow('只有队长');
  // A save replaces the whole line-up, so the stranger has to send the two placed heroes again.
  // The three players use different indexes because two heroes of the same type would be refused.
  save(stranger, [...home(stranger).members.flatMap(({ monsters }) => monsters), placed(stranger, 2, 6)]);
  captain.ask('CmdStarsBattleCSReqMsg');

  for (const client of [captain, friend, stranger]) {
    const [{ reportId, result }] = told(client, 'CmdStarsBattleIdBC');
    const { report } = client.ask('CmdGetBattleReportReqMsg', { battleId: reportId, type: 3 });
    expect([result, report!.winPlayerId]).toEqual([2, captain.player.id]);
    expect([client.player.count(starStones), destinyOf(client).battleTimes]).toEqual([60, 1]);
  }
  // The victory moves the team on to guardian 2 and clears the confirmations, so the members have
  // to get ready again.
  expect(home(friend)).toMatchObject({ rank: 2, members: [{ isReady: false }, {}, {}] });
  captain.ask('CmdStarsSweepsCSReqMsg');
  // The sweep adds 30 stones to the 60 from the battle, and a second entry to the log.
  expect([captain.player.count(starStones), captain.ask('CmdStarsGetLogReqMsg').logList.length]).toEqual([
    90, 2,
  ]);
  // One battle and one sweep have used up the day's attempts.
  expect(() => captain.ask('CmdStarsSweepsCSReqMsg')).toThrow('今日次数已用完');
  now += day;
  captain.ask('CmdStarsSweepsCSReqMsg');
  // Both counters restarted with the new day, and then the sweep counted as 1.
  expect(destinyOf(captain)).toMatchObject({ battleTimes: 0, cleanedTimes: 1 });
});

// Each row has to pass the checks that come before the expected one. The same hero at 1 and 2, for
// example, gets past the check for duplicate positions and fails as a duplicate type. The
// captain's hero is refused because it hasn't been placed yet, the stranger's because its owner
// isn't a member.
it.each<[why: string, monsters: () => Body<CmdStarsMonster>[]]>([
  ['武将不存在', () => [placed(stranger, 0, 1)]],
  ['只能上阵自己的武将', () => [placed(captain, 0, 1)]],
  ['布阵位置错误', () => [placed(friend, 0, 7)]],
  ['布阵位置错误', () => [placed(friend, 0, 1), placed(friend, 1, 1)]],
  ['无法上阵同类武将', () => [placed(friend, 0, 1), placed(friend, 0, 2)]],
  ['上阵已满', () => [placed(friend, 0, 1), placed(friend, 1, 2), placed(friend, 2, 6)]],
])('refuses a line-up: %s', (why, monsters) => {
  found();
  expect(() => save(friend, monsters())).toThrow(why);
});

it('The remaining applications are deleted when the team is full', () => {
  const { teamId } = captain.ask('CmdStarsCreateTeamCSReqMsg', { rank: 1, audit: true }).teamInfo!;
  // Has the stranger's account number but plays on server 2, so this is a fourth player in the
  // same world.
  const last = new TestClient(captain.player.world).enterAsNewRole('子龙', { accountId: 3, serverId: 2 });
  last.player.role.level = 60;
  for (const client of [friend, stranger, last]) client.ask('CmdStarsJoinTeamCSReqMsg', { teamId });
  for (const { player } of [friend, stranger]) {
    captain.ask('CmdStarsAgreeJoinCSReqMsg', { joinPlayerId: player.id });
  }
  // The captain and two admitted players fill the team, which drops the third application.
  expect(home(captain).applyList).toEqual([]);
});

it("An applicant who founds a team disappears from the captain's list and badge", () => {
  const { teamId } = captain.ask('CmdStarsCreateTeamCSReqMsg', { rank: 1, audit: true }).teamInfo!;
  const badge = () => badgeOf(captain.player, CmdRedPointType.stars_apply, 0).number;
  friend.ask('CmdStarsJoinTeamCSReqMsg', { teamId });
  expect(badge()).toBe(1);
  // The captain sends no request here, so the badge has to change through the friend's action.
  friend.ask('CmdStarsCreateTeamCSReqMsg', { rank: 1 });
  expect(badge()).toBe(0);
});

it("An outdated line-up can't replace a newer one, and a leaving member's heroes are removed", () => {
  found();
  const { saveTime } = home(friend);
  // The clock stands still, yet this save must produce a new version: `changeLineUp` raises
  // `saveTime` by at least 1.
  save(captain, [placed(captain, 0, 1)]);
  expect(() => save(friend, [placed(friend, 0, 1)], saveTime)).toThrow('队伍阵容已有变化');
  expect(() => friend.ask('CmdStarsKictOutTeamCSReqMsg', { outPlayerId: captain.player.id })).toThrow(
    '只有队长',
  );
  captain.ask('CmdStarsQuitOutTeamCSReqMsg');
  // The last message shows the friend as the new captain, without the hero that the old captain
  // had placed.
  const [left] = told(friend, 'CmdStarsMyTeamBC').slice(-1);
  expect(left.teamInfo).toMatchObject({ captainPlayerId: friend.player.id, members: [{ monsters: [] }] });
});

it('The captain recruits in the chat and approves an applicant', () => {
  const terms = { rank: 1, audit: true };
  expect(() => captain.ask('CmdStarsCreateTeamCSReqMsg', { rank: 2 })).toThrow('请先击败');
  const { teamId } = captain.ask('CmdStarsCreateTeamCSReqMsg', terms).teamInfo!;
  // The text contains a link of its own, which has to arrive escaped.
  const call = { chatChannel: CmdChatChannel.World, msg: '[url=event:good+1*1]来' };
  captain.ask('CmdStarsRecruitmentCSReqMsg', call);
  expect(() => captain.ask('CmdStarsRecruitmentCSReqMsg', call)).toThrow('过于频繁');
  const [{ chat }] = told(friend, 'CmdChatBC');
  // Finds exactly one working link, the one that the server adds for joining.
  expect(chat[0].msg.match(/\[url=event:\w+\+\d+/g)).toEqual([`[url=event:noticeStar+${teamId}`]);

  friend.ask('CmdStarsJoinTeamCSReqMsg', { teamId });
  // Applying doesn't make the friend a member, so there is no team to show yet.
  expect(home(friend)).toBeNull();
  const { playerInfo } = captain.ask('CmdStarsApplicationsCSReqMsg');
  expect(playerInfo.map(({ player }) => player.name)).toEqual(['云长']);
  captain.ask('CmdStarsAgreeJoinCSReqMsg', { joinPlayerId: friend.player.id });
  expect(home(friend).members).toHaveLength(2);
});

it('Ten stars make a rank, and each strengthens all heroes', () => {
  const { player } = captain;
  player.gain({ refId: starStones, number: 10_000 });
  const power = player.role.power;
  for (let star = 0; star < 10; star++) captain.ask('CmdStarsSystemLevelUpReqMsg');
  // The tenth star raises the rank and sets the level back to 0. The ten stars cost 300 stones in
  // total.
  expect(destinyOf(captain)).toMatchObject({ rank: 2, level: 0 });
  expect([player.count(starStones), player.role.power > power]).toEqual([9700, true]);
  // Jumps to one star before the end. In the last rank, the level stays at 10 instead of starting
  // a new rank.
  Object.assign(destinyOf(captain), { rank: 12, level: 9 });
  captain.ask('CmdStarsSystemLevelUpReqMsg');
  expect(destinyOf(captain)).toMatchObject({ rank: 12, level: 10 });
  expect(() => captain.ask('CmdStarsSystemLevelUpReqMsg')).toThrow('命星已全部点亮');
});

it("A bots' team admits a player and starts the battle when the player is ready", async () => {
  const world = testWorld({ rules: await rulesOf('star-horoscope', 'people'), now: () => now });
  const client = new TestClient(world).enterAsNewRole('玄德');
  client.player.role.level = 60;
  // The heartbeat gives the bots a chance to form teams before the player asks for the list.
  client.ask('CmdHeartBeatReqMsg');
  const { teamInfo } = client.ask('CmdStarsRecommendTeamCSReqMsg');
  // A team that approves its members would only record an application.
  const team = teamInfo.find(({ audit }) => !audit)!;
  client.ask('CmdStarsJoinTeamCSReqMsg', { teamId: team.teamId });
  const heroes = home(client).members.flatMap(({ monsters }) => monsters);
  // The player hasn't placed any heroes, so all four belong to the bots.
  expect(heroes).toHaveLength(4);
  now += 10_000;
  client.ask('CmdHeartBeatReqMsg');
  expect(told(client, 'CmdStarsBattleIdBC')).toEqual([]);
  // Saving the line-up unchanged is enough to confirm it. Until then, the bots don't start,
  // however much time passes.
  save(client, heroes);
  now += 10_000;
  client.ask('CmdHeartBeatReqMsg');
  // The second heartbeat checks that the battle isn't started twice.
  client.ask('CmdHeartBeatReqMsg');
  expect(told(client, 'CmdStarsBattleIdBC')).toHaveLength(1);
});
