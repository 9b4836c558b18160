/*
 * Plays the guild's features through with two clients, a leader and a member of the same guild,
 * who send requests to one shared world. `enter` builds a new world and guild before each test, so
 * nothing carries over. Time stands still unless a test raises `now`, which is how daily and
 * weekly resets, cooldowns and expiring effects are reached. Where a state would take too long to
 * play out, tests write to the player or the boss hunt directly. Expected errors are matched by
 * part of their text, so rewording a message breaks the tests.
 */
import { beforeEach, expect, it } from 'vitest';
import { FormationType, heroFormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { CmdChatChannel, CmdRedPointType, TaskState } from '#app/generated/enums';
import { guildGoods } from '#ref/shared/guild-goods';
import { day, hour, week } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { TestClient, testWorld } from '#sandbox/core/test-client';
import { decode } from '#sandbox/core/wire';
import { mailsOf } from '#sandbox/mail/mails';
import { botsOf } from '#sandbox/people/bots';
import { huntOf, maxHpOf } from './boss';
import { findGuildOf } from './guild';

const { gold, diamonds } = Currency;
const { merit, activity } = guildGoods;
/**
 * Stage of boss 1. Stages count up with the bosses: boss 2 is fought at `firstStage + 1` and boss
 * 9 at `firstStage + 8`.
 */
const firstStage = 14_000_001;

let now: number;
let leader: TestClient;
let member: TestClient;

/**
 * Sets up all that the tests share: clock, world, clients and guild. Rules named in `more` are
 * loaded besides the usual three; a test that needs them calls this again, which replaces what
 * `beforeEach` made.
 */
async function enter(...more: string[]): Promise<void> {
  // A Monday
  now = Date.parse('2027-01-11T12:00:00+08:00');
  // The world gets a function instead of a number, so that later changes of `now` reach it.
  const world = testWorld({ rules: await rulesOf('guild', 'mail', 'chat-new', ...more), now: () => now });
  [leader, member] = ['玄德', '云长'].map((name, at) => {
    const client = new TestClient(world).enterAsNewRole(name, { accountId: at + 1 });
    Object.assign(client.player.role, { level: 20, vipLevel: 4, gold: 1_000_000, diamond: 10_000 });
    return client;
  });
  // Automatic approval and a limit of 16, below the level 20 of both roles, let the member join at
  // once without an answer from the leader.
  const charter = { name: '桃园三友', notice: '', autoApply: true, levelLimit: 16, headRefId: 1 };
  const { guildId } = leader.ask('CmdGuildCreateReqMsg', charter);
  member.ask('CmdGuildApplyJoinReqMsg', { guildId });
  for (const { player } of [leader, member]) {
    const { monsters } = player.records.CmdFormationVO.get(FormationType.main);
    player.records.CmdFormationVO.put({ teamRefId: heroFormationType.worldBoss, monsters });
  }
}

const badgeOf = ({ player }: TestClient, kind: CmdRedPointType) =>
  player.records.CmdRedPointVO.get(kind, 0).number;
/**
 * Looks the hunt up anew on each call, because `enter` replaces the world. The result is live
 * state: tests also write to it.
 */
const hunt = () => huntOf(leader.world, findGuildOf(leader.player)!);
const fightBoss = (client = leader, stageRefId = firstStage) =>
  client.ask('CmdStartBattleReqMsg', { stageRefId, bossId: 1, type: 14 }).report!;

beforeEach(() => enter());

it("One donation a day raises the guild's level, and all donations together open the chests of each member", () => {
  const donate = (client: TestClient, refId: number) => client.ask('CmdGuildDonateReqMsg', { refId });
  expect(badgeOf(leader, CmdRedPointType.guild_donate)).toBe(1);
  donate(leader, 2);
  // Founding the guild and this donation took 550 of the 10,000 diamonds together.
  expect([leader.player.count(merit), leader.player.count(diamonds)]).toEqual([200, 9450]);
  expect(() => donate(leader, 1)).toThrow('次数已用完');
  donate(member, 3);
  // The totals of 420 and 560 include both donations, while `donateRefId` lists only the leader's
  // own.
  const info = leader.ask('CmdGuildDonateInfoReqMsg');
  expect(info).toMatchObject({ todayPrestige: 420, guildLevelExp: 560, donateRefId: [2], reward: [] });

  // The day's 420 prestige is enough for chests 1 and 2, but not for chest 3.
  const open = (...reward: number[]) => leader.ask('CmdGuildDonateTakeRewardReqMsg', { reward });
  expect(open(1, 2).cmdGoodsList.tlCmdGoods.length).toBeGreaterThan(0);
  expect(() => open(1)).toThrow('已领取');
  expect(() => open(3)).toThrow('声望不足');
  expect(badgeOf(leader, CmdRedPointType.guild_donate)).toBe(0);

  now += day;
  expect(leader.ask('CmdGuildDonateInfoReqMsg')).toMatchObject({
    todayPrestige: 0,
    donateRefId: [],
    reward: [],
  });
});

it("Tasks give points that raise a member's level and strengthen heroes; the points are reset every week", () => {
  const info = () => leader.ask('CmdGuildActiveInfoReqMsg');
  const [{ taskRefId }] = info().task;
  const take = () => leader.ask('CmdGuildTaskTakeRewardReqMsg', { refId: taskRefId });
  expect(take).toThrow('未达成');
  leader.ask('CmdGuildDonateReqMsg', { refId: 1 });
  expect(badgeOf(leader, CmdRedPointType.guild_active)).toBe(1);
  take();
  // A reward that was already taken gives the same error as a task that isn't done yet.
  expect(take).toThrow('未达成');
  expect(info()).toMatchObject({ activeLevel: 0, dailyActivePoint: 25, weeklyActivePoint: 25 });
  expect(info().task[0].status).toBe(TaskState.TaskState_Finished);

  const rise = () => leader.ask('CmdGuildActiveLevelUpReqMsg');
  expect(rise).toThrow('不足');
  leader.player.gain({ refId: activity, number: 30 });
  const { power } = leader.player.role;
  expect(rise().activeLevel).toBe(1);
  expect(leader.player.role.power).toBeGreaterThan(power);
  // Of 25 points from the task and 30 gained directly, 5 are left, so the level took 50.
  expect(info().weeklyActivePoint).toBe(5);
  // The new week clears the points but keeps the level that was bought with them.
  now += week;
  expect(info()).toMatchObject({ activeLevel: 1, weeklyActivePoint: 0, dailyActivePoint: 0 });
});

it('A guild skill strengthens the heroes of its class until it is reset', () => {
  const { player } = leader;
  const [{ refId }] = leader.ask('CmdGuildGetStarListReqMsg').infos;
  const learn = () => leader.ask('CmdGuildLevelUpStarReqMsg', { refId });
  expect(learn).toThrow('联盟贡献不足');
  player.gain({ refId: merit, number: 1000 });
  // Taken after the merit is given and before the first level is bought, so the reset can be
  // compared with it.
  const before = { gold: player.count(gold), power: player.role.power };
  learn();
  expect(learn().star.level).toBe(2);
  expect(player.role.power).toBeGreaterThan(before.power);
  const paid = { gold: before.gold - player.count(gold), merit: 1000 - player.count(merit) };
  expect(paid.merit).toBeGreaterThan(0);

  const reset = () => leader.ask('CmdGuildResetStarInfoReqMsg', { type: 1 });
  reset();
  // A reset returns all the merit but only half the gold, rounded down: of 101 gold paid, 51 would
  // stay lost.
  expect([player.count(gold), player.count(merit), player.role.power]).toEqual([
    before.gold - Math.ceil(paid.gold / 2),
    1000,
    before.power,
  ]);
  // A reset that fails must not take any diamonds.
  const owned = player.count(diamonds);
  expect(reset).toThrow('没有可重置的技能');
  expect(player.count(diamonds)).toBe(owned);
});

it('All members damage the same boss: battles, sweeps and bought attempts add up', () => {
  const report = fightBoss();
  const { totalDamage } = decode('CmdBattleExtendGuildBoss', report.cmdGameExtend!.message);
  expect(report.cmdBattleReward?.reward?.tlCmdGoods.length).toBeGreaterThan(0);
  const boss = () => member.ask('CmdGuildCurrBossInfoReqMsg');
  // The member sees the leader's damage on the shared boss, but has attempts and a best result of
  // their own.
  expect(boss()).toMatchObject({
    boosInfo: { bossRefId: 1, status: 1, historyHp: totalDamage, totalHp: maxHpOf(1) },
    playerInfo: { leftCount: 2, historyMaxDamage: 0 },
  });
  // The leader's battle doesn't unlock the sweep for the member: each player has to fight the boss
  // first.
  expect(() => member.ask('CmdGuildBossSweepReqMsg', { bossRefId: 1 })).toThrow('需进行挑战');

  const buy = () => leader.ask('CmdGuildBossChargeCountReqMsg', { bossRefId: 1 });
  expect(buy).toThrow('为0时可购买');
  const sweep = () => leader.ask('CmdGuildBossSweepReqMsg', { bossRefId: 1 });
  // A sweep repeats the damage of the leader's battle, which doubles the total. It also uses the
  // last attempt, so buying one becomes possible.
  expect(sweep().boosInfo.historyHp).toBe(2 * totalDamage);
  expect(badgeOf(leader, CmdRedPointType.guild_boss)).toBe(0);
  expect(sweep).toThrow('已达到上限');
  expect(buy()).toMatchObject({ leftCount: 1, chargeCount: 1 });
});

it('Players who have damaged a boss get rewards when it dies, and the next boss appears', () => {
  fightBoss(member);
  // Leaves the boss 10 health, so that the leader's battle kills it.
  hunt().harm = maxHpOf(1) - 10;
  fightBoss();
  // Damage beyond the boss's health isn't carried over to the next one.
  expect(hunt()).toMatchObject({ bossRefId: 2, harm: 0 });
  expect(() => fightBoss()).toThrow('联盟敌将已死亡');
  expect(() => fightBoss(leader, firstStage + 2)).toThrow('敌将未现身');
  expect(fightBoss(leader, firstStage + 1).stageRefId).toBe(firstStage + 1);
  const told = [leader, member].map(({ player }) => mailsOf(player).at(-1)!.content);
  // The member did more damage and comes first, so the leader's mail names place 2.
  expect(told).toEqual([expect.stringContaining('第2'), expect.stringContaining('第1')]);
  const { rank, myRank } = leader.ask('CmdGuildBossGetRankReqMsg', { bossRefId: 1 });
  expect([rank.map(({ info }) => info!.name), myRank]).toEqual([['云长', '玄德'], 2]);
  leader.ask('CmdGuildBossRankLikePlayerReqMsg', { playerId: member.player.id, bossRefId: 1 });
  const { extInfo } = member.ask('CmdGuildBossGetRankReqMsg', { bossRefId: 1 });
  expect(JSON.parse(extInfo)).toEqual({ likeSize: 1 });

  // Boss 9 has no successor: once dead it stays current with status 0, and can't be fought.
  Object.assign(hunt(), { bossRefId: 9, harm: maxHpOf(9) });
  expect(leader.ask('CmdGuildCurrBossInfoReqMsg').boosInfo).toMatchObject({ bossRefId: 9, status: 0 });
  expect(() => fightBoss(member, firstStage + 8)).toThrow('已死亡');
});

it('The damage bonus applies to all members for a while, and all receive a call to the boss', () => {
  const encourage = () => leader.ask('CmdGuildBossChargeBuffReqMsg').buffInfo;
  expect([encourage(), encourage()]).toMatchObject([{ buffLevel: 1 }, { buffLevel: 2 }]);
  const courage = () => member.ask('CmdGuildBossBuffInfoReqMsg').buffInfo;
  expect(courage()).toEqual({ buffLevel: 2, effectLeftSecond: 7200 });
  // Exactly the 7200 seconds that were left, so this checks that the effect is already over at its
  // last moment.
  now += 7_200_000;
  expect(courage()).toEqual({ buffLevel: 0, effectLeftSecond: 0 });

  const call = () => leader.ask('CmdGuildBossMassReqMsg', { msg: '[b]假' });
  call();
  expect(call).toThrow('冷却');
  const { chat } = member.ask('CmdChatInfoListReqMsg', { channel: CmdChatChannel.Guild, number: 5 });
  expect(chat.at(-1)!.msg).toMatch(/^玄德吹响集结号/);
});

it('Bots donate and fight the boss, too', async () => {
  await enter('people');
  const { rows } = leader.ask('CmdGuildListReqMsg');
  const theirs = rows.find(({ guild }) => guild!.name !== '桃园三友')!.guild!;
  leader.ask('CmdGuildDisbandReqMsg');
  const bot = botsOf(leader.world, 1).find(({ role }) => role.guildId === theirs.id)!;
  // Moves on in 16 steps of three hours, each with a request, to give the world the chance to
  // catch up on what bots do.
  for (let hours = 0; hours < 48; hours += 3) {
    now += 3 * hour;
    leader.ask('CmdHeartBeatReqMsg');
  }
  const { harm, bossRefId } = huntOf(leader.world, findGuildOf(bot)!);
  // An untouched hunt has boss 1 and no harm, a sum of 1. Damage raises the sum, and so does a
  // kill, which resets the harm but moves on to boss 2.
  expect(harm + bossRefId).toBeGreaterThan(1);
});
