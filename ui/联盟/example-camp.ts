/*
 * Plays through eight days of a guild's life on an in-process server, then has a second player
 * apply to a guild. All of this runs once, when the module loads, and its order matters because
 * later steps use the members, time and records that earlier ones left. Screens call prepareCamp
 * or prepareStranger to switch to one of the two players.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { MemberType } from '#app/generated/enums';
import { guildGoods } from '#ref/shared/guild-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { damageBoss, huntOf, maxHpOf } from '#sandbox/guild/boss';
import { contribute, findGuildOf, playersIn } from '#sandbox/guild/guild';
import { InProcessServer } from '#test/net/in-process-server';

const start = 1_800_000_000_000;
const hour = 3_600_000;
const day = 24 * hour;

/**
 * The leader's server reads this variable through a closure, so changing it moves the server's
 * time. The two simulated spans, 1.5 and 6.5 days, bring it exactly to start, where the stranger's
 * clock stands still.
 */
let now = start - 8 * day;
const rules = await rulesOf('guild', 'people');
const leader = await InProcessServer.open({ rules, now: () => now });
const stranger = InProcessServer.logIn({ rules, now: () => start });
await DI.SDKMgr.createSDK('OstraSDK');
DI.SDKMgr.getSDK().isCanPay = () => true;
await DI.ModelMgr.ModelGuild.enter();

/** The leader of a guild with members and applicants. */
const { client } = leader;
const { player, world } = client;
Object.assign(player.role, {
  nickname: '青衫客',
  level: 68,
  vipLevel: 4,
  power: 1_286_000,
  guildPlayerActiveLevel: 12,
});
player.gain({ refId: Currency.diamonds, number: 98_600 });
client.ask('CmdGuildCreateReqMsg', {
  name: '桃园义从',
  notice: '同袍同泽，共守桃园！\n周六晚八点集结。',
  autoApply: true,
  levelLimit: 16,
  headRefId: 1,
});
/**
 * The lookup has to follow the request that founds the guild.
 */
const guild = findGuildOf(player)!;

function simulateDays(days: number): void {
  // Sends a heartbeat every three hours of simulated time, so 1.5 days take 12. A span that isn't
  // a multiple of three hours would overshoot its end.
  for (const end = now + days * day; now < end; now += 3 * hour) client.ask('CmdHeartBeatReqMsg');
}

simulateDays(1.5);
client.ask('CmdGuildEditApplySettingReqMsg', { setting: { levelLimit: 16, auto: false } });
// Needs a second member by now, so the days simulated above can't be dropped. memberOfCamp later
// finds this member by the position given here.
client.ask('CmdGuildDelegatePositionReqMsg', {
  targetPlayerId: guild.members[1].id,
  type: MemberType.VICE_PRESIDENT,
});
simulateDays(6.5);
contribute(world, guild, guild.members[0], 4200, 4200, now - day);
contribute(world, guild, guild.members[0], 260);
player.gain({ refId: guildGoods.merit, number: 8600 });
for (const [at, { refId }] of client.ask('CmdGuildGetStarListReqMsg').infos.entries()) {
  // Amounts fall by one every two entries: 12, 12, 11, 11, 10.
  player.records.CmdSundriesVO.put({ refId, number: 12 - Math.floor(at / 2) });
}
const hunt = huntOf(world, guild);
Object.assign(hunt, { bossRefId: 5, harm: 0 });
for (const [at, hunter] of playersIn(world, guild).entries()) {
  // Each hunter does less harm than the one before: the third does 1,286,400 - 262,144 =
  // 1,024,256. The amount stays positive for the first ten.
  damageBoss(guild, hunter, 1_286_400 - 131_072 * at);
}
// Set after the hits, so that the harm is 36% of the boss's health whatever they added.
hunt.harm = maxHpOf(hunt.bossRefId) * 0.36;
client.ask('CmdGuildBossChargeBuffReqMsg');
world.flush();

/** A player without a guild who has applied to one. */
Object.assign(stranger.client.player.role, { level: 24, vipLevel: 1 });
const { rows } = stranger.client.ask('CmdGuildListReqMsg');
/**
 * At least one listed guild must require approval, otherwise the next line fails on undefined.
 */
const guarded = rows.find(({ autoApply }) => !autoApply)!;
stranger.client.ask('CmdGuildApplyJoinReqMsg', { guildId: guarded.guild.id });

export const prepareCamp = (): void => leader.activate();
export const prepareStranger = (): void => stranger.activate();

export const memberOfCamp = () =>
  client.ask('CmdGuildMemberListReqMsg').rows.find(({ type }) => type === MemberType.VICE_PRESIDENT)!;
