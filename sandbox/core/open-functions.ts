import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Player } from './player';
import { getRow } from './tables';

/** Whether a player has come far enough for a function. Every one opens with a level. */
export function isFunctionOpen({ role }: Player, id: eCARD_FUNCTION_TYPE): boolean {
  return getRow('functionOpenRef', id).openNeed.every(({ value }) => role.level >= value);
}
