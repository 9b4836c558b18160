import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';

/** Refuses what only those may do who make and test the game. Here that is the first account of the world. */
export function checkGameMaster({ world, accountId }: Player): void {
  if (!world.accounts.isFirst(accountId)) refuse('没有权限');
}
