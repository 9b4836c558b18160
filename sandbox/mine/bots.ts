import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { attack, simulateAttack } from './fights';
import { highestLevel, type MineSeason, minesOf, ownMine, siteOf } from './mines';

/** Interval at which one of the bots does something. */
const actionInterval = 5 * minute;
/** Zones that bots choose from. The first one is the most popular. */
const zones = [1, 1, 1, 2, 2, 3];
/** A bot with a good enough mine attacks another one only once in this many times. */
const attackOneIn = 4;

/**
 * Simulates the bots of all servers since the last call: they occupy mines, attack each other and the players, and take
 * revenge on players.
 */
export function simulateMine(world: World, season: MineSeason, until = world.now): void {
  if (season.time + actionInterval > until) return;
  const bots = eligiblePlayers(world, eCARD_FUNCTION_TYPE.baoshikuangchang).filter(isBot);
  for (; season.time + actionInterval <= until; season.time += actionInterval) {
    const seconds = Math.floor((season.time + actionInterval) / 1000);
    takeRevenge(world, season, seconds);
    if (bots.length) act(bots, world.random.below(bots.length), season, seconds);
  }
}

/** @param place - index of the bot, ordered by power: stronger bots choose higher levels */
function act(bots: readonly Player[], place: number, season: MineSeason, seconds: number): void {
  const bot = bots[place];
  const { random } = bot.world;
  const wanted = highestLevel() - Math.floor((place * highestLevel()) / bots.length);
  const own = ownMine(season, bot);
  if (own && siteOf(own.id).level >= wanted && !own.hold.fallen && random.below(attackOneIn)) return;
  const id = random.pick(minesOf(random.pick(zones), wanted));
  if (id !== own?.id || own.hold.fallen) fightFor(bot, season, id, seconds);
}

/** Simulates a real battle only if a player holds the mine. */
function fightFor(bot: Player, season: MineSeason, id: number, seconds: number): void {
  const owner = bot.world.findPlayer(season.holds[id]?.owner ?? 0);
  if (owner && !isBot(owner)) attack(bot, season, id, seconds);
  else simulateAttack(bot, season, id, seconds);
}

function takeRevenge(world: World, season: MineSeason, seconds: number): void {
  const due = season.grudges.filter(({ time }) => time <= seconds);
  if (!due.length) return;
  season.grudges = season.grudges.filter(({ time }) => time > seconds);
  for (const { by, against } of due) {
    const bot = world.findPlayer(by);
    const target = ownMine(season, { id: against });
    if (bot && target) attack(bot, season, target.id, seconds);
  }
}
