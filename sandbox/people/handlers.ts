import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { liveOn } from './life';
import { settlePeople } from './people';

/** Every server has its people: see `people.ts`. */
export function enter(player: Player): void {
  for (const { id } of servers) settlePeople(player.world, id);
}

export const afterRequest = liveOn;
