/*
 * Settles people on each of the servers when a player enters, and lets their lives go on after
 * requests.
 */
import type { Player } from '../core/player';
import { servers } from '../core/servers';
import { liveOn } from '../people/life';
import { settlePeople } from '../people/people';

/** Every server has its people: see `sandbox/people/people.ts`. */
export function enter(player: Player): void {
  for (const { id } of servers) settlePeople(player.world, id);
}

export const afterRequest = liveOn;
