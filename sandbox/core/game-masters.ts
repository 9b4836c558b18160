import type { Player } from './player';
import { refuse } from './refusal';

/** Refuses the request unless the player is a developer. Here that is the first account of the world. */
export function checkGameMaster({ world, accountId }: Player): void {
  if (!world.accounts.isFirst(accountId)) refuse('没有权限');
}
