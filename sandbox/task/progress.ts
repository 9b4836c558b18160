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
 * Progress of tasks, by the `type` of their `finishCondition`. Each handler file exports its own types:
 *
 * ```ts
 * export const taskProgress: TaskProgress = {
 *   heroesOfStar: ({ records }, { condition }) => …,
 *   heroesDrawn: (player, _condition, since) => actionsSince(player, 'heroes drawn', since),
 * };
 * ```
 *
 * The result must not depend on `target`: tasks that differ only in it share one call. `since` is the start of the
 * list's cycle in milliseconds, or 0. If a type is the name of a request, the task counts these requests and needs no
 * function. Tasks without a function, or whose function returns `undefined`, are hidden.
 */
export type TaskProgress = Readonly<
  Record<
    string,
    ((player: Player, condition: FinishCondition, since: number) => number | undefined) | undefined
  >
>;

/** The current period of repeating tasks, in milliseconds. */
type Cycle = (player: Player) => { start: number; end: number };

/** Names for the mail with unclaimed rewards. Rewards with the same names share a mail. */
export interface ExpiryMail {
  event: string;
  /** The part that has ended, if the event itself goes on. */
  what?: string;
}

/** Options of a task list. */
export type TaskList = TaskListOptions &
  (
    | { cycle?: undefined; expiryMail?: undefined }
    | {
        /** The tasks restart with each cycle. Default: never. */
        cycle: Cycle;
        /**
         * The mail for unclaimed rewards when the tasks restart. `false` if the feature handles them itself, see
         * `takeExpiredRewards`, or if they simply expire.
         */
        expiryMail: ExpiryMail | false;
      }
  );

interface TaskListOptions {
  /** Returns whether the list is available. Default: always. */
  isOpen?(player: Player): boolean;
  /** Shows only the next one of several tasks that differ in their targets. */
  isStepwise?: true;
  /**
   * Offer that the player needs for the rewards: a `key` of `rechargeRef`. If tasks have a `highReward`, only that one
   * requires it.
   */
  pass?: string;
  /** Number of other claimable rewards, which the list's badge counts, too. */
  claimableCount?(player: Player): number;
  /** Additional fields of the answer to the client. */
  info?(player: Player): Partial<Body<CmdTaskListRspMsg>>;
}

/**
 * Options of task lists by `TaskShowType`. Handler files export those that need any:
 *
 * ```ts
 * export const taskLists: TaskLists = { [TaskShowType.Daily]: { cycle: everyDay } };
 * ```
 */
export type TaskLists = Readonly<Record<number, TaskList | undefined>>;

/**
 * Rewards besides those of tasks that expire at the end of a cycle. Their names only have to be unique. Unclaimed ones
 * are sent by mail:
 *
 * ```ts
 * export const claimables: Claimables = { soloRide: { ...dailyRewards, rewards: player => … } };
 * ```
 */
export type Claimables = Readonly<Record<string, Claimable>>;

interface Claimable extends ExpiryMail {
  cycle: Cycle;
  /** All goods that the player could claim now. */
  rewards(player: Player): readonly Goods[];
}

export const everyDay: Cycle = ({ world: { now } }) => ({
  start: TimeUtil.getNowDayZero(now),
  end: TimeUtil.getNextDay12(now),
});

/** Shared by all daily features, so that players get a single mail each morning. */
export const dailyExpiryMail: ExpiryMail = { event: '每日奖励', what: '昨日一轮' };
export const dailyRewards = { ...dailyExpiryMail, cycle: everyDay };
