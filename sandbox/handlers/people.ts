import { liveOn } from '../people/life';
import { settlePeople } from '../people/people';
import type { Player } from '../player';

/** Every server has its people: see `sandbox/people/people.ts`. */
export function enter(player: Player): void {
  settlePeople(player.world, player.serverId);
  liveOn(player);
}

export const afterRequest = liveOn;
