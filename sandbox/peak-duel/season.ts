import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks, type Stage } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardPlaces } from '#sandbox/contests/rewards';
import { rivals } from '#sandbox/contests/rivals';
import { hour, week } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import { openingTime, servers } from '#sandbox/core/servers';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { settleGrades } from './standing';

/** A duel that was fought. */
export interface Duel {
  attacker: Int64;
  defender: Int64;
  winner: Int64;
  battleId: string;
  /** In milliseconds. */
  time: number;
}

/** What a season is doing. The client knows only the last one, in which nobody is let in. */
const [firstHalf, secondHalf, preparing] = [20, 21, 1];
const maxLegends = 3;

/** Keeps the reports of a season. */
export const archive = 'peakDuel';

const calendar = everyWeeks(2, [
  { status: firstHalf, day: 1, hour: 5 },
  { status: secondHalf, day: 8 },
  { status: preparing, day: 15 },
]);

const lastBest = sharedState('peak duel legends', () => ({ legends: [] as Int64[] }));

/** Two weeks, after each of which grades are rewarded. In the second the best also fight for the places at the peak. */
export const peakDuel = contest('peakDuel', {
  calendar,
  season: () => ({
    /** Who stands at the peak, the first one first. */
    places: [] as Int64[],
    /** Up to when people have fought there, in milliseconds. */
    time: 0,
    /** The same for the duels of the best in the normal race. */
    duelTime: 0,
    /** The last duels of the best, by their races, the latest first. */
    best: {} as Record<number, Duel[] | undefined>,
  }),
  begins({ world, stage, season }) {
    if (stage.status === firstHalf) clearReports(world, archive);
    else settleGrades(world, stage.season);
    if (stage.status === secondHalf) season.time = timesOf(stage).peakStart;
    if (stage.status !== preparing || !season.places.length) return;
    lastBest(world).legends = season.places.slice(0, maxLegends);
    rewardPlaces(world, season.places, rows('peakDuelRankRewardRef').rows, place => ({
      title: '巅峰赛奖励',
      content: `双月既落，胜负已分。主公名列巅峰第${place}名，特奉上赛季奖励。`,
    }));
  },
});

/** When a season and its peak race begin and end, in milliseconds. */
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

/** The season as players know it: they count them from the opening of the oldest server on. */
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
  rivals(world, eCARD_FUNCTION_TYPE.PeakDuel)
    .filter(isBot)
    .map(({ id }) => id);

/** Who stands at the peak. Players come up from its foot. */
export function peakPlaces(world: World): Int64[] {
  const { season } = peakDuel.at(world);
  if (!season.places.length) season.places = theBest(world);
  return season.places;
}

/** The best of the last season. */
export function legendsOf(world: World): readonly Int64[] {
  const state = lastBest(world);
  if (!state.legends.length) state.legends = theBest(world).slice(0, maxLegends);
  return state.legends;
}
