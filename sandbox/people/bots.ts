import { Camp } from '#app/enum/camp';
import { FormationType } from '#app/enum/formation';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { day } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { openingTime } from '#sandbox/core/servers';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { createHero, type Hero, updateHero } from '#sandbox/hero/heroes';
import { namesOf } from './names';
import { isBot } from './presence';

const [firstLevel, highestLevel] = [12, 95];
/** Time constant of the bots' levelling, in days: after this time, the best are 63 % of the way to the highest level. */
const levellingDays = 9;
const teamSize = 5;

/**
 * The bots of a server, or of all servers. Rankings, arenas and guilds treat them like players. `simulation.ts`
 * simulates their actions.
 *
 * Tests have bots only if they load the feature `people`.
 */
export function botsOf(world: World, serverId?: number): Player[] {
  const bots = world.allPlayers().filter(isBot);
  return serverId === undefined ? bots : bots.filter(bot => bot.serverId === serverId);
}

/** Creates the bots of a server, and levels up those that exist according to the server's age. */
export function updateBots(world: World, serverId: number): void {
  const settled = botsOf(world, serverId);
  const age = Math.max(world.now - openingTime(world, serverId), 0) / day;
  const top = firstLevel + (highestLevel - firstLevel) * (1 - Math.exp(-age / levellingDays));
  const names = namesOf(serverId);
  names.forEach((name, at) => {
    const number = serverId * 100 + at;
    // A few bots are far ahead of the others.
    const rank = (at * 7) % names.length;
    const level = Math.max(Math.round(top * (1 - rank / names.length) ** 1.3), 3);
    const known = settled.find(({ accountId }) => accountId === -number);
    const bot = known ?? world.playerOf(-number, serverId);
    if (!known) createBot(bot, name, level, new Random(number));
    else if (level > bot.role.level) grow(bot, level);
    bot.role.bodyRefId ||= figureOf(bot);
  });
}

function grow(bot: Player, level: number): void {
  const heroes = bot.records.CmdMonsterVO.all();
  for (const hero of heroes) train(hero, bot, level);
  bot.role.level = level;
  bot.role.power = powerOf(heroes);
}

function createBot(bot: Player, nickname: string, level: number, chance: Random): void {
  const { world, serverId, records } = bot;
  const look = (kind: ORNAMENT_TYPE) => chance.pick(rows('ornamentRef').where('type', kind)!.rows).refId;
  records.CmdPlayerVO.put({
    playerId: bot.id,
    nickname,
    gender: 0,
    level,
    vipLevel: chance.below(2 + level / 8),
    avatarId: String(look(ORNAMENT_TYPE.head)),
    avatarFrameId: look(ORNAMENT_TYPE.headFrame),
    chatBubbleRefId: level > 20 ? look(ORNAMENT_TYPE.talk) : 0,
    titleRefId: chance.below(3) ? 0 : look(ORNAMENT_TYPE.title),
    zoneCityRefId: chance.pick(rows('zoneCityRef').rows).refId,
    maxMonsterCount: 100,
    registerTime: world.now,
    openServerTime: openingTime(world, serverId),
  });
  const heroes = pickHeroes(chance).map(refId => trainedHero(bot, refId, level));
  records.CmdFormationVO.put({
    teamRefId: FormationType.main,
    monsters: heroes.map(({ monsterUniqueId }, place) => ({
      monsterUniqueId,
      location: place + 1,
      playerId: bot.id,
      self: true,
    })),
  });
  bot.role.power = powerOf(heroes);
}

/** The figure of the bot's first hero. */
function figureOf({ records }: Player): number {
  const [{ monsterRefId }] = records.CmdMonsterVO.all();
  const figures = rows('ornamentRef').where('type', ORNAMENT_TYPE.style)!.rows;
  return figures.find(({ obtainMethod }) => obtainMethod?.condition === monsterRefId)?.refId ?? 0;
}

function powerOf(heroes: readonly Hero[]): number {
  return heroes.reduce((sum, { configInfo }) => sum + configInfo!.monsterPower, 0);
}

/** Picks random heroes of different kinds, without those that are known already. */
export function pickHeroes(chance: Random, count = teamSize, known: readonly number[] = []): number[] {
  const canGrow = (refId: number) => !!rows('monsterRankRef').where('monsterRefId', refId);
  const others = rows('monsterRef').rows.filter(
    ({ refId, camp }) => camp !== Camp.hun && !known.includes(refId) && canGrow(refId),
  );
  return chance.pickSome(others, count).map(({ refId }) => refId);
}

function trainedHero(bot: Player, refId: number, playerLevel: number): Hero {
  const hero = createHero(bot, refId);
  train(hero, bot, playerLevel);
  return hero;
}

/** Gives a hero the typical level, star and rank at this player level. */
function train(hero: Hero, bot: Player, playerLevel: number): void {
  const { monsterRefId } = hero;
  const level = Math.round(playerLevel * 2.8);
  hero.star = getRow('monsterRef', monsterRefId).initialStar + Math.floor(playerLevel / 9);
  const { levelMax, rankMax } = findRow('monsterStarRankLimitRef', hero.star, 'monsterStarRefId')!;
  const ranks = rows('monsterRankRef')
    .where('monsterRefId', monsterRefId)!
    .rows.slice(0, rankMax + 1);
  const rank = ranks.find(({ maxLevel }) => maxLevel >= level) ?? ranks.at(-1)!;
  hero.caste = rank.rankRefId;
  hero.level = Math.min(level, levelMax, rank.maxLevel);
  updateHero(hero, bot);
}
