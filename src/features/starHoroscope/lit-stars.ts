import type { CmdStarsVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

type Star = RefRow<'starsSystemRef'>;

/** Returns the lit stars: all of earlier ranks, and some of the current one. */
export function litStars(
  stars: readonly Star[],
  { rank, level }: Pick<CmdStarsVO, 'rank' | 'level'>,
): Star[] {
  return stars.filter(star => star.rank < rank || (star.rank === rank && star.level <= level));
}
