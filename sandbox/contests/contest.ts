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
  /** From which moment on a new world has a past: what was played since is made up for. Without it nothing was. */
  since?(now: number): number;
  /** What is remembered of a season; it has to be JSON. With the next one it begins anew. */
  season(): Season;
  /** Called once for each stage that has begun, in their order, also for those when nobody was there. */
  begins?(moment: Moment<Season, At>): void;
  /** Called once when a season is over, before it is forgotten. */
  ends?(world: World, season: Season): void;
}

/** A contest between servers. */
interface Contest<Season = unknown, At extends Stage = Stage> {
  /** What it is doing now, and its season. Whatever has come due is done first. */
  at(world: World): Moment<Season, At>;
}

/**
 * The contests of a feature by their groups of servers. The server tells clients when each is played, and lets them go on
 * while anybody plays:
 *
 * ```ts
 * export const contests: Contests = { ladder };
 * ```
 */
export type Contests = { readonly [Group in `${ServerGroupType}`]?: Contest };

/** Seasons in which nobody was there are skipped when they are longer ago. */
const maxCatchUp = 5 * week;

/** Contests rely on having seen each season from its first stage on. */
function beginOfSeason(calendar: Calendar<Stage>, moment: number): number {
  const { begins, season } = calendar(moment);
  return calendar(begins - 1).season === season ? beginOfSeason(calendar, begins - 1) : begins;
}

/**
 * A contest with seasons by the calendar:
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
    /** When the present stage began; 0 before anybody has asked. */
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
        // The last season that was played goes through all its stages: some of them pay rewards.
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
