import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks, type Stage } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardRanks } from '#sandbox/contests/rewards';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { hour, week } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import { openingTime, servers } from '#sandbox/core/servers';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { settleGrades } from './standing';

export interface Duel {
  attacker: Int64;
  defender: Int64;
  winner: Int64;
  battleId: string;
  /** Time in milliseconds. */
  time: number;
}

/** Status of a season's phases. The client knows only `preparing`, in which it closes the race. */
const [firstHalf, secondHalf, preparing] = [20, 21, 1];
const maxLegends = 3;

/** Archive of the season's battle reports. */
export const archive = 'peakDuel';

const calendar = everyWeeks(2, [
  { status: firstHalf, day: 1, hour: 5 },
  { status: secondHalf, day: 8 },
  { status: preparing, day: 15 },
]);

const lastBest = sharedState('peak duel legends', () => ({ legends: [] as Int64[] }));

/** A season of two weeks. Grades are rewarded after each week. The peak race takes place in the second one. */
export const peakDuel = contest('peakDuel', {
  calendar,
  season: () => ({
    /** Players of the peak race by rank. */
    places: [] as Int64[],
    /** Time up to which the bots' peak duels are simulated, in milliseconds. */
    time: 0,
    /** Time up to which the bots' normal duels are simulated, in milliseconds. */
    duelTime: 0,
    /** The last duels of the best players by race, the latest first. */
    best: {} as Record<number, Duel[] | undefined>,
  }),
  begins({ world, stage, season }) {
    if (stage.status === firstHalf) clearReports(world, archive);
    else settleGrades(world, stage.season);
    if (stage.status === secondHalf) season.time = timesOf(stage).peakStart;
    if (stage.status !== preparing || !season.places.length) return;
    lastBest(world).legends = season.places.slice(0, maxLegends);
    rewardRanks(world, season.places, rows('peakDuelRankRewardRef').rows, place => ({
      title: '巅峰赛奖励',
      content: `双月既落，胜负已分。主公名列巅峰第${place}名，特奉上赛季奖励。`,
    }));
  },
});

/** Start and end of a season and its peak race, in milliseconds. */
function timesOf({ status, begins, ends }: Stage) {
  const middle = status === firstHalf ? ends : status === secondHalf ? begins : begins - week;
  const end = middle + week;
  return {
    start: end - 2 * week + 5 * hour,
    middle,
    end,
    peakStart: middle + 10 * hour,
    peakEnd: end - 2 * hour,
  };
}

/** The current season. Its number counts from the opening of the oldest server. */
export function seasonOf(world: World) {
  const { stage } = peakDuel.at(world);
  const times = timesOf(stage);
  const oldest = Math.min(...servers.map(({ id }) => openingTime(world, id)));
  return {
    ...times,
    number: stage.season - calendar(oldest).season + 1,
    isRunning: stage.status !== preparing,
    isFirstHalf: stage.status === firstHalf,
    isPeakOpen: times.peakStart <= world.now && world.now <= times.peakEnd,
  };
}

const theBest = (world: World): Int64[] =>
  eligiblePlayers(world, eCARD_FUNCTION_TYPE.PeakDuel)
    .filter(isBot)
    .map(({ id }) => id);

/** Players of the peak race by rank. It begins with bots only; players join at the end. */
export function peakRanking(world: World): Int64[] {
  const { season } = peakDuel.at(world);
  if (!season.places.length) season.places = theBest(world);
  return season.places;
}

/** The best players of the last season. */
export function legendsOf(world: World): readonly Int64[] {
  const state = lastBest(world);
  if (!state.legends.length) state.legends = theBest(world).slice(0, maxLegends);
  return state.legends;
}
