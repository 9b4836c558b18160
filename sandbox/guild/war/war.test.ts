/*
 * Plays whole guild wars through client requests against a test world whose clock is the variable
 * `now`. Before each test a fresh world gets a guild of three: the two clients and a bot. The
 * tests then move the clock to a phase of the war, send requests and check the answers, badges and
 * mails. Since the war catches up on demand, a jump in time is enough to reach a later phase.
 */
import { beforeEach, expect, it } from 'vitest';
import { TaskShowType } from '#app/enum/task';
import { CmdRankType, CmdRedPointType } from '#app/generated/enums';
import { guildGoods } from '#ref/shared/guild-goods';
import { day, hour } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { TestClient, testWorld } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { botsOf } from '#sandbox/people/bots';
import { ownsLook } from '#sandbox/people/looks';
import { badgeOf } from '#sandbox/red-dot/badges';
import { strengthen } from '#test/net/strengthen';
import { findGuildOf } from '../guild';
import { admit, Departure, dismiss } from '../membership';
import { wars } from './war';

/**
 * Midnight is given with its offset, so the moments below don't depend on the time zone of the
 * machine.
 */
const wednesday = Date.parse('2027-01-13T00:00:00+08:00');
/**
 * Hours after that midnight: the draw at 8:00, fighting from 12:00 to 22:00, and the rewards at 46
 * hours, which is 22:00 on Thursday.
 */
const [match, start, end, reward] = [8, 12, 22, 46].map(hours => wednesday + hours * hour);
/**
 * Ids of difficulties: `hardest` takes all three stars at once, `storm` is for strongholds that
 * have none left.
 */
const [storm, hardest] = [4, 3];

let now: number;
let lord: TestClient;
let member: TestClient;

beforeEach(async () => {
  // Tuesday at 20:00. The clients must be online on the day before the war, or their attacks would
  // be refused.
  now = wednesday - 4 * hour;
  const world = testWorld({ rules: await rulesOf('guild', 'people', 'mail', 'shop'), now: () => now });
  [lord, member] = ['玄德', '云长'].map((name, at) => {
    const client = new TestClient(world).enterAsNewRole(name, { accountId: at + 1 });
    Object.assign(client.player.role, { level: 50, vipLevel: 1, diamond: 5000, power: 2e7 });
    client.ask('CmdHeartBeatReqMsg');
    return client;
  });
  const charter = { name: '桃园义从', notice: '', autoApply: false, levelLimit: 16, headRefId: 1 };
  lord.ask('CmdGuildCreateReqMsg', charter);
  const guild = findGuildOf(lord.player)!;
  // Bots may already belong to guilds, so only a free one can be admitted.
  const free = botsOf(world, 1).filter(bot => !findGuildOf(bot));
  for (const player of [member.player, free[0]]) admit(guild, player);
  // Makes this leader unbeatable.
  strengthen(lord.player, 1e5);
});

/**
 * Sets the clock first, so that the heartbeats of both clients already count for the new moment.
 */
const goTo = (moment: number) => {
  now = moment;
  for (const client of [lord, member]) client.ask('CmdHeartBeatReqMsg');
};
const info = (target = true) => lord.ask('CmdGuildwarInfoCSReqMsg', { target });
const attack = (targetPlayerId: number, pointRefId: number) =>
  lord.ask('CmdGuildwarChallengeCSReqMsg', { targetPlayerId, pointRefId });
const badge = ({ player }: TestClient, kind: CmdRedPointType) => badgeOf(player, kind, 0).number;

// Goes through one war in order, each phase building on the last. The attacks made here decide the
// stars, ranking, chests and mails checked further down.
it('follows its calendar from the draw to the chests', () => {
  goTo(match);
  expect(lord.ask('CmdGuildwarInfoReqMsg')).toMatchObject({
    serverGroupFunction: { startTime: start / 1000, endTime: end / 1000, status: 10 },
    guildAttend: true,
    playerAttend: true,
  });
  const [{ playerId: first }] = info().targetItems;
  expect(() => attack(first, 1)).toThrow('当前不在交战时间');

  goTo(start);
  expect(badge(lord, CmdRedPointType.guildwar_challenge)).toBe(5);
  const { report, items } = attack(first, hardest);
  // The item's `star` counts lost stars, so 3 means that the stronghold is stripped.
  expect([report!.winPlayerId, items[0].star]).toEqual([lord.player.id, 3]);
  expect(() => attack(first, 1)).toThrow('无法继续');
  // Storming takes no star, so the guild stays at 3 below. It uses up the second attack and raises
  // the `grade` of the attacked side to 1.
  attack(first, storm);
  expect(info()).toMatchObject({
    myGuild: { star: 3 },
    targetGuild: { grade: 1 },
    myPlayer: { challengeTimes: 2 },
  });
  // Records come newest first, so this is the storm, not the first attack.
  const [{ battleId, winPlayerId }] = lord.ask('CmdGuildwarDefRecordListCSReqMsg', {
    targetPlayerId: first,
  }).record;
  expect(winPlayerId).toBe(lord.player.id);
  expect(member.ask('CmdGetBattleReportReqMsg', { battleId }).report.battleId).toBe(battleId);
  // Three more strongholds bring the attacks used to 2 + 3 = 5, which is the limit, and the stars
  // to 4 × 3 = 12.
  for (const { playerId } of info().targetItems.slice(1, 4)) attack(playerId, hardest);
  expect(() => attack(first, storm)).toThrow('挑战次数不足');

  goTo(end);
  const { myGuild, targetGuild, serverGroupFunction } = info();
  expect(serverGroupFunction.status).toBe(30);
  // Just a lower bound, as other members' attacks may add stars.
  expect(myGuild.star).toBeGreaterThanOrEqual(12);
  // Three members with three stars each can lose 9 at most.
  expect(targetGuild.star).toBeLessThanOrEqual(9);
  const ranking = lord.ask('CmdRankInfoCSReqMsg', { type: CmdRankType.GuildwarCS, topRank: 50 });
  // The four wins on the hardest difficulty give 30 points each and the storm gives the other 10,
  // which makes 130.
  expect([ranking.myRank, ranking.rankInfos[0].extInfo]).toEqual([1, '{"star":12,"point":130}']);
  expect(ownsLook(lord.player, 340007)).toBe(true);

  expect(badge(lord, CmdRedPointType.guildwar_pool)).toBe(1);
  const { item } = lord.ask('CmdGuildwarPoolListCSReqMsg');
  // Picks a closed chest, because some may already be open by now.
  const { site } = item.find(({ open }) => !open)!;
  const choose = () => lord.ask('CmdGuildwarPoolSelectCSReqMsg', { site });
  expect(choose().reward!.tlCmdGoods).toHaveLength(1);
  // The same chest is now open too, but the check for a second chest comes first and decides the
  // message.
  expect(choose).toThrow('您已开启过宝箱');
  expect(() => member.ask('CmdGuildwarPoolSelectCSReqMsg', { site })).toThrow('此宝箱已开启');

  goTo(reward);
  const titles = ({ player }: TestClient) =>
    mailsOf(player).flatMap(({ title }) => (title.startsWith('联盟争霸') ? title : []));
  // The leader opened a chest and gets no chest by mail. The member, who didn't open one, receives
  // it that way.
  expect(titles(lord)).toEqual(['联盟争霸战绩奖励', '联盟争霸夺冠']);
  expect(titles(member)).toEqual(['联盟争霸战果宝箱']);
});

