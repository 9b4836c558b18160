/*
 * Checks races as viewers see them, through positions, log and ranking. The 60 races start a day
 * apart from a fixed second, and since a course depends only on its start, each run tests the same
 * ones.
 */
import { expect, it } from 'vitest';
import { CmdActivityDragonBoatEventType, CmdActivityDragonBoatStage } from '#app/generated/enums';
import { secondsPerDay } from '#sandbox/core/durations';
import { Race } from './race';

const { BOAT_REACH_EVENT } = CmdActivityDragonBoatEventType;
const races = Array.from({ length: 60 }, (_, day) => new Race(1_800_000_000 + day * secondsPerDay));

it('boats move as fast as their speed says', () => {
  for (const race of races) {
    expect(race.end - race.start).toSatisfy((seconds: number) => seconds > 120 && seconds < 360);
    for (let moment = race.start; moment < race.end; moment++) {
      const later = race.at(moment + 1);
      const strayed = race.at(moment).filter(({ distance, speed, eventParam }, at) => {
        // A boat that arrives within this second stops at 1800 even if its speed would carry it
        // further. Others must advance by the incident's speed, which may be negative, or else by
        // their own.
        const isThere = later[at].state === CmdActivityDragonBoatStage.BOAT_RACE_END;
        const expected = isThere ? 1800 : distance! + (eventParam?.eventExecutingSpeed ?? speed!);
        return Math.abs(later[at].distance! - expected) > 1e-6;
      });
      expect(strayed).toEqual([]);
    }
  }
});

it('the log contains the winner, and every boat can win', () => {
  const winners = races.map(race => {
    const arrivals = race.log(0, race.end).filter(({ eventType }) => eventType === BOAT_REACH_EVENT);
    const places = race.at(race.end);
    expect(places.every(({ state }) => state === CmdActivityDragonBoatStage.BOAT_RACE_END)).toBe(true);
    expect(places.find(({ ranking }) => ranking === 1)?.boatRefId).toBe(race.ranking[0]);
    expect(arrivals[0].triggerTime).toBeLessThanOrEqual(arrivals[1].triggerTime!);
    return race.ranking[0];
  });
  // At least 9 wins each in 60 races, where equal chances would give about 20.
  for (const boat of [1, 2, 3]) expect(winners.filter(winner => winner === boat).length).toBeGreaterThan(8);
});
