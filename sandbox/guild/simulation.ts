import { MemberType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { day, hour, second } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Refusal } from '#sandbox/core/refusal';
import { openingTime } from '#sandbox/core/servers';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';
import { isBot, secondsAway } from '#sandbox/people/presence';
import { fightAsBot, isBossAlive } from './boss';
import { donate } from './donation';
import {
  contribute,
  findGuildOf,
  type Guild,
  guildSetting,
  guildsOf,
  isFull,
  leaderOf,
  memberOf,
  notifyMembers,
  playersIn,
  prestigeOn,
} from './guild';
import { admit, applyTo, found } from './membership';

/** A bot's delayed action: admitting an applicant, or applying. */
interface Plan {
  /** Time in milliseconds. */
  at: number;
  guild: Int64;
  who: Int64;
  does: 'enter' | 'apply';
}

/** Interval at which bots donate, fight the boss and apply. */
const actionInterval = 3 * hour;
/** Maximum number of intervals that are made up for after a long time without players. */
const maxIntervals = 16;
/** Bots don't apply to a guild with this many applicants. */
const maxApplicants = 3;

/** Number of members of each guild that bots found on a server. */
const guildSizes = [5, 4, 4, 3, 2, 2];
const names = `
虎豹骑 江东水师 常山义从 陷阵营 无当飞军 丹阳精兵 白马义从 西凉铁骑 大戟士 先登营 解烦兵 青州兵
虎贲郎 羽林骑 荆襄水师 白袍军 飞熊军 藤甲军 幽州突骑 赤甲军 车下虎士 并州狼骑 武卫营 铁鹞子
`
  .trim()
  .split(/\s+/);
const notices = [
  '令行禁止，同进同退。每日捐献，莫要偷懒！',
  '随缘入盟，和气生财。',
  '一面战旗，百人同袍。凡我盟友，守望相助！',
];
/** Every third bot, ordered by level, has no guild at first. */
const guildlessBotStep = 3;
const minDays = 4;

const botPlans = sharedState('life of the guilds', () => ({
  plans: [] as Plan[],
  /** Time of the bots' next actions, by server. */
  next: {} as Record<number, number | undefined>,
}));

/**
 * Simulates what the bots of the player's server have done for their guilds since the last call. It runs after each
 * request of a player.
 */
export function simulateGuilds(player: Player): void {
  const { world, serverId } = player;
  const { next } = botPlans(world);
  const due = next[serverId];
  if (due === undefined || due <= world.now) {
    const bots = botsOf(world, serverId);
    if (!bots.length) return;
    if (due === undefined) {
      foundGuilds(bots);
    } else {
      const occasions = Math.min(Math.floor((world.now - due) / actionInterval) + 1, maxIntervals);
      for (let left = occasions - 1; left >= 0; left--) helpGuilds(bots, world.now - left * actionInterval);
    }
    next[serverId] = world.now + actionInterval;
  }
  carryOutPlans(world);
}

/** Schedules the admission of an applicant if a bot leads the guild. */
export function planAdmission(guild: Guild, applicant: Player): void {
  const { world } = applicant;
  const leader = world.findPlayer(leaderOf(guild).id);
  if (leader && isBot(leader)) plan(world, 10 + world.random.below(40), guild, applicant, 'enter');
}

/** Schedules applications of bots without a guild after a recruitment notice. */
export function planApplications(guild: Guild, { world, serverId }: Player): void {
  const readers = botsWithoutGuild(botsOf(world, serverId)).filter(
    ({ role }) => role.level >= guild.levelLimit,
  );
  const answering = readers.slice(0, 1 + world.random.below(2));
  for (const bot of answering) plan(world, 20 + world.random.below(160), guild, bot, 'apply');
}

function plan(world: World, seconds: number, { id }: Guild, who: Player, does: Plan['does']): void {
  botPlans(world).plans.push({ at: world.now + seconds * second, guild: id, who: who.id, does });
}

