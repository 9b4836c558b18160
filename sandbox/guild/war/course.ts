/*
 * Carries guild wars from the draw to the last chest, without a timer: each call catches up on
 * what should have happened since the one before. The current war is kept in the world's state,
 * and its fronts, fighters and chests are changed in place. A war is drawn, fought by
 * `attackUntil`, decided once at its end, and closed when the reward phase begins. The flags
 * `isDecided` and `isClosed` keep these single steps from running twice.
 */
import type { Goods } from '#app/ref/row-shapes';
import { clearReports } from '#sandbox/battle/battle-archive';
import { rewardRanks } from '#sandbox/contests/rewards';
import { Random } from '#sandbox/core/random';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { giveLook } from '#sandbox/people/looks';
import { isBot } from '#sandbox/people/presence';
import { type Guild, GuildNews, guildsOf, leaderOf, logNews, playersIn } from '../guild';
import { archive, attackUntil, countPlayerAction, guildActions } from './attacks';
import { type WarTimes, warAt } from './calendar';
import {
  type Chest,
  type Front,
  otherSide,
  rankedFighters,
  type Side,
  starsOf,
  type War,
  warSetting,
  wars,
} from './war';

/** Simulates the wars up to now. It runs with the requests of players. */
export function simulateWars(world: World): void {
  // The start of the match phase identifies a war. When it changes, the old war is first brought
  // to its end, so that its results and mails aren't lost, and only then are its reports cleared.
  // Wars that came and went entirely between two calls are never drawn.
  const state = wars(world);
  const times = warAt(world.now);
  if (state.current?.times.match !== times.match) {
    if (state.current) advance(world, state.current, state.current.times.normal);
    clearReports(world, archive);
    state.current = { times, fronts: drawFronts(world, times), isDecided: false, isClosed: false };
  }
  advance(world, state.current, world.now);
}

/**
 * Can be called any number of times with a growing moment. One call may pass through several
 * phases, so the order matters: attacks up to the end, then results, which fill the chests, then
 * the opening of chests.
 */
function advance(world: World, war: War, moment: number): void {
  const { start, end, reward } = war.times;
  if (moment < start || war.isClosed) return;
  if (!war.isDecided) attackUntil(world, war, Math.min(moment, end));
  if (moment < end) return;
  if (!war.isDecided) decide(world, war);
  openAsBots(world, war, moment);
  if (moment >= reward) close(world, war);
}

// ---- Draw

/** Pairs guilds of similar power. If their number is odd, the weakest guild without players is left out. */
function drawFronts(world: World, { match, reward }: WarTimes): Front[] {
  // Too late for this war: it gets no fronts. Before that, even a war under way is still drawn,
  // and its attacks are made up for.
  if (world.now >= reward) return [];
  const powerOf = (guild: Guild) => playersIn(world, guild).reduce((sum, { role }) => sum + role.power, 0);
  const isPlayed = (guild: Guild) => playersIn(world, guild).some(player => !isBot(player));
  const entrants = guildsOf(world)
    .filter(({ members }) => members.length >= warSetting('leastMembers'))
    .map(guild => ({ guild, power: powerOf(guild), isPlayed: isPlayed(guild) }))
    .sort((one, other) => Number(other.isPlayed) - Number(one.isPlayed) || other.power - one.power);
  // Guilds with players come first in the list, so cutting an odd one off the end hits a guild of
  // bots if there is one. Sorting again by power alone then makes neighbours into opponents. With
  // a played guild of 30 and bot guilds of 90, 80, 50 and 10, the last is dropped, and the pairs
  // are 90 against 80 and 50 against 30.
  const pairs = Math.floor(entrants.length / 2);
  const drawn = entrants.slice(0, 2 * pairs).sort((one, other) => other.power - one.power);
  const sides = drawn.map(({ guild }) => sideOf(guild));
  for (const { guild } of drawn) {
    guildActions(world, guild).wars++;
    for (const { id } of guild.members) countPlayerAction(world, id, 'wars fought');
    logNews(world, guild, GuildNews.war, '联盟争霸对阵已定，整军备战！', Math.floor(match / 1000));
  }
  return Array.from({ length: pairs }, (_, at) => ({
    sides: [sides[2 * at], sides[2 * at + 1]],
    attacks: [],
  }));
}

/**
 * Fixes the fighters at the draw: members who join later don't take part. Each fighter gets their
 * own copy of the counters.
 */
function sideOf({ id, name, serverId, members }: Guild): Side {
  const untouched = { star: 0, used: 0, lost: 0, held: 0, stars: 0, points: 0 };
  return {
    guild: id,
    name,
    serverId,
    grade: 0,
    fighters: members.map(member => ({ id: member.id, ...untouched })),
    chests: [],
  };
}

// ---- Results

const [victory, draw, defeat] = [1, 2, 3];

