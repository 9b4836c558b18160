import type { TaskRow } from '#app/ref/rows/task';
import type { Player } from './player';

type FinishCondition = NonNullable<TaskRow['finishCondition']>;

/**
 * How far a player is with what tasks ask for, by the `type` of their `finishCondition`. Each feature's file exports
 * what it can tell:
 *
 * ```ts
 * export const taskProgress: TaskProgress = {
 *   heroesOfStar: ({ records }, { condition }) => …,
 * };
 * ```
 */
export type TaskProgress = Readonly<
  Record<string, ((player: Player, condition: FinishCondition) => number) | undefined>
>;
