import type { CmdTaskListRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { TimeUtil } from '#app/utils/time-util';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    taskProgress?: TaskProgress;
    taskLists?: TaskLists;
    claimables?: Claimables;
  }
}

export type FinishCondition = NonNullable<TaskRow['finishCondition']>;

/**
 * How far a player is with what tasks ask for, by the `type` of their `finishCondition`. Each feature's file exports
 * what it can tell:
 *
 * ```ts
 * export const taskProgress: TaskProgress = {
 *   heroesOfStar: ({ records }, { condition }) => …,
 *   heroesDrawn: (player, _condition, since) => actionsSince(player, 'heroes drawn', since),
 * };
 * ```
 *
 * Nothing may depend on the `target`: tasks that differ only in that are counted once. `since` is when the list began
 * anew, in milliseconds, or 0. A task whose type is the name of a request counts how often that was carried out, without
 * any function. Tasks that nobody can count yet, or for which the function gives nothing, are not given out.
 */
export type TaskProgress = Readonly<
  Record<
    string,
    ((player: Player, condition: FinishCondition, since: number) => number | undefined) | undefined
  >
>;

/** A period in which tasks are the same ones, in milliseconds. */
type Cycle = (player: Player) => { start: number; end: number };

/** What a letter with unclaimed rewards calls them. Those that lapse together under one name share a letter. */
export interface LapseLetter {
  event: string;
  /** The part that is over, where the event itself goes on. */
  what?: string;
}

/** What is special about a list of tasks. */
export type TaskList = TaskListOptions &
  (
    | { cycle?: undefined; lapse?: undefined }
    | {
        /** The tasks restart with each cycle. Without it they never do. */
        cycle: Cycle;
        /**
         * The letter that brings unclaimed rewards when the tasks restart. `false` if the feature settles them itself, see
         * `lapsedRewards`, or if they are gifts that players have to fetch.
         */
        lapse: LapseLetter | false;
      }
  );

interface TaskListOptions {
  /** Without it they are always there. */
  isOpen?(player: Player): boolean;
  /** Of tasks that ask for more and more of the same, only the next one is given out. */
  isStepwise?: true;
  /**
   * The offer without which nobody gets their rewards: a `key` of `rechargeRef`. It is sold by itself. Where tasks have a
   * `highReward`, it unlocks only that.
   */
  pass?: string;
  /** How much can be taken besides the rewards of its tasks: its badge counts that, too. */
  claimableCount?(player: Player): number;
  /** What clients are told of the list besides its tasks. */
  info?(player: Player): Partial<Body<CmdTaskListRspMsg>>;
}

/**
 * By their `TaskShowType`. A feature's file exports those of its lists that are special:
 *
 * ```ts
 * export const taskLists: TaskLists = { [TaskShowType.Daily]: { cycle: everyDay } };
 * ```
 */
export type TaskLists = Readonly<Record<number, TaskList | undefined>>;

/**
 * Rewards besides those of task lists that players earn and claim within a cycle, by any name. What is left of them comes
 * by letter:
 *
 * ```ts
 * export const claimables: Claimables = { soloRide: { ...dailyRewards, rewards: player => … } };
 * ```
 */
export type Claimables = Readonly<Record<string, Claimable>>;

interface Claimable extends LapseLetter {
  cycle: Cycle;
  /** Everything that the player could claim now. */
  rewards(player: Player): readonly Goods[];
}

export const everyDay: Cycle = ({ world: { now } }) => ({
  start: TimeUtil.getNowDayZero(now),
  end: TimeUtil.getNextDay12(now),
});

/** For features that are played every day: the player finds one letter in the morning, not one for each. */
export const dailyLetter: LapseLetter = { event: '每日奖励', what: '昨日一轮' };
export const dailyRewards = { ...dailyLetter, cycle: everyDay };
