import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';

/** Returns the player's level as a share of the highest one, from 0 to 1. */
export function progressOf({ role }: Player): number {
  return role.level / rows('playerLevelRef').rows.length;
}

/** Returns the piece that players with this progress usually have. */
export function typicalPiece<Piece>(
  pieces: readonly Piece[],
  progress: number,
  worthOf: (piece: Piece) => number,
): Piece | undefined {
  const sorted = pieces.toSorted((one, other) => worthOf(one) - worthOf(other));
  return sorted[Math.min(Math.floor(sorted.length * progress), sorted.length - 1)];
}
