import type { FunctionName } from '#app/enum/function-id';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { secondsPerDay, secondsPerHour } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import { refuse } from '#sandbox/core/refusal';
import type { World } from '#sandbox/core/world';
import type { Activity, ActivityType } from './activities';
import { inMonth } from './calendar';

/** Days begin in Beijing, so many seconds before they do in Greenwich. */
const ahead = 8 * secondsPerHour;

/** An activity from its beginning to its end, in seconds. The next time it is another run with an id of its own. */
export interface Run {
  readonly id: string;
  readonly type: ActivityType;
  readonly activity: Activity;
  readonly start: number;
  readonly end: number;
  /** Whether it was opened by hand: then everybody meets it. */
  readonly isByHand?: boolean;
}

/** From when to when something runs, in seconds. */
type Time = Readonly<Record<'start' | 'end', number>>;

/** What was opened by hand, whatever the calendar says: activities by their types, other offers by their buttons. */
const opened = sharedState(
  'openedActivities',
  () => ({}) as { [Name in ActivityType | FunctionName]?: Time },
);

/** All that runs now. */
export function runsNow(world: World): Run[] {
  return (Object.keys(world.rules.activities) as ActivityType[]).flatMap(
    type => runOfType(world, type) ?? [],
  );
}

/** The present run of a type; nothing while there is none. */
export function runOfType(world: World, type: ActivityType): Run | undefined {
  const activity = world.rules.activities[type];
  if (!activity) return undefined;
  const byHand = timeByHand(world, type);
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

/** An activity as it is in one of its runs. */
export function editionOf(activity: Activity, { start }: Pick<Run, 'start'>): Activity {
  const { editions = [], days, every = days, from = 0 } = activity;
  if (!editions.length) return activity;
  const turn = Math.floor(((start + ahead) / secondsPerDay - from) / every);
  return { ...activity, ...editions[turn % editions.length] };
}

/** The run that a request names. It is refused for one that is over. */
export function runOf(world: World, id: string): Run {
  return runsNow(world).find(run => run.id === id) ?? refuse('活动已结束');
}

/** Lets an activity or another offer run from today on, whatever the calendar says. `openActivity` tells the players, too. */
export function beginRun(world: World, name: ActivityType | FunctionName, days: number): void {
  const start = today(world);
  opened(world)[name] = { start, end: start + days * secondsPerDay };
}

/** The time of what was opened by hand and isn't over. */
export function timeByHand(
  world: World,
  name: ActivityType | FunctionName,
  moment = world.seconds,
): Time | undefined {
  const time = opened(world)[name];
  return time && time.start <= moment && moment < time.end ? time : undefined;
}

/** The turn of an offer that is no activity; nothing while it isn't its time. */
export function turnOf(world: World, button: FunctionName, moment = world.seconds): Time | undefined {
  return timeByHand(world, button, moment) ?? timeAt(moment, inMonth(button));
}

/** The day of a run, 1 for the first. */
export const dayOf = ({ start }: Run, world: World): number => (today(world) - start) / secondsPerDay + 1;

/** When a day of a run begins, in seconds. */
export const startOfDay = ({ start }: Run, number: number): number => start + (number - 1) * secondsPerDay;

/** Whether clients are sent a record of it. */
export const isListed = ({ type }: Run): boolean => type in CmdActivityTypeEnum;

export const typeNumber = ({ type }: Run): CmdActivityTypeEnum =>
  CmdActivityTypeEnum[type as keyof typeof CmdActivityTypeEnum];

const today = (world: World): number => world.today / 1000;

type Rhythm = Pick<Activity, 'days' | 'every' | 'from'>;

/**
 * From when to when something with a rhythm runs now, in seconds; nothing while it doesn't. Offers that are no activities
 * can keep to one, too.
 */
export const timeOf = ({ seconds }: World, rhythm: Rhythm): Time | undefined => timeAt(seconds, rhythm);

/** The same for any moment, in seconds. */
export function timeAt(moment: number, { days, every = days, from = 0 }: Rhythm): Time | undefined {
  const date = Math.floor((moment + ahead) / secondsPerDay) - from;
  const start = (Math.floor(date / every) * every + from) * secondsPerDay - ahead;
  const end = start + days * secondsPerDay;
  return moment < end ? { start, end } : undefined;
}
