/*
 * Drives the guild rules through client requests, with three players in one test world. A fresh
 * world is built before each test, and its clock reads the shared `now`, so a test moves time by
 * adding to that variable. Tests mostly found a guild as `leader`, let the others join, and then
 * compare replies, broadcasts, mails and diamonds. Those diamond counts are absolute and rely on
 * the balance that `enter` sets.
 */
import { beforeEach, expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import {
  CmdApplyAction,
  CmdChatChannel,
  CmdChatType,
  CmdRedPointType,
  MemberType,
} from '#app/generated/enums';
import { day, hour, minute } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { messagesOf, type Received, TestClient, testWorld } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { botsOf } from '#sandbox/people/bots';
import { findGuildOf } from './guild';

const { PRESIDENT, VICE_PRESIDENT, MEMBER } = MemberType;
const { diamonds } = Currency;

/**
 * Valid for founding as it stands, so a test changes only the field it is about. `autoApply:
 * false` makes applicants wait for approval.
 */
const charter = { name: '常山义从', notice: '同袍', autoApply: false, levelLimit: 16, headRefId: 1 };

let now: number;
let leader: TestClient;
let officer: TestClient;
let stranger: TestClient;

/**
 * Replaces the world and all three clients. A test that needs further rules calls it again with
 * their names before doing anything else, since guilds and players of the earlier world are not
 * carried over.
 */
async function enter(...more: string[]): Promise<void> {
  now = 1_800_000_000_123;
  const world = testWorld({ rules: await rulesOf('guild', 'mail', ...more), now: () => now });
  [leader, officer, stranger] = ['玄德', '云长', '翼德'].map((name, at) => {
    const client = new TestClient(world).enterAsNewRole(name, { accountId: at + 1 });
    // Enough to found a guild: the refusal cases below fail with level 15 or VIP level 0.
    Object.assign(client.player.role, { level: 20, vipLevel: 1 });
    // Tops up to exactly 5000, whatever a new role starts with: someone with 200 gains 4800.
    client.player.gain({ refId: diamonds, number: 5000 - client.player.count(diamonds) });
    return client;
  });
}

const found = (client = leader, change = {}) =>
  client.ask('CmdGuildCreateReqMsg', { ...charter, ...change }).guildId;

/**
 * Joins in two steps, application and approval. It needs `leader` to still have the right to
 * approve.
 */
function admit(client: TestClient, guildId: number): void {
  client.ask('CmdGuildApplyJoinReqMsg', { guildId });
  leader.ask('CmdGuildProcessApplyReqMsg', {
    guildId,
    type: CmdApplyAction.ALLOW,
    targetId: client.player.id,
  });
}

/**
 * Collects the messages of one name from all batches of the client, in order. An empty array means
 * that none arrived.
 */
const heard = ({ batches }: TestClient, name: Received['name']) =>
  batches.flatMap(messagesOf).flatMap(received => (received.name === name ? received.message : []));

beforeEach(() => enter());

it('A guild is founded, admits members, changes its leader and is dissolved', () => {
  const guildId = found();
  // Founding costs 500 of the 5000 diamonds.
  expect(leader.player.count(diamonds)).toBe(4500);
  // This application stays pending, which is why the stranger cancels it below before applying
  // under the new setting.
  expect(stranger.ask('CmdGuildApplyJoinReqMsg', { guildId }).autoPass).toBe(false);
  admit(officer, guildId);
  expect(heard(officer, 'CmdPassGuildApplyBC')).toMatchObject([{ guildId }]);
  expect(officer.player.role).toMatchObject({ guildId, guildName: '常山义从' });

  const targetPlayerId = officer.player.id;
  leader.ask('CmdGuildDelegatePositionReqMsg', { targetPlayerId, guildId, type: VICE_PRESIDENT });
  // A vice president may change this setting. The new limit equals the stranger's level of 20, so
  // the limit itself still qualifies.
  officer.ask('CmdGuildEditApplySettingReqMsg', { setting: { levelLimit: 20, auto: true } });
  stranger.ask('CmdGuildApplyCancelReqMsg', { guildId });
  expect(stranger.ask('CmdGuildApplyJoinReqMsg', { guildId }).autoPass).toBe(true);

  // Handing over the presidency also demotes the former leader to a plain member, which both
  // replies confirm.
  leader.ask('CmdGuildDelegatePositionReqMsg', { targetPlayerId, guildId, type: PRESIDENT });
  const positions = () => officer.ask('CmdGuildMemberListReqMsg').rows.map(({ type }) => type);
  expect([positions(), leader.ask('CmdGuildInfoReqMsg').self]).toEqual([[PRESIDENT, MEMBER, MEMBER], MEMBER]);

  // Works only after the transfer, as the officer now leads. The stranger is removed first and
  // hears type 2, while the former leader is still a member at the end and hears type 3.
  officer.ask('CmdGuildFireMemberReqMsg', { targetPlayerId: stranger.player.id });
  officer.ask('CmdGuildDisbandReqMsg');
  expect(heard(stranger, 'CmdGuildMemberBC')).toMatchObject([{ type: 2 }]);
  const badges = stranger.player.records.CmdRedPointVO;
  // The badge has to exist with the number 0: a missing one would give `undefined` and fail.
  expect(badges.find(CmdRedPointType.guild_donate, 0)?.number, 'a badge of a guild that is not his').toBe(0);
  expect(heard(leader, 'CmdGuildMemberBC')).toMatchObject([{ type: 3 }]);
  expect([leader, officer, stranger].map(({ player }) => findGuildOf(player))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

it('Offline players get mail when they are removed or their guild is dissolved', () => {
  const guildId = found();
  // Keeps each player object from before the reconnect, so that the mailbox can still be read
  // afterwards.
  const away = [officer, stranger].map(client => {
    admit(client, guildId);
    const { player } = client;
    client.reconnect();
    return player;
  });
  // Removes only the first player. The second stays until the guild is dissolved, so each of the
  // two mails has one recipient.
  leader.ask('CmdGuildFireMemberReqMsg', { targetPlayerId: away[0].id });
  leader.ask('CmdGuildDisbandReqMsg');
  expect(away.map(player => mailsOf(player).at(-1)!.content)).toEqual([
    '主公已被移出联盟【常山义从】。',
    '联盟【常山义从】已经解散。',
  ]);
  expect(mailsOf(leader.player).some(({ title }) => title === '联盟消息')).toBe(false);
});

it("Founding a guild withdraws the player's applications to others", () => {
  const guildId = found();
  officer.ask('CmdGuildApplyJoinReqMsg', { guildId });
  found(officer, { name: '白马义从' });
  expect(leader.ask('CmdGuildApplyListReqMsg').rows).toEqual([]);
});

it('Members without the right for an action are refused', () => {
  const guildId = found();
  admit(officer, guildId);
  const targetPlayerId = leader.player.id;
  const setting = { levelLimit: 16, auto: true };
  // Wrapped in functions, so that each request runs inside its own `expect` and a refusal doesn't
  // end the list.
  const attempts = [
    () => officer.ask('CmdGuildNameAlterReqMsg', { name: '无名' }),
    () => officer.ask('CmdGuildHeadAlterReqMsg', { headRefId: 1 }),
    () => officer.ask('CmdGuildDeclarationAlterReqMsg', { declaration: '' }),
    () => officer.ask('CmdGuildMailSendReqMsg', { content: '来' }),
    () => officer.ask('CmdGuildApplyListReqMsg'),
    () => officer.ask('CmdGuildEditApplySettingReqMsg', { setting }),
    () => officer.ask('CmdGuildProcessApplyReqMsg', { type: 1, targetId: stranger.player.id }),
    () => officer.ask('CmdGuildMaxNumberBuyReqMsg', { buyTimes: 1 }),
    () => officer.ask('CmdGuildDisbandReqMsg'),
    () => officer.ask('CmdGuildFireMemberReqMsg', { targetPlayerId }),
    () =>
      officer.ask('CmdGuildDelegatePositionReqMsg', { targetPlayerId: officer.player.id, type: PRESIDENT }),
    () => leader.ask('CmdGuildFireMemberReqMsg', { targetPlayerId }),
    // A leader can't leave: he has to transfer or dissolve the guild.
    () => leader.ask('CmdGuildExitReqMsg', { guildId }),
  ];
  for (const attempt of attempts) expect(attempt).toThrow('权限不足');
  // Without a guild, the refusal has another reason than a missing right.
  expect(() => stranger.ask('CmdGuildInfoReqMsg')).toThrow('未加入联盟');
});

// Each row holds a title, changes to the player, changes to the charter and the expected reason.
// Just one thing is wrong per row: the name that is too long has 11 characters where 10 are
// allowed.
it.each([
  ['a name that is taken', {}, { name: '常山义从' }, '联盟名字已被使用'],
  ['markup in a name', {}, { name: '[b]无名' }, '只能输入中英文或数字'],
  ['a name that is too long', {}, { name: '一二三四五六七八九十一' }, '最多输入10个字'],
  ['a limit that is not offered', {}, { levelLimit: 17 }, '等级限制错误'],
  ['an icon that comes later', {}, { headRefId: 9 }, '联盟头像未解锁'],
  ['a level that is too low', { level: 15 }, {}, '等级不足'],
  ['too few privileges', { vipLevel: 0 }, {}, 'VIP等级不足'],
])('refuses to found a guild with %s', (_what, role, change, reason) => {
  // Takes the default name, which the first row then collides with. Other rows use a free name
  // unless `change` overrides it.
  found();
  Object.assign(officer.player.role, role);
  expect(() => found(officer, { name: '陷阵营', ...change })).toThrow(reason);
  // A refused attempt must not cost anything.
  expect(officer.player.count(diamonds)).toBe(5000);
});

it('After leaving a guild for the second time, a player has to wait before joining another', () => {
  const guildId = found(leader, { autoApply: true });
  // The second round joins right after the first exit, which shows that leaving once causes no
  // wait.
  for (const _time of [1, 2]) {
    stranger.ask('CmdGuildApplyJoinReqMsg', { guildId });
    stranger.ask('CmdGuildExitReqMsg');
  }
  const join = () => stranger.ask('CmdGuildApplyJoinReqMsg', { guildId });
  expect(join).toThrow('60分钟');
  // Exactly one hour is enough. The clock stood still until here.
  now += hour;
  expect(join().autoPass).toBe(true);
});

it('A member can pay to replace a leader who has been offline for three days', () => {
  admit(officer, found());
  leader.reconnect();
  // One hour short of three days is refused, and the 72nd hour tips it. The price is 300 of the
  // officer's 5000 diamonds.
  now += 71 * hour;
  expect(() => officer.ask('CmdGuildImpeachReqMsg')).toThrow('仍在主持');
  now += hour;
  officer.ask('CmdGuildImpeachReqMsg');
  expect([officer.ask('CmdGuildInfoReqMsg').self, officer.player.count(diamonds)]).toEqual([PRESIDENT, 4700]);
});

it('The first recruitment notice of a day is free, each further one costs more', async () => {
  await enter('chat-new');
  const guildId = found();
  const invite = () => {
    now += 5000;
    leader.ask('CmdChatSendReqMsg', {
      chatChannel: CmdChatChannel.World,
      chatType: CmdChatType.ShareMsg,
      msg: `[url=event:noticeGuild+${guildId}]申请加入[/url]`,
    });
    return leader.player.count(diamonds);
  };
  // Founding leaves 4500. The notices then cost 0, 50 and 100.
  expect([invite(), invite(), invite()]).toEqual([4500, 4450, 4350]);
  // The free notice counts too.
  expect(leader.ask('CmdGuildMemberListReqMsg').recruitTimes).toBe(3);
});

it("Bots found guilds, admit players and join players' guilds", async () => {
  await enter('people');
  const { rows } = officer.ask('CmdGuildListReqMsg');
  expect(rows.map(({ guild }) => guild!.memberCount)).toEqual([5, 4, 4, 3, 2, 2]);
  // Picks a guild that doesn't accept automatically, so that a bot has to approve the application.
  const guarded = rows.find(({ autoApply }) => !autoApply)!.guild!;
  officer.ask('CmdGuildApplyJoinReqMsg', { guildId: guarded.id });
  // The approval shows after a minute has passed and the next request has come in.
  now += minute;
  officer.ask('CmdHeartBeatReqMsg');
  expect(officer.player.role.guildId).toBe(guarded.id);

  found(leader, { name: '桃园三友' });
  // Measured before the three days, as the baseline for the log's growth.
  const growth = findGuildOf(officer.player)!.news.length;
  for (let days = 0; days < 3; days++) {
    now += day;
    leader.ask('CmdHeartBeatReqMsg');
  }
  expect(officer.ask('CmdGuildLogReqMsg').logs.length).toBeGreaterThan(growth);
  const applicants = leader.ask('CmdGuildApplyListReqMsg').rows.map(({ info }) => info!.id);
  // Needed because an empty list would pass the next check, which only asks that each applicant is
  // a bot.
  expect(applicants.length).toBeGreaterThan(0);
  expect(botsOf(leader.world, 1).map(({ id }) => id)).toEqual(expect.arrayContaining(applicants));
});
