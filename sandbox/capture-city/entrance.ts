import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { warAt } from './war';

export const isWarOpen = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.gongchengluedi);

/** The war for a player who has come far enough. It may be over, and the next one still to come. */
export function enterWar(player: Player): ReturnType<typeof warAt> {
  return isWarOpen(player) ? warAt(player.world) : refuse('功能未开启');
}