function decide(world: World, war: War): void {
  war.isDecided = true;
  const time = Math.floor(war.times.end / 1000);
  for (const front of war.fronts) {
    for (const side of front.sides) {
      const other = otherSide(front.sides, side);
      const [own, others] = [starsOf(front, side), starsOf(front, other)];
      const result = own > others ? victory : own === others ? draw : defeat;
      side.chests = fillChests(side, result, war.times.end);
      // The guild may be gone by now. Its side still has a result and chests, but no victory is
      // counted and no news written.
      const guild = guildsOf(world).find(({ id }) => id === side.guild);
      if (!guild) continue;
      if (result === victory) guildActions(world, guild).victories++;
      const words = ['', '战胜', '战平', '不敌'][result];
      logNews(world, guild, GuildNews.war, `联盟争霸以${own}:${others}${words}【${other.name}】`, time);
    }
  }
  rewardHeroes(world);
  crown(world, war);
}

/**
 * Makes at least one chest per fighter, going round the kinds for this result: 5 chests of 3 kinds
 * hold kinds 1, 2, 3, 1, 2. A chest with `by` 0 is shut.
 */
function fillChests({ fighters, guild }: Side, result: number, seed: number): Chest[] {
  const kinds = rows('guildwarPoolRef').where('type', result)!.rows;
  const random = new Random(seed + guild);
  const number = Math.max(fighters.length, warSetting('leastChests'));
  const contents = Array.from({ length: number }, (_, at) => kinds[at % kinds.length].refId);
  return random.pickSome(contents).map(refId => ({ refId, by: 0 }));
}

function rewardHeroes(world: World): void {
  const heroes = rankedFighters(world).map(({ player }) => player.id);
  rewardRanks(world, heroes, rows('guildwarRankRewardRef').rows, place => ({
    title: '联盟争霸战绩奖励',
    content: `本场联盟争霸已经落幕，主公的战绩名列第${place}名，特奉上奖励。`,
  }));
}

/** Gives a title to the leader of the winning guild with the most stars. */
function crown(world: World, { fronts }: War): void {
  const winners = fronts.flatMap(front =>
    front.sides.flatMap(side => {
      const stars = starsOf(front, side);
      return stars > starsOf(front, otherSide(front.sides, side)) ? { side, stars } : [];
    }),
  );
  // Draws have no winner, so `best` can be undefined. With equal stars the earlier front wins,
  // which is the one with the stronger guilds.
  const [best] = winners.sort((one, other) => other.stars - one.stars);
  const guild = best && guildsOf(world).find(({ id }) => id === best.side.guild);
  const lord = guild && world.findPlayer(leaderOf(guild).id);
  if (!lord) return;
  const title = warSetting('championTitle');
  giveLook(lord, title);
  if (isBot(lord)) return;
  const content = `贵盟以${best.stars}颗星夺得联盟争霸之冠，特授主公称号“${getRow('ornamentRef', title).name}”。`;
  sendMail(lord, { title: '联盟争霸夺冠', content });
}

// ---- Chests

/** Opens the bots' chests one by one during the first half of the reward phase. */
function openAsBots(world: World, { times, fronts }: War, moment: number): void {
  // Share of the first half that has passed. Each bot's id sets its turn: if half the phase is 12
  // hours, 3 hours give 0.25, so a bot with remainder 20 (0.22) is due and one with 30 (0.34)
  // still waits. From 1 on, all are due.
  const passed = (moment - times.end) / ((times.reward - times.end) / 2);
  for (const { chests, fighters } of fronts.flatMap(({ sides }) => sides)) {
    for (const { id } of fighters) {
      if ((id % 89) / 89 > passed || chests.some(({ by }) => by === id)) continue;
      const player = world.findPlayer(id);
      if (player && isBot(player)) openAny(chests, id);
    }
  }
}

/**
 * Marks a random shut chest as opened and returns its goods, which the caller has to hand over. It
 * needs a shut chest to be left; there is one as long as no fighter opens two.
 */
function openAny(chests: readonly Chest[], by: number): readonly Goods[] {
  const shut = chests.filter(chest => !chest.by);
  const chest = new Random(by).pick(shut);
  chest.by = by;
  return getRow('guildwarPoolRef', chest.refId).reward;
}

/** Ends a war. Players who haven't opened a chest get one by mail. */
function close(world: World, war: War): void {
  war.isClosed = true;
  for (const { chests, fighters, guild } of war.fronts.flatMap(({ sides }) => sides)) {
    for (const { id } of fighters) {
      const player = world.findPlayer(id);
      // Fighters who have left the guild since the draw get nothing.
      if (player?.role.guildId !== guild || chests.some(({ by }) => by === id)) continue;
      const goods = openAny(chests, id);
      const content = '主公未及开启战果宝箱，已为主公代领一个。';
      if (!isBot(player)) sendMail(player, { title: '联盟争霸战果宝箱', content, goods });
    }
  }
}