it('lets a player attack only after being online the day before, and only as a member of the guild', () => {
  now = start;
  const late = new TestClient(lord.world).enterAsNewRole('翼德', { accountId: 3 });
  Object.assign(late.player.role, { level: 50 });
  admit(findGuildOf(lord.player)!, late.player);
  expect(late.ask('CmdGuildwarInfoReqMsg')).toMatchObject({ guildAttend: true, playerAttend: false });
  const [{ playerId: targetPlayerId }] = late.ask('CmdGuildwarInfoCSReqMsg', { target: true }).targetItems;
  const tryIt = () => late.ask('CmdGuildwarChallengeCSReqMsg', { targetPlayerId, pointRefId: 1 });
  expect(tryIt).toThrow('前一天');
  // The front is found by the player's present guild, so leaving ends the part in the war at once.
  // The first request then answers with `guildAttend: false`, the second is refused.
  dismiss(findGuildOf(member.player)!, member.player, Departure.left);
  expect(member.ask('CmdGuildwarInfoReqMsg').guildAttend).toBe(false);
  expect(() => member.ask('CmdGuildwarInfoCSReqMsg', { target: true })).toThrow('未参与');
});

it('shows no chests to a player who joined after the draw', () => {
  // The draw must happen before the new player is admitted, or that player would be drawn as a
  // fighter.
  goTo(match);
  const late = new TestClient(lord.world).enterAsNewRole('翼德', { accountId: 3 });
  admit(findGuildOf(lord.player)!, late.player);
  goTo(end);
  const chests = [lord, late].map(client => client.ask('CmdGuildwarPoolListCSReqMsg').item.length);
  expect(chests).toEqual([12, 0]);
});

it('lights no badges of its shop and tasks for a player who left the guild', () => {
  goTo(match);
  // The coins light the shop badge, so that its going out can be tested.
  member.player.gain({ refId: guildGoods.warCoin, number: 5000 });
  const badges = () => {
    member.ask('CmdHeartBeatReqMsg');
    const { guildwar_shop, task } = CmdRedPointType;
    return [badge(member, guildwar_shop), badgeOf(member.player, task, TaskShowType.Guildwar).number];
  };
  expect(badges()).toEqual([1, 1]);
  dismiss(findGuildOf(member.player)!, member.player, Departure.left);
  expect(badges()).toEqual([0, 0]);
});

it('ends without any player online, and its shop counts the points of those who fought', () => {
  goTo(start);
  attack(info().targetItems[0].playerId, hardest);
  // Saturday at 13:00, past the reward phase. The next war was drawn at 8:00 that day, three days
  // after the first, so a single heartbeat must close one war and start another.
  now = wednesday + 3 * day + 13 * hour;
  lord.ask('CmdHeartBeatReqMsg');
  expect(mailsOf(lord.player).map(({ title }) => title)).toContain('联盟争霸战果宝箱');
  const { fronts, times } = wars(lord.world).current!;
  expect([times.match, fronts.length > 0]).toEqual([match + 3 * day, true]);

  const shop = () => lord.ask('CmdShopListReqMsg', { typeList: [31] });
  // One win on the hardest difficulty gives 30 points, too few for level 2.
  expect(shop()).toMatchObject({ level: 1, levelExp: 30 });
  lord.player.gain({ refId: guildGoods.warCoin, number: 5000 });
  const buy = (shopRefId: number) => lord.ask('CmdShopPurchaseReqMsg', { type: 31, shopRefId, number: 1 });
  expect(buy(31_001).sellOut).toBe(false);
  // The coins would suffice, so it is the shop level that blocks this purchase.
  expect(() => buy(31_007)).toThrow('商店2级解锁');
});
