import type { CmdStarsVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

type Star = RefRow<'starsSystemRef'>;

/** The stars of a player's destiny that shine: those of the ranks before, and some of the present one. */
export function litStars(
  stars: readonly Star[],
  { rank, level }: Pick<CmdStarsVO, 'rank' | 'level'>,
): Star[] {
  return stars.filter(star => star.rank < rank || (star.rank === rank && star.level <= level));
}
