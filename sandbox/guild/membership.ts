import { CmdChatChannel, CmdRedPointType, MemberType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { secondsPerHour } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { setBadge } from '#sandbox/red-dot/badges';
import {
  findGuildOf,
  type Guild,
  GuildNews,
  guildSetting,
  guildsOf,
  hasRight,
  isFull,
  leaderOf,
  logNews,
  memberOf,
  notifyMembers,
  playersIn,
} from './guild';

/** Why a player left a guild: the `type` of `CmdGuildMemberBC`. */
export enum Departure {
  left = 1,
  removed = 2,
  dissolved = 3,
}

const { guild_active, guild_apply, guild_boss, guild_donate, guild_skill } = CmdRedPointType;
const guildBadges = [guild_active, guild_apply, guild_boss, guild_donate, guild_skill];
const maxApplicants = 50;
/** Seconds before a player who has left more than one guild can join another. */
const rejoinCooldown = secondsPerHour;

/** How often the player has left a guild voluntarily, and the last time, in seconds. */
export const departuresOf = playerState('guilds left', () => ({ times: 0, last: 0 }));

// ---- Joining

interface Charter {
  name: string;
  notice: string;
  icon: number;
  levelLimit: number;
  isOpen: boolean;
}

export function found(player: Player, charter: Charter): Guild {
  const { world, serverId } = player;
  const guild: Guild = {
    ...charter,
    id: world.newId(),
    serverId,
    level: 1,
    exp: 0,
    expansions: 0,
    members: [],
    applicants: [],
    news: [],
    today: { day: 0, notices: 0, letters: 0 },
  };
  guildsOf(world).push(guild);
  enrol(guild, player, MemberType.PRESIDENT);
  logMemberEvent(player, guild, '创建了联盟');
  return guild;
}

/** Refuses invalid guild names. */
export function checkGuildName({ world, serverId }: Player, name: string): void {
  checkLength('guildName', name);
  if (!/^[\u4E00-\u9FA5A-Za-z0-9]+$/.test(name)) refuse('只能输入中英文或数字');
  const isTaken = guildsOf(world).some(guild => guild.serverId === serverId && guild.name === name);
  if (isTaken) refuse('联盟名字已被使用');
}

export function checkLength(kind: 'guildName' | 'guildNotice', text: string): void {
  const [min, max] = getRow('mLTypeRef', kind, 'key').length['zh-CN'];
  const { length } = [...text];
  if (length < min) refuse(`至少输入${min}个字`);
  if (length > max) refuse(`最多输入${max}个字`);
}

/** Refuses a minimum level that isn't offered. */
export function checkLevelLimit(level: number): void {
  if (!guildSetting('guildJointLevelLimit').includes(level)) refuse('等级限制错误');
}

/** Refuses players who have a guild or must still wait after leaving one. */
export function checkIsFree(player: Player): void {
  if (findGuildOf(player)) refuse('您已加入联盟');
  const { times, last } = departuresOf(player);
  if (times > 1 && player.world.seconds - last < rejoinCooldown) refuse('退出联盟后60分钟内无法加入新联盟');
}

/** Applies to a guild. Returns whether the player was admitted at once. */
export function applyTo(guild: Guild, player: Player): boolean {
  checkIsFree(player);
  if (guild.serverId !== player.serverId) refuse('联盟不存在');
  if (player.role.level < guild.levelLimit) refuse('未达到入团等级');
  if (isFull(guild)) refuse('联盟人数已满');
  if (guild.isOpen) {
    admit(guild, player);
    return true;
  }
  if (guild.applicants.includes(player.id)) refuse('已申请，请等待审批');
  if (guild.applicants.length >= maxApplicants) refuse('申请人数已满');
  guild.applicants.push(player.id);
  countApplicants(player.world, guild);
  return false;
}

export function removeApplicant(world: World, guild: Guild, id: Int64): void {
  if (!guild.applicants.includes(id)) refuse('申请已失效');
  guild.applicants = guild.applicants.filter(applicant => applicant !== id);
  countApplicants(world, guild);
}

/** @param by - the officer who admits the player and needs no notification */
export function admit(guild: Guild, player: Player, by?: Player): void {
  const { world } = player;
  checkIsFree(player);
  if (isFull(guild)) refuse('联盟人数已满');
  enrol(guild, player, MemberType.MEMBER);
  logMemberEvent(player, guild, '加入了联盟');
  notifyMembers(world, guild, by ?? player);
}

/** Adds a player to a guild and withdraws the player's applications to others. */
function enrol(guild: Guild, { world, id, role }: Player, position: MemberType): void {
  for (const other of guildsOf(world)) if (other.applicants.includes(id)) removeApplicant(world, other, id);
  guild.members.push({ id, position, prestige: 0, todayPrestige: 0, day: 0 });
  Object.assign(role, { guildId: guild.id, guildName: guild.name });
}

// ---- Leaving

export function dismiss(guild: Guild, player: Player, why: Departure, by: Player = player): void {
  const { world, id, role } = player;
  guild.members = guild.members.filter(member => member.id !== id);
  clearMembership(player, why);
  if (why === Departure.left) countDeparture(player);
  const officer = escapeMarkup(by.role.nickname);
  if (why === Departure.removed) {
    logNews(world, guild, GuildNews.membership, `${escapeMarkup(role.nickname)}被${officer}移出了联盟`);
  } else {
    logMemberEvent(player, guild, '退出了联盟');
  }
  notifyMembers(world, guild, by);
}

export function dissolve(world: World, guild: Guild): void {
  const leader = world.findPlayer(leaderOf(guild).id);
  if (leader) countDeparture(leader);
  for (const player of playersIn(world, guild)) clearMembership(player, Departure.dissolved);
  const all = guildsOf(world);
  all.splice(all.indexOf(guild), 1);
}

function clearMembership(player: Player, type: Departure): void {
  if (!player.connection) sendDepartureMail(player, type);
  Object.assign(player.role, { guildId: 0, guildName: '' });
  // Clear the badges of the guild's functions.
  for (const badge of guildBadges) setBadge(player, badge, 0);
  setBadge(player, CmdRedPointType.chat, 0, CmdChatChannel.Guild);
  player.push('CmdGuildMemberBC', { type });
}

/** Tells a player by mail, who was offline, why the guild is gone. */
function sendDepartureMail(player: Player, type: Departure): void {
  if (isBot(player)) return;
  const guild = `联盟【${escapeMarkup(player.role.guildName)}】`;
  const content = type === Departure.dissolved ? `${guild}已经解散。` : `主公已被移出${guild}。`;
  sendMail(player, { title: '联盟消息', content });
}

function countDeparture(player: Player): void {
  const departures = departuresOf(player);
  departures.times++;
  departures.last = player.world.seconds;
}

// ---- Positions

/** Gives a member another position. If it is the leader's, the old leader becomes an ordinary member. */
export function appoint(world: World, guild: Guild, id: Int64, position: MemberType): void {
  const member = memberOf(guild, id);
  if (position === MemberType.PRESIDENT) leaderOf(guild).position = MemberType.MEMBER;
  member.position = position;
  const { name } = getRow('guildAuthorityRef', position);
  const player = world.findPlayer(id);
  if (player) logMemberEvent(player, guild, position === MemberType.MEMBER ? '卸任副盟主' : `就任${name}`);
  countApplicants(world, guild);
}

/** Updates the applicants' badge of all members who can admit them. */
export function countApplicants(world: World, guild: Guild): void {
  for (const player of playersIn(world, guild)) {
    const mayAnswer = hasRight(memberOf(guild, player.id), 'apply');
    setBadge(player, CmdRedPointType.guild_apply, mayAnswer ? guild.applicants.length : 0);
  }
}

function logMemberEvent({ world, role }: Player, guild: Guild, text: string): void {
  logNews(world, guild, GuildNews.membership, `${escapeMarkup(role.nickname)}${text}`);
}
