import type { ServerGroupType } from '#app/enum/server-group';
import { week } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { World } from '#sandbox/core/world';
import type { Calendar, Stage } from './calendar';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    contests?: Contests;
  }
}

interface Moment<Season, At extends Stage> {
  world: World;
  stage: At;
  season: Season;
}

interface ContestRules<Season, At extends Stage> {
  calendar: Calendar<At>;
  /** Returns the moment from which a new world simulates the contest, so that it has a history. Default: now. */
  since?(now: number): number;
  /** Returns the initial data of a season. Must be JSON. */
  season(): Season;
  /** Called once for each stage that has begun, in order, including those without any player. */
  begins?(moment: Moment<Season, At>): void;
  /** Called once after a season, before its data is deleted. */
  ends?(world: World, season: Season): void;
}

/** A contest between servers. */
interface Contest<Season = unknown, At extends Stage = Stage> {
  /** Runs all stages that have begun since the last call, and returns the current one. */
  at(world: World): Moment<Season, At>;
}

/**
 * Contests of a feature by their server group. Clients are told when each contest takes place, and the contests
 * continue while any player is online:
 *
 * ```ts
 * export const contests: Contests = { ladder };
 * ```
 */
export type Contests = { readonly [Group in `${ServerGroupType}`]?: Contest };

/** Missed seasons before this time are skipped. */
const maxCatchUp = 5 * week;

/** Returns the start of the season, because contests must run every season from its first stage. */
function beginOfSeason(calendar: Calendar<Stage>, moment: number): number {
  const { begins, season } = calendar(moment);
  return calendar(begins - 1).season === season ? beginOfSeason(calendar, begins - 1) : begins;
}

/**
 * Creates a contest with seasons:
 *
 * ```ts
 * export const ladder = contest('ladder', {
 *   calendar: everyWeeks(1, [{ status: running, day: 6 }, { status: closed, day: 8 }]),
 *   season: () => ({ places: [] as Int64[] }),
 *   begins({ world, stage, season }) {
 *     if (stage.status === closed) rewardPlaces(world, season.places, tiers, write);
 *   },
 * });
 * …
 * const { stage, season } = ladder.at(player.world);
 * if (stage.status !== running) refuse('赛季未开启');
 * ```
 */
export function contest<Season extends object, At extends Stage>(
  name: string,
  { calendar, since = now => now, season: newSeason, begins, ends }: ContestRules<Season, At>,
): Contest<Season, At> {
  const course = sharedState(`contest ${name}`, () => ({
    /** Start of the current stage, in milliseconds; 0 before the first call. */
    stage: 0,
    number: 0,
    season: newSeason(),
  }));

  function enter(world: World, stage: At): void {
    const state = course(world);
    if (state.number !== stage.season) {
      if (state.stage) ends?.(world, state.season);
      Object.assign(state, { number: stage.season, season: newSeason() });
    }
    state.stage = stage.begins;
    begins?.({ world, stage, season: state.season });
  }

  return {
    at(world) {
      const { now } = world;
      const state = course(world);
      const isNew = !state.stage;
      if (isNew) enter(world, calendar(since(now)));
      let next = calendar(state.stage).ends;
      const earliest = now - maxCatchUp;
      while (next <= now) {
        // The last season must run through all its stages, since some of them give rewards.
        if (!isNew && next < earliest && calendar(next).season !== state.number) {
          next = Math.max(next, beginOfSeason(calendar, earliest));
        }
        const stage = calendar(next);
        enter(world, stage);
        next = stage.ends;
      }
      return { world, stage: calendar(now), season: state.season };
    },
  };
}
