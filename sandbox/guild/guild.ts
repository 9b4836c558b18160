import { MemberType } from '#app/generated/enums';
import type { CmdGuildVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

export interface Member {
  id: Int64;
  position: MemberType;
  /** Prestige contributed in all, and on `day`. */
  prestige: number;
  todayPrestige: number;
  day: number;
}

export interface Guild {
  id: Int64;
  serverId: number;
  name: string;
  notice: string;
  icon: number;
  level: number;
  /** Experience towards the next level. */
  exp: number;
  levelLimit: number;
  /** Whether applicants are admitted without approval. */
  isOpen: boolean;
  /** How often the leader has bought more member slots. */
  expansions: number;
  members: Member[];
  applicants: Int64[];
  news: { refId: GuildNews; time: number; content: string }[];
  /** Number of notices and mails sent on `day`. */
  today: { day: number; notices: number; letters: number };
}

/** Kinds of log entries: ids of `guildLogRef`. */
export enum GuildNews {
  membership = 1,
  war = 11,
  donation = 21,
  boss = 31,
}

type Right = Exclude<keyof RefRow<'guildAuthorityRef'>, 'refId' | 'name'>;

const maxNews = 200;

const guilds = sharedState('guilds', () => ({ list: [] as Guild[] }));

/** All guilds of all servers. */
export function guildsOf(world: World): Guild[] {
  return guilds(world).list;
}

/** The player's guild, or `undefined`. */
export function findGuildOf({ world, role }: Player): Guild | undefined {
  return role.guildId ? guildsOf(world).find(({ id }) => id === role.guildId) : undefined;
}

export function guildOf(player: Player): Guild {
  return findGuildOf(player) ?? refuse('未加入联盟');
}

/**
 * Returns the player's guild. Refuses the request if the player's position lacks the right.
 *
 * ```ts
 * const guild = guildWithRight(player, 'mail');
 * ```
 */
export function guildWithRight(player: Player, right: Right): Guild {
  const guild = guildOf(player);
  if (!hasRight(memberOf(guild, player.id), right)) refuse('权限不足');
  return guild;
}

export function hasRight({ position }: Member, right: Right): boolean {
  return findRow('guildAuthorityRef', position)?.[right] === 1;
}

export function memberOf({ members }: Guild, id: Int64): Member {
  return members.find(member => member.id === id) ?? refuse('对方不在联盟中');
}

export function playersIn(world: World, { members }: Guild): Player[] {
  return members.flatMap(({ id }) => world.findPlayer(id) ?? []);
}

export function leaderOf({ members }: Guild): Member {
  return members.find(({ position }) => position === MemberType.PRESIDENT)!;
}

function placesIn({ level, expansions }: Guild): number {
  return getRow('guildRef', level).maxMember + expansions * guildSetting('maxNumberBuyInc');
}

export function isFull(guild: Guild): boolean {
  return guild.members.length >= placesIn(guild);
}

export const guildSetting = settingsOf('guildConfigRef');

/** Price of the nth purchase (from 0). The last price in the table applies to all later ones. */
export function priceOfTime(
  prices: Readonly<Record<number, readonly Goods[]>>,
  time: number,
): readonly Goods[] {
  for (let at = time; at >= 0; at--) if (prices[at]?.length) return prices[at];
  return [];
}

// ---- Log and contributions

/**
 * Adds an entry to the guild's log. The text may contain markup: pass texts of players through `escapeMarkup`.
 *
 * @param time - in seconds
 */
export function logNews(
  world: World,
  { news }: Guild,
  refId: GuildNews,
  content: string,
  time = world.seconds,
): void {
  news.push({ refId, time, content });
  if (news.length > maxNews) news.shift();
}

/**
 * Records a member's contribution and gives the guild experience.
 *
 * @param at - time of the contribution, in milliseconds
 */
export function contribute(
  world: World,
  guild: Guild,
  member: Member,
  prestige: number,
  exp = prestige,
  at = world.now,
): void {
  member.todayPrestige = prestigeOn(at, member) + prestige;
  member.day = TimeUtil.getNowDayZero(at);
  member.prestige += prestige;
  guild.exp += exp;
  for (let row = findRow('guildRef', guild.level); row && guild.exp >= row.needExp; ) {
    const next = findRow('guildRef', guild.level + 1);
    if (!next) break;
    guild.exp -= row.needExp;
    guild.level++;
    row = next;
  }
}

export function prestigeToday({ now }: World, member: Member): number {
  return prestigeOn(now, member);
}

/** Prestige that a member contributed on the day of `moment`. Only the member's last day of contributing is known. */
export function prestigeOn(moment: number, { todayPrestige, day }: Member): number {
  return day === TimeUtil.getNowDayZero(moment) ? todayPrestige : 0;
}

/** The guild's counters of today. Resets them on a new day. */
export function todayOf(world: World, { today }: Guild): Guild['today'] {
  const day = world.today;
  if (today.day !== day) Object.assign(today, { day, notices: 0, letters: 0 });
  return today;
}

/** Notifies the members' clients of a change. The client of `except` reloads the guild itself. */
export function notifyMembers(world: World, guild: Guild, except?: Player): void {
  const change = {
    level: guild.level,
    memberCount: guild.members.length,
    exp: guild.exp,
    notice: guild.notice,
  };
  for (const player of playersIn(world, guild)) if (player !== except) player.push('CmdGuildBC', change);
}

export function guildRecord(world: World, guild: Guild): Body<CmdGuildVO> {
  const { id, name, level, members, icon, notice, exp } = guild;
  return {
    id,
    name,
    level,
    memberCount: members.length,
    maxCount: placesIn(guild),
    presidentName: world.findPlayer(leaderOf(guild).id)?.role.nickname,
    guildActivePoint: 0,
    headRefId: icon,
    declaration: notice,
    exp,
    power: playersIn(world, guild).reduce((sum, { role }) => sum + role.power, 0),
  };
}
