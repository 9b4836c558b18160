import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { rivals } from '#sandbox/contests/rivals';
import { minute } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { attack, attackUnseen } from './fights';
import { highestLevel, type MineSeason, minesOf, ownMine, siteOf } from './mines';

/** So often one of them does something. */
const pace = 5 * minute;
/** Most of them dig near the entrance. */
const zones = [1, 1, 1, 2, 2, 3];
/** Who has a mine that is good enough seldom wants another one: once in so many times. */
const restlessness = 4;

/**
 * Lets the people of all servers do what they have done in the mine since it was last called: take mines, rob each other
 * and the players, and take revenge on those who have robbed them.
 */
export function liveInMine(world: World, season: MineSeason, until = world.now): void {
  if (season.time + pace > until) return;
  const people = rivals(world, eCARD_FUNCTION_TYPE.baoshikuangchang).filter(isBot);
  for (; season.time + pace <= until; season.time += pace) {
    const seconds = Math.floor((season.time + pace) / 1000);
    takeRevenge(world, season, seconds);
    if (people.length) act(people, world.random.below(people.length), season, seconds);
  }
}

/** @param place - his place among all, by their power: the strongest want the richest mines */
function act(people: readonly Player[], place: number, season: MineSeason, seconds: number): void {
  const person = people[place];
  const { random } = person.world;
  const wanted = highestLevel() - Math.floor((place * highestLevel()) / people.length);
  const own = ownMine(season, person);
  if (own && siteOf(own.id).level >= wanted && !own.hold.fallen && random.below(restlessness)) return;
  const id = random.pick(minesOf(random.pick(zones), wanted));
  if (id !== own?.id || own.hold.fallen) fightFor(person, season, id, seconds);
}

/** What concerns a player is really fought. */
function fightFor(person: Player, season: MineSeason, id: number, seconds: number): void {
  const owner = person.world.findPlayer(season.holds[id]?.owner ?? 0);
  if (owner && !isBot(owner)) attack(person, season, id, seconds);
  else attackUnseen(person, season, id, seconds);
}

function takeRevenge(world: World, season: MineSeason, seconds: number): void {
  const due = season.grudges.filter(({ time }) => time <= seconds);
  if (!due.length) return;
  season.grudges = season.grudges.filter(({ time }) => time > seconds);
  for (const { by, against } of due) {
    const person = world.findPlayer(by);
    const target = ownMine(season, { id: against });
    if (person && target) attack(person, season, target.id, seconds);
  }
}
