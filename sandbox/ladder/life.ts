import { isStronger } from '../contests/rivals';
import { isPerson } from '../people/presence';
import type { World } from '../world';
import { attack, changePlaces } from './fights';
import { ladder, running } from './ladder';

const minute = 60_000;
/** Somebody fights so often. */
const pace = 30 * minute;
/** They challenge those who stand at most so many places above them. */
const reach = 6;
/** Battles that are longer ago nobody wants to see. */
const remembered = 6 * 60 * minute;

/** Lets the people of all servers do what they have done on the ladder since it was last called. */
export function liveOnLadder(world: World): void {
  const { stage, season } = ladder.at(world);
  if (stage.status !== running) return;
  for (; season.time + pace <= world.now; season.time += pace) fightAsPeople(world, season.time + pace);
}

function fightAsPeople(world: World, at: number): void {
  const { places } = ladder.at(world).season;
  const { random } = world;
  const from = 1 + random.below(places.length);
  const attacker = world.findPlayer(places[from]);
  const defender = world.findPlayer(places[Math.max(from - 1 - random.below(reach), 0)]);
  if (!attacker || !defender || !isPerson(attacker)) return;
  if (!isPerson(defender) || world.now - at < remembered) attack(attacker, defender, at);
  else if (isStronger(attacker, defender)) changePlaces(places, attacker.id, defender.id);
}
