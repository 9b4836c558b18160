import { secondsPerHour } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { World } from '#sandbox/core/world';
import { bettingPause, Race } from './race';

/** Races start at 21:00, so that players can still bet in the evening. */
const startOfRace = 21 * secondsPerHour;
/** Seconds for which a manually started race stays visible after its end. */
const shownAfterEnd = 300;

/** Start of the last manually started race, in seconds. */
const byHand = sharedState('dragonBoatRace', () => ({ start: 0 }));

/** Returns today's race, even if it is over. A manually started one takes precedence. */
export function raceOfDay(world: World): Race {
  const { start } = byHand(world);
  if (start) {
    const race = new Race(start);
    if (world.seconds < race.end + shownAfterEnd) return race;
  }
  return new Race(world.today / 1000 + startOfRace);
}

/** Starts a race in one minute. Players can bet for the first 30 seconds. */
export function beginRace(world: World): void {
  byHand(world).start = world.seconds + 2 * bettingPause;
}
