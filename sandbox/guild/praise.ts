import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { guildOf } from './guild';
import { guildState } from './guild-state';

/** How often the members were praised for what they did to each boss, by both their ids. */
const praise = guildState('guild boss praise', () => ({}) as Record<string, number | undefined>);

const keyOf = (bossRefId: number, id: Int64): string => `${bossRefId}-${id}`;

/** Counts that somebody has praised another member of his guild. */
export function addPraise(player: Player, bossRefId: number, id: Int64): void {
  const counts = praise(player.world, guildOf(player));
  const key = keyOf(bossRefId, id);
  counts[key] = (counts[key] ?? 0) + 1;
}

/** What rankings tell of it. */
export function praiseOf(player: Player, bossRefId: number): string {
  const counts = praise(player.world, guildOf(player));
  return JSON.stringify({ likeSize: counts[keyOf(bossRefId, player.id)] ?? 0 });
}
