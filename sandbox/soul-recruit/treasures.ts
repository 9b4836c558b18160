import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { refuse } from '#sandbox/core/refusal';
import { Aims, type EventTask } from '#sandbox/events/aims';
import { EventTable, Visit } from '#sandbox/events/event-table';

/** A treasure, and the task that lets the player choose it, if it takes one. */
interface Treasure {
  refId: number;
  taskRefId?: number;
  desc?: string;
  reward: readonly Goods[];
}

const mostChosen = 3;

/** Tasks that bring nothing by themselves: they are over as soon as they are done. */
export class Wishes extends Aims {
  constructor(rows: readonly Omit<EventTask, 'reward'>[]) {
    super(
      rows,
      rows.map(row => ({ id: row.taskRefId, condition: row.finishCondition, reward: [] })),
    );
  }

  override waiting(): number {
    return 0;
  }

  override records(at: Visit) {
    const { TaskState_Achieved, TaskState_Finished } = TaskState;
    return super
      .records(at)
      .map(task => (task.status === TaskState_Achieved ? { ...task, status: TaskState_Finished } : task));
  }
}

/** Treasures of which each player may take three along, once. */
export class Treasures extends EventTable<Treasure> {
  constructor(
    rows: readonly Treasure[],
    private readonly wishes: Wishes,
    /** The name of their table. */
    private readonly wishTable: string,
  ) {
    super(rows);
  }

  chosen(at: Visit): number[] {
    return at.state('chosen', () => ({ refIds: [] as number[] })).refIds;
  }

  choose(at: Visit, refIds: readonly number[]): readonly Goods[] {
    const chosen = this.chosen(at);
    if (chosen.length) refuse('珍宝已选定');
    const open = this.open(at).filter(({ refId }) => refIds.includes(refId));
    if (refIds.length !== mostChosen || new Set(refIds).size !== mostChosen) refuse('请选择3件珍宝!');
    if (open.length !== mostChosen) refuse('未完成任务!');
    chosen.push(...refIds);
    return open.flatMap(({ reward }) => reward);
  }

  override waiting(at: Visit): number {
    return Number(this.canChoose(at));
  }

  /** Who could have chosen gets the first ones. */
  override leftOver(at: Visit): readonly Goods[] {
    if (!this.canChoose(at)) return [];
    return this.open(at)
      .slice(0, mostChosen)
      .flatMap(({ reward }) => reward);
  }

  private canChoose(at: Visit): boolean {
    return !this.chosen(at).length && this.open(at).length >= mostChosen;
  }

  private open({ player, run }: Visit): Treasure[] {
    const tasks = this.wishes.records(new Visit(player, run, this.wishTable));
    const done = tasks.filter(({ status }) => status === TaskState.TaskState_Finished);
    return this.rows.filter(({ taskRefId }) => !taskRefId || done.some(task => task.taskRefId === taskRefId));
  }
}
