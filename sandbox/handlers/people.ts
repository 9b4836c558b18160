import { liveOn } from '../people/life';
import { settlePeople } from '../people/people';
import type { Player } from '../player';
import { servers } from '../servers';

/** Every server has its people: see `sandbox/people/people.ts`. */
export function enter(player: Player): void {
  for (const { id } of servers) settlePeople(player.world, id);
}

export const afterRequest = liveOn;
