import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { isWarOpen } from './season';
import { warAt } from './war';

/** Returns the current war, or the last one if the next hasn't begun. Refuses players below the required level. */
export function enterWar(player: Player): ReturnType<typeof warAt> {
  return isWarOpen(player) ? warAt(player.world) : refuse('功能未开启');
}
