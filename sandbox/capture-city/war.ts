import { GroupStatus } from '#app/enum/server-group';
import { TimeUtil } from '#app/utils/time-util';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks, type Stage } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import type { World } from '#sandbox/core/world';
import { heal } from './armies';
import { playOn } from './course';
import { rewardFighters } from './rewards';
import { newSeason, type War } from './season';
import { archive } from './sieges';

/** Players are let in between two wars, too: they can look at the land. */
const weeks = everyWeeks(1, [
  { status: GroupStatus.open, day: 1 },
  { status: GroupStatus.open, day: 7, hour: 22 },
]);

interface WarStage extends Stage {
  /** The war of the week is over, and the next one is prepared. */
  isPreparing: boolean;
}

const mondayOf = (moment: number): number => TimeUtil.getWeekDay(moment, 1);

/** Camps of four servers fight for the cities of the land, every week from Monday to Sunday evening. */
export const cityWar = contest('city', {
  calendar(moment): WarStage {
    const stage = weeks(moment);
    return { ...stage, isPreparing: stage.begins !== mondayOf(stage.begins) };
  },
  since: mondayOf,
  season: newSeason,
  begins({ world, stage, season }) {
    if (stage.isPreparing) {
      playOn(world, season, stage.begins);
      for (const city of Object.values(season.cities)) delete city.siege;
      // Nobody shall pay for what the next war begins with.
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

/** The war as it stands now. Everybody has done by then what he does. */
export function warAt(world: World): War & { isPreparing: boolean; ends: number } {
  const { stage, season } = cityWar.at(world);
  if (!stage.isPreparing) playOn(world, season, world.now);
  return { world, season, now: world.seconds, isPreparing: stage.isPreparing, ends: stage.ends / 1000 };
}
