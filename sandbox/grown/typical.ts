import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';

/** How far a player has come, from 0 to 1. */
export function progressOf({ role }: Player): number {
  return role.level / rows('playerLevelRef').rows.length;
}

/** The piece that a player of this progress usually has, of pieces in any order. */
export function typicalOf<Piece>(
  pieces: readonly Piece[],
  progress: number,
  worthOf: (piece: Piece) => number,
): Piece | undefined {
  const sorted = pieces.toSorted((one, other) => worthOf(one) - worthOf(other));
  return sorted[Math.min(Math.floor(sorted.length * progress), sorted.length - 1)];
}
