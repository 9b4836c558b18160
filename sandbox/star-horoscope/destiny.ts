/*
 * Keeps a player's progress under the stars: rank and lit stars, defeated guardians, today's
 * attempts and a log of victories. The functions reach the progress through `destinyOf`, which
 * creates a missing record and resets old daily counts, so they needn't do either. The log is
 * separate and doesn't affect progress.
 */
import type { CmdStarsLog, CmdStarsVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows, settingOf } from '#sandbox/core/tables';
import { highestLevel } from './teams';

const maxLogEntries = 50;

const victories = playerState('star victories', () => ({ list: [] as Body<CmdStarsLog>[] }));

/** The player's progress and today's battles. Resets the latter on a new day. */
export function destinyOf({ records, world }: Player): CmdStarsVO {
  const destiny = records.CmdStarsVO.find() ?? records.CmdStarsVO.put({ rank: 1, level: 0 });
  // No timer is needed, because the first access after midnight resets the counts and sets the
  // next midnight, in seconds.
  if (destiny.resetTime <= world.seconds) {
    const resetTime = (world.today + day) / 1000;
    Object.assign(destiny, { battleTimes: 0, cleanedTimes: 0, resetTime });
  }
  return destiny;
}

/** Lights the next star. The tenth one leads to the next rank, except in the last rank. */
export function lightStar(player: Player): void {
  const destiny = destinyOf(player);
  const stars = rows('starsSystemRef').rows;
  const next =
    stars.find(({ rank, level }) => rank === destiny.rank && level === destiny.level + 1) ??
    refuse('命星已全部点亮');
  player.pay(next.cost);
  // After star 10 of 10, the record moves to the next rank at level 0. In the last rank it stays
  // at level 10, and another call finds no star 11 and refuses.
  const isLast = !stars.some(({ rank, level }) => rank === next.rank && level > next.level);
  const opensRank = isLast && stars.some(({ rank }) => rank > next.rank);
  Object.assign(destiny, opensRank ? { rank: next.rank + 1, level: 0 } : { level: next.level });
}

// ---- Daily battles and sweeps

export function attemptsOf(player: Player): number {
  const { battleTimes, cleanedTimes } = destinyOf(player);
  const max = settingOf('starsConfigRef', 'battleTimes');
  // Battles and sweeps share one allowance: of 5 attempts, 2 battles and 1 sweep leave 2.
  return max - battleTimes - cleanedTimes;
}

/** The next guardian that the player has to defeat. */
export function nextLevel(player: Player): number {
  // Derived from the number of defeated guardians, so 4 victories lead to level 5.
  return Math.min(destinyOf(player).stageRefIds.length + 1, highestLevel());
}

export function recordVictory(player: Player, level: number): void {
  const { list } = victories(player);
  list.unshift({ time: player.world.seconds, refId: level });
  // New entries are added at the front, so shortening the array drops the oldest.
  list.length = Math.min(list.length, maxLogEntries);
}

export const victoriesOf = (player: Player): readonly Body<CmdStarsLog>[] => victories(player).list;
