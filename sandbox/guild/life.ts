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

/** Somebody who is going to be let into a guild, or to ask for it. */
interface Plan {
  /** In milliseconds. */
  at: number;
  guild: Int64;
  who: Int64;
  does: 'enter' | 'apply';
}

/** What people do on their own happens this often. */
const actionInterval = 3 * hour;
/** When players come back after a long time, the people have done as much as on this many occasions. */
const maxOccasions = 16;
/** People who wait at a guild's gate are enough then. */
const enoughApplicants = 3;

/** How many of a server's people each of their guilds begins with. The others are still looking for one. */
const sizes = [5, 4, 4, 3, 2, 2];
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
/** Every so many of the people, from the strongest to the weakest, has no guild at first. */
const seekerStep = 3;
const minDays = 4;

const life = sharedState('life of the guilds', () => ({
  plans: [] as Plan[],
  /** When the people of each server have next something to do for their guilds. */
  next: {} as Record<number, number | undefined>,
}));

/**
 * Lets the people of a player's server do what they have done for their guilds since it was last called. It happens
 * with the requests of those who play.
 */
export function simulateGuilds(player: Player): void {
  const { world, serverId } = player;
  const { next } = life(world);
  const due = next[serverId];
  if (due === undefined || due <= world.now) {
    const bots = botsOf(world, serverId);
    if (!bots.length) return;
    if (due === undefined) {
      foundGuilds(bots);
    } else {
      const occasions = Math.min(Math.floor((world.now - due) / actionInterval) + 1, maxOccasions);
      for (let left = occasions - 1; left >= 0; left--) helpGuilds(bots, world.now - left * actionInterval);
    }
    next[serverId] = world.now + actionInterval;
  }
  carryOutPlans(world);
}

/** Lets a guild that one of the people leads take in an applicant, after a while. */
export function planAdmission(guild: Guild, applicant: Player): void {
  const { world } = applicant;
  const leader = world.findPlayer(leaderOf(guild).id);
  if (leader && isBot(leader)) plan(world, 10 + world.random.below(40), guild, applicant, 'enter');
}

/** Lets people who have no guild yet answer to a notice. */
export function planApplications(guild: Guild, { world, serverId }: Player): void {
  const readers = botsWithoutGuild(botsOf(world, serverId)).filter(
    ({ role }) => role.level >= guild.levelLimit,
  );
  const answering = readers.slice(0, 1 + world.random.below(2));
  for (const bot of answering) plan(world, 20 + world.random.below(160), guild, bot, 'apply');
}

function plan(world: World, seconds: number, { id }: Guild, who: Player, does: Plan['does']): void {
  life(world).plans.push({ at: world.now + seconds * second, guild: id, who: who.id, does });
}

function carryOutPlans(world: World): void {
  const state = life(world);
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

/** Things may have changed since somebody thought of it. */
function tryTo(action: () => unknown): void {
  try {
    action();
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}

// ---- What they do by themselves

/**
 * Founds guilds and lets people join, as if they had been at it since the server opened: nobody should find empty
 * camps.
 */
function foundGuilds(bots: readonly Player[]): void {
  const free = botsWithoutGuild(bots)
    .sort((one, other) => other.role.level - one.role.level)
    .filter((_bot, at) => (at + 1) % seekerStep);
  const [{ world, serverId }] = bots;
  const days = Math.max((world.now - openingTime(world, serverId)) / day, minDays);
  for (const [at, size] of sizes.entries()) {
    const [leader, ...members] = free.splice(0, size);
    if (!leader) return;
    const guild = found(leader, {
      name: names[((serverId - 1) * sizes.length + at) % names.length],
      notice: notices[at % notices.length],
      icon: 1,
      levelLimit: guildSetting('guildJointLevelLimit')[0],
      isOpen: at % 2 === 1,
    });
    for (const member of members) admit(guild, member);
    for (const member of guild.members) {
      contribute(world, guild, member, Math.round(days * (40 + world.random.below(40))));
      // All of that was long ago.
      member.todayPrestige = 0;
    }
    guild.members[1].position = MemberType.VICE_PRESIDENT;
    guild.icon = (at % guild.level) + 1;
  }
}

/**
 * Who is awake gives something to his guild, and now and then somebody looks for a guild that players lead.
 *
 * @param at - when that was, in milliseconds
 */
function helpGuilds(bots: readonly Player[], at: number): void {
  const [{ world, serverId }] = bots;
  for (const guild of guildsOf(world).filter(guild => guild.serverId === serverId)) {
    for (const player of playersIn(world, guild)) {
      if (isBot(player) && !secondsAway(player) && !world.random.below(3)) helpOut(guild, player, at);
    }
    const leader = world.findPlayer(leaderOf(guild).id);
    const isWaitedFor = leader && !isBot(leader) && !isFull(guild);
    if (isWaitedFor && guild.applicants.length < enoughApplicants) planApplication(bots, guild);
    notifyMembers(world, guild);
  }
}

/** Brings something once a day, and goes to meet the boss. */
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