function carryOutPlans(world: World): void {
  const state = botPlans(world);
  const due = state.plans.filter(({ at }) => at <= world.now);
  if (!due.length) return;
  state.plans = state.plans.filter(({ at }) => at > world.now);
  for (const { guild: id, who, does } of due) {
    const guild = guildsOf(world).find(guild => guild.id === id);
    const player = world.findPlayer(who);
    if (!guild || !player) continue;
    if (does === 'apply') tryTo(() => applyTo(guild, player));
    else if (guild.applicants.includes(who)) tryToAdmit(guild, player);
  }
}

function tryToAdmit(guild: Guild, player: Player): void {
  tryTo(() => {
    admit(guild, player);
    player.push('CmdPassGuildApplyBC', { guildId: guild.id });
  });
}

/** Ignores refusals: the guild may have changed since the action was planned. */
function tryTo(action: () => unknown): void {
  try {
    action();
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}

// ---- Regular actions of bots

/** Founds guilds of bots, with contributions as if they had existed since the server opened. */
function foundGuilds(bots: readonly Player[]): void {
  const free = botsWithoutGuild(bots)
    .sort((one, other) => other.role.level - one.role.level)
    .filter((_bot, at) => (at + 1) % guildlessBotStep);
  const [{ world, serverId }] = bots;
  const days = Math.max((world.now - openingTime(world, serverId)) / day, minDays);
  for (const [at, size] of guildSizes.entries()) {
    const [leader, ...members] = free.splice(0, size);
    if (!leader) return;
    const guild = found(leader, {
      name: names[((serverId - 1) * guildSizes.length + at) % names.length],
      notice: notices[at % notices.length],
      icon: 1,
      levelLimit: guildSetting('guildJointLevelLimit')[0],
      isOpen: at % 2 === 1,
    });
    for (const member of members) admit(guild, member);
    for (const member of guild.members) {
      contribute(world, guild, member, Math.round(days * (40 + world.random.below(40))));
      // These contributions were made on earlier days.
      member.todayPrestige = 0;
    }
    guild.members[1].position = MemberType.VICE_PRESIDENT;
    guild.icon = (at % guild.level) + 1;
  }
}

/**
 * Simulates one interval: online bots donate and fight the boss, and some bots apply to guilds that players lead.
 *
 * @param at - time of the actions, in milliseconds
 */
function helpGuilds(bots: readonly Player[], at: number): void {
  const [{ world, serverId }] = bots;
  for (const guild of guildsOf(world).filter(guild => guild.serverId === serverId)) {
    for (const player of playersIn(world, guild)) {
      if (isBot(player) && !secondsAway(player) && !world.random.below(3)) helpOut(guild, player, at);
    }
    const leader = world.findPlayer(leaderOf(guild).id);
    const isSeekingMembers = leader && !isBot(leader) && !isFull(guild);
    if (isSeekingMembers && guild.applicants.length < maxApplicants) planApplication(bots, guild);
    notifyMembers(world, guild);
  }
}

/** Donates once a day, and fights the boss. */
function helpOut(guild: Guild, bot: Player, at: number): void {
  const { world } = bot;
  if (!prestigeOn(at, memberOf(guild, bot.id))) {
    donate(guild, bot, world.random.pick(rows('guildContributionRef').rows), at);
  }
  if (isBossAlive(world, guild)) fightAsBot(guild, bot, at);
}

function planApplication(bots: readonly Player[], guild: Guild): void {
  const [{ world }] = bots;
  const free = botsWithoutGuild(bots).filter(({ role }) => role.level >= guild.levelLimit);
  if (free.length && !world.random.below(3)) tryTo(() => applyTo(guild, world.random.pick(free)));
}

function botsWithoutGuild(bots: readonly Player[]): Player[] {
  return bots.filter(bot => !findGuildOf(bot));
}
