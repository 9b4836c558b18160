import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { rivals } from '#sandbox/contests/rivals';
import { minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { attack, simulateAttack } from './fights';
import { highestLevel, type MineSeason, minesOf, ownMine, siteOf } from './mines';

/** So often one of them does something. */
const actionInterval = 5 * minute;
/** Most of them dig near the entrance. */
const zones = [1, 1, 1, 2, 2, 3];
/** Who has a mine that is good enough seldom wants another one: once in so many times. */
const restlessness = 4;

/**
 * Lets the people of all servers do what they have done in the mine since it was last called: take mines, rob each other
 * and the players, and take revenge on those who have robbed them.
 */
export function simulateMine(world: World, season: MineSeason, until = world.now): void {
  if (season.time + actionInterval > until) return;
  const bots = rivals(world, eCARD_FUNCTION_TYPE.baoshikuangchang).filter(isBot);
  for (; season.time + actionInterval <= until; season.time += actionInterval) {
    const seconds = Math.floor((season.time + actionInterval) / 1000);
    takeRevenge(world, season, seconds);
    if (bots.length) act(bots, world.random.below(bots.length), season, seconds);
  }
}

/** @param place - his place among all, by their power: the strongest want the richest mines */
function act(bots: readonly Player[], place: number, season: MineSeason, seconds: number): void {
  const bot = bots[place];
  const { random } = bot.world;
  const wanted = highestLevel() - Math.floor((place * highestLevel()) / bots.length);
  const own = ownMine(season, bot);
  if (own && siteOf(own.id).level >= wanted && !own.hold.fallen && random.below(restlessness)) return;
  const id = random.pick(minesOf(random.pick(zones), wanted));
  if (id !== own?.id || own.hold.fallen) fightFor(bot, season, id, seconds);
}

/** What concerns a player is really fought. */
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
