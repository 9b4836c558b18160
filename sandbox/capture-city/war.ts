import { GroupStatus } from '#app/enum/server-group';
import { TimeUtil } from '#app/utils/time-util';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks, type Stage } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import type { World } from '#sandbox/core/world';
import { heal } from './armies';
import { simulateUntil } from './course';
import { rewardFighters } from './rewards';
import { newSeason, type War } from './season';
import { archive } from './sieges';

/** Always open for players, who can view the map between two wars. */
const weeks = everyWeeks(1, [
  { status: GroupStatus.open, day: 1 },
  { status: GroupStatus.open, day: 7, hour: 22 },
]);

interface WarStage extends Stage {
  /** The week's war is over, and the next one hasn't begun. */
  isPreparing: boolean;
}

const mondayOf = (moment: number): number => TimeUtil.getWeekDay(moment, 1);

/** A war between the camps of four servers for the cities of the map, every week from Monday to Sunday evening. */
export const cityWar = contest('city', {
  calendar(moment): WarStage {
    const stage = weeks(moment);
    return { ...stage, isPreparing: stage.begins !== mondayOf(stage.begins) };
  },
  since: mondayOf,
  season: newSeason,
  begins({ world, stage, season }) {
    if (stage.isPreparing) {
      simulateUntil(world, season, stage.begins);
      for (const city of Object.values(season.cities)) delete city.siege;
      // Reset pride and wounds, so that nobody pays to heal for the next war.
      for (const team of season.teams) {
        team.pride = 0;
        heal(team);
      }
      rewardFighters(world, season);
    } else {
      clearReports(world, archive);
      season.time = stage.begins;
    }
  },
});

/** Simulates the war up to now and returns it. */
export function warAt(world: World): War & { isPreparing: boolean; ends: number } {
  const { stage, season } = cityWar.at(world);
  if (!stage.isPreparing) simulateUntil(world, season, world.now);
  return { world, season, now: world.seconds, isPreparing: stage.isPreparing, ends: stage.ends / 1000 };
}
