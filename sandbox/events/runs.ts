import type { FunctionName } from '#app/enum/function-id';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { secondsPerDay, secondsPerHour } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import { refuse } from '#sandbox/core/refusal';
import type { World } from '#sandbox/core/world';
import type { Activity, ActivityType } from './activities';
import { scheduleOf } from './calendar';

/** Seconds by which Beijing, whose days count, is ahead of UTC. */
const beijingOffset = 8 * secondsPerHour;

/** One run of an activity. Times are in seconds. */
export interface Run {
  readonly id: string;
  readonly type: ActivityType;
  readonly activity: Activity;
  readonly start: number;
  readonly end: number;
  /** Whether it was opened manually. Such runs are visible to all players. */
  readonly isByHand?: boolean;
}

/** In seconds. */
type Time = Readonly<Record<'start' | 'end', number>>;

/** Runs that were opened manually: activities by type, other offers by the function of their button. */
const opened = sharedState(
  'openedActivities',
  () => ({}) as { [Name in ActivityType | FunctionName]?: Time },
);

/** Returns all current runs. */
export function runsNow(world: World): Run[] {
  return (Object.keys(world.rules.activities) as ActivityType[]).flatMap(
    type => runOfType(world, type) ?? [],
  );
}

/** Returns an activity's current run, or `undefined` between two runs. */
export function runOfType(world: World, type: ActivityType): Run | undefined {
  const activity = world.rules.activities[type];
  if (!activity) return undefined;
  const byHand = manualRunTime(world, type);
  const time = byHand ?? timeOf(world, activity);
  if (!time) return undefined;
  return {
    id: `${type}-${time.start}`,
    type,
    activity: editionOf(activity, time),
    isByHand: !!byHand,
    ...time,
  };
}

/** Returns the activity with the differences of this run. */
export function editionOf(activity: Activity, { start }: Pick<Run, 'start'>): Activity {
  const { editions = [], days, every = days, from = 0 } = activity;
  if (!editions.length) return activity;
  const turn = Math.floor(((start + beijingOffset) / secondsPerDay - from) / every);
  return { ...activity, ...editions[turn % editions.length] };
}

/** Returns a current run by its id. Refuses the request if the run is over. */
export function runOf(world: World, id: string): Run {
  return runsNow(world).find(run => run.id === id) ?? refuse('活动已结束');
}

/** Starts a run today, regardless of the calendar. Doesn't notify players: see `openActivity`. */
export function beginRun(world: World, name: ActivityType | FunctionName, days: number): void {
  const start = today(world);
  opened(world)[name] = { start, end: start + days * secondsPerDay };
}

/** Returns the time of a run that was opened manually, or `undefined` if there is none or it is over. */
export function manualRunTime(
  world: World,
  name: ActivityType | FunctionName,
  moment = world.seconds,
): Time | undefined {
  const time = opened(world)[name];
  return time && time.start <= moment && moment < time.end ? time : undefined;
}

/** Returns the current time slot of an offer that isn't an activity, or `undefined` between two slots. */
export function offerTimeOf(world: World, button: FunctionName, moment = world.seconds): Time | undefined {
  return manualRunTime(world, button, moment) ?? timeAt(moment, scheduleOf(button));
}

/** Returns the day of a run, 1 for the first. */
export const dayOf = ({ start }: Run, world: World): number => (today(world) - start) / secondsPerDay + 1;

/** Returns when a day of a run begins, in seconds. */
export const startOfDay = ({ start }: Run, number: number): number => start + (number - 1) * secondsPerDay;

/** Returns whether the client has a record of the run. See `UnlistedType`. */
export const isListed = ({ type }: Run): boolean => type in CmdActivityTypeEnum;

export const typeNumber = ({ type }: Run): CmdActivityTypeEnum =>
  CmdActivityTypeEnum[type as keyof typeof CmdActivityTypeEnum];

const today = (world: World): number => world.today / 1000;

type Schedule = Pick<Activity, 'days' | 'every' | 'from'>;

/**
 * Returns the start and end of the current interval, in seconds, or `undefined` between two runs. Also works for offers
 * that aren't activities.
 */
export const timeOf = ({ seconds }: World, schedule: Schedule): Time | undefined => timeAt(seconds, schedule);

/** Returns the interval at a moment. All times are in seconds. */
export function timeAt(moment: number, { days, every = days, from = 0 }: Schedule): Time | undefined {
  const date = Math.floor((moment + beijingOffset) / secondsPerDay) - from;
  const start = (Math.floor(date / every) * every + from) * secondsPerDay - beijingOffset;
  const end = start + days * secondsPerDay;
  return moment < end ? { start, end } : undefined;
}
