/*
 * Lets a player pick a fixed number of treasures, some of them locked behind tasks. The tasks live
 * in a table of their own, and the treasures read its records to find out which rows are open. The
 * choice is stored in the event state, where a filled list both blocks a second choice and ends
 * the claim to unclaimed rewards.
 */
import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { refuse } from '#sandbox/core/refusal';
import { EventContext, EventTable } from '#sandbox/events/event-table';
import { type EventTask, EventTasks } from '#sandbox/events/event-tasks';

/** A treasure, and the task that unlocks it, if any. */
interface Treasure {
  refId: number;
  taskRefId?: number;
  desc?: string;
  reward: readonly Goods[];
}

const maxChosen = 3;

/** Tasks without rewards, which are finished as soon as they are complete. */
export class UnlockTasks extends EventTasks {
  constructor(rows: readonly Omit<EventTask, 'reward'>[]) {
    super(
      rows,
      rows.map(row => ({ id: row.taskRefId, condition: row.finishCondition, reward: [] })),
    );
  }

  override unclaimedCount(): number {
    return 0;
  }

  /**
   * Treasures.open accepts only finished tasks, so a task left in the achieved state would not
   * unlock its treasure.
   */
  override records(context: EventContext) {
    const { TaskState_Achieved, TaskState_Finished } = TaskState;
    return super
      .records(context)
      .map(task => (task.status === TaskState_Achieved ? { ...task, status: TaskState_Finished } : task));
  }
}

/** Treasures of which the player can choose three, once. */
export class Treasures extends EventTable<Treasure> {
  constructor(
    rows: readonly Treasure[],
    private readonly wishes: UnlockTasks,
    /** Name of the tasks' table. */
    private readonly wishTable: string,
  ) {
    super(rows);
  }

  /**
   * Returns the stored array itself, empty until the choice. The choose method pushes into it, so
   * a copy would lose the choice.
   */
  chosen(context: EventContext): number[] {
    return context.state('chosen', () => ({ refIds: [] as number[] })).refIds;
  }

  choose(context: EventContext, refIds: readonly number[]): readonly Goods[] {
    const chosen = this.chosen(context);
    if (chosen.length) refuse('珍宝已选定');
    const open = this.open(context).filter(({ refId }) => refIds.includes(refId));
    // The set catches duplicates: [4, 4, 5] has three entries but only two distinct ids. With
    // distinct ids, fewer than three open rows means that one is locked or unknown.
    if (refIds.length !== maxChosen || new Set(refIds).size !== maxChosen) refuse('请选择3件珍宝!');
    if (open.length !== maxChosen) refuse('未完成任务!');
    chosen.push(...refIds);
    return open.flatMap(({ reward }) => reward);
  }

  override unclaimedCount(context: EventContext): number {
    return Number(this.canChoose(context));
  }

  /** Players who haven't chosen get the first available treasures. */
  override unclaimedRewards(context: EventContext): readonly Goods[] {
    if (!this.canChoose(context)) return [];
    return this.open(context)
      .slice(0, maxChosen)
      .flatMap(({ reward }) => reward);
  }

  private canChoose(context: EventContext): boolean {
    return !this.chosen(context).length && this.open(context).length >= maxChosen;
  }

  private open({ player, run }: EventContext): Treasure[] {
    // The records are read in a context with the name of the tasks' table, not that of the
    // treasures.
    const tasks = this.wishes.records(new EventContext(player, run, this.wishTable));
    const done = tasks.filter(({ status }) => status === TaskState.TaskState_Finished);
    return this.rows.filter(({ taskRefId }) => !taskRefId || done.some(task => task.taskRefId === taskRefId));
  }
}
