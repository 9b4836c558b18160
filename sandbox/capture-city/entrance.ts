import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { warAt } from './war';

export const isWarOpen = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.gongchengluedi);

/** Returns the current war, or the last one if the next hasn't begun. Refuses players below the required level. */
export function enterWar(player: Player): ReturnType<typeof warAt> {
  return isWarOpen(player) ? warAt(player.world) : refuse('功能未开启');
}
