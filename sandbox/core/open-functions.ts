import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Player } from './player';
import { getRow } from './tables';

/** Returns whether the player has reached the level that opens a function. */
export function isFunctionOpen({ role }: Player, id: eCARD_FUNCTION_TYPE): boolean {
  return getRow('functionOpenRef', id).openNeed.every(({ value }) => role.level >= value);
}
