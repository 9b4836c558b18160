import { secondsPerHour } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { World } from '#sandbox/core/world';
import { quietTime, Race } from './race';

/** The boats start at nine in the evening, so that who comes after work can still bet. */
const startOfRace = 21 * secondsPerHour;
/** For how long the end of a race that was begun by hand can be seen, in seconds. */
const lookBack = 300;

/** A race that was begun by hand. */
const byHand = sharedState('dragonBoatRace', () => ({ start: 0 }));

/** The race of today; until tomorrow it is this one, also when it is over. */
export function raceOfDay(world: World): Race {
  const { start } = byHand(world);
  if (start) {
    const race = new Race(start);
    if (world.seconds < race.end + lookBack) return race;
  }
  return new Race(world.today / 1000 + startOfRace);
}

/** Lets the boats start in a minute. Until half a minute before that there is time for bets. */
export function beginRace(world: World): void {
  byHand(world).start = world.seconds + 2 * quietTime;
}
