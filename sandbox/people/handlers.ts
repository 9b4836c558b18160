import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { updateBots } from './bots';
import { simulateBots } from './simulation';

/** Creates and levels up the bots of all servers. */
export function enter(player: Player): void {
  for (const { id } of servers) updateBots(player.world, id);
}

export const afterRequest = simulateBots;
