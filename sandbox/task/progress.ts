import type { CmdTaskListRspMsg } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { TimeUtil } from '#app/utils/time-util';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    taskProgress?: TaskProgress;
    taskLists?: TaskLists;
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
 *   heroesDrawn: (player, _condition, since) => deedsSince(player, 'heroes drawn', since),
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

/** What is special about a list of tasks. */
export interface TaskList {
  /** From when to when its tasks are the same ones, in milliseconds. Without it they never begin anew. */
  cycle?(player: Player): { start: number; end: number };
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
  waiting?(player: Player): number;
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

export const everyDay: TaskList['cycle'] = ({ world: { now } }) => ({
  start: TimeUtil.getNowDayZero(now),
  end: TimeUtil.getNextDay12(now),
});
