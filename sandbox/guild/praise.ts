import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { guildOf } from './guild';
import { guildState } from './guild-state';

/** How often members were praised for their damage, by boss and player. */
const praise = guildState('guild boss praise', () => ({}) as Record<string, number | undefined>);

const keyOf = (bossRefId: number, id: Int64): string => `${bossRefId}-${id}`;

/** Records that a player has praised another member. */
export function addPraise(player: Player, bossRefId: number, id: Int64): void {
  const counts = praise(player.world, guildOf(player));
  const key = keyOf(bossRefId, id);
  counts[key] = (counts[key] ?? 0) + 1;
}

/** The player's praise as the extra data of a ranking entry. */
export function praiseOf(player: Player, bossRefId: number): string {
  const counts = praise(player.world, guildOf(player));
  return JSON.stringify({ likeSize: counts[keyOf(bossRefId, player.id)] ?? 0 });
}
