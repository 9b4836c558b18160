import { TaskState } from '#app/generated/enums';
import type { CmdActivityRechargeAccumInfo, CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { refuse } from '#sandbox/core/refusal';
import { sendLeftOvers } from '#sandbox/mail/left-overs';
import type { FinishCondition } from '#sandbox/task/progress';
import { progressOf } from '#sandbox/task/tasks';
import { type EventContext, EventTable } from './event-table';
import { dayOf, startOfDay } from './runs';

/** A task of an activity. Its screens may read more. */
export interface EventTask {
  taskRefId: number;
  name: string;
  finishCondition: FinishCondition;
  reward: readonly Goods[];
  /** What the paid track adds. */
  highReward?: readonly Goods[];
  /** It is a task of this day only, 1 for the first. */
  day?: number;
}

/** A reward for who has paid so much since the activity began. */
interface EventTier {
  refId: number;
  /** 10 for each yuan. */
  number: number;
  reward: readonly Goods[];
}

interface TaskRules {
  /** They begin anew every day. */
  isDaily?: boolean;
  /** Players have their rewards as soon as they have reached them, for screens that only show how far they are. */
  givesAtOnce?: boolean;
  /** Whether a player may take what the paid track adds. */
  hasHighTrack?(context: EventContext): boolean;
}

interface Aim extends Pick<EventTask, 'reward' | 'highReward' | 'day'> {
  id: number;
  condition: FinishCondition;
}

/** Tasks of an activity, for its table: `tasks([{ taskRefId: 1, name: '登录1天', … }])`. */
export function tasks<Row extends EventTask>(rows: readonly Row[], rules?: TaskRules): Aims {
  const aims = rows.map(row => ({ ...row, id: row.taskRefId, condition: row.finishCondition }));
  return new Aims(rows, aims, rules);
}

/** Rewards for what is paid while an activity runs. */
export function tiers<Row extends EventTier>(rows: readonly Row[]): Aims {
  const condition = (target: number) => ({ type: 'recharge', target });
  return new Aims(
    rows,
    rows.map(row => ({ id: row.refId, condition: condition(row.number), reward: row.reward })),
  );
}

/** When a player has reached or taken something, in seconds, by its id. */
type Moments = Record<number, number>;

const none = (): Moments => ({});

/** What players reach in an activity, and take the reward of. */
export class Aims extends EventTable {
  constructor(
    rows: readonly object[],
    private readonly aims: readonly Aim[],
    readonly rules: TaskRules = {},
  ) {
    super(rows);
  }

  /** What is reached stays so. */
  override follow(context: EventContext): void {
    const reached = context.state('reached', none);
    for (const aim of this.aims) {
      if (this.stateOf(context, aim) !== TaskState.TaskState_Achieved) continue;
      if (this.isOf(context, aim, reached)) continue;
      // The same task of an earlier day is still owed.
      if (this.isOwed(context, aim)) this.lapsed(context).push(...aim.reward);
      reached[aim.id] = context.player.world.seconds;
      if (this.rules.givesAtOnce) context.player.gain(this.take(context, aim.id));
    }
    this.sendOfEarlierDays(context);
  }

  /** Tasks of one day are no longer listed on the next, and what they bring is of use while the activity lasts. */
  private sendOfEarlierDays(context: EventContext): void {
    const owed = this.aims.filter(aim => !this.isOpen(context, aim) && this.isOwed(context, aim));
    const goods = owed.flatMap(({ id }) => this.take(context, id));
    sendLeftOvers(context.player, context.run.activity.name, goods, '往日任务');
  }

  override waiting(context: EventContext): number {
    const states = this.aims.filter(aim => this.isOpen(context, aim)).map(aim => this.stateOf(context, aim));
    const free = states.filter(state => state === TaskState.TaskState_Achieved).length;
    return free + this.highDue(context).length;
  }

  override leftOver(context: EventContext): readonly Goods[] {
    const owed = this.aims.filter(aim => this.isOwed(context, aim));
    const high = this.highDue(context).flatMap(({ highReward = [] }) => highReward);
    return [...this.lapsed(context), ...owed.flatMap(({ reward }) => reward), ...high];
  }

  /** What the paid track adds and nobody has taken yet. */
  private highDue(context: EventContext): Aim[] {
    if (!this.rules.hasHighTrack?.(context)) return [];
    const taken = context.state('highTaken', none);
    const reached = context.state('reached', none);
    return this.aims.filter(
      aim => aim.highReward?.length && this.isOf(context, aim, reached) && !this.isOf(context, aim, taken),
    );
  }

  private isOwed(context: EventContext, { id }: Aim): boolean {
    const [reached, taken] = ['reached', 'taken'].map(name => context.state(name, none)[id] ?? 0);
    return reached > taken;
  }

  /** What daily tasks brought on earlier days and nobody took. */
  private lapsed(context: EventContext): Goods[] {
    return context.state('lapsed', (): Goods[] => []);
  }

  records(context: EventContext): Body<CmdTaskVO>[] {
    const high = context.state('highTaken', none);
    return this.aims.flatMap(aim => {
      const status = this.stateOf(context, aim);
      if (status === undefined) return [];
      const { id, condition } = aim;
      const progress = status > TaskState.TaskState_Accepted ? condition.target : this.progress(context, aim);
      return { taskRefId: id, status, progress, highReward: this.isOf(context, aim, high) };
    });
  }

  /** How much is reached, and what is taken of it. */
  ladder(context: EventContext): Body<CmdActivityRechargeAccumInfo> {
    const taken = context.state('taken', none);
    const items = this.aims.filter(({ id }) => taken[id]).map(({ id }) => ({ refId: id }));
    return { items, number: this.progress(context, this.aims[0]) ?? 0 };
  }

  /** Gives the reward of what is reached, once. */
  take(context: EventContext, id: number, isHigh = false): readonly Goods[] {
    const aim = this.aims.find(aim => aim.id === id) ?? refuse('任务不存在');
    if ((this.stateOf(context, aim) ?? 0) < TaskState.TaskState_Achieved) refuse('任务未达成');
    if (isHigh && !this.rules.hasHighTrack?.(context)) refuse('请先解锁');
    const taken = context.state(isHigh ? 'highTaken' : 'taken', none);
    if (this.isOf(context, aim, taken)) refuse('奖励已领取');
    taken[id] = context.player.world.seconds;
    return (isHigh ? aim.highReward : aim.reward) ?? [];
  }

  /** Nothing as long as no feature counts what it asks for. */
  private stateOf(context: EventContext, aim: Aim): TaskState | undefined {
    if (this.isOf(context, aim, context.state('taken', none))) return TaskState.TaskState_Finished;
    if (this.isOf(context, aim, context.state('reached', none))) return TaskState.TaskState_Achieved;
    const progress = this.progress(context, aim);
    if (progress === undefined) return undefined;
    const isReached = this.isOpen(context, aim) && progress >= aim.condition.target;
    return isReached ? TaskState.TaskState_Achieved : TaskState.TaskState_Accepted;
  }

  private progress(context: EventContext, aim: Aim): number | undefined {
    return progressOf(context.player, aim.condition, this.since(context, aim) * 1000);
  }

  private isOpen({ player, run }: EventContext, { day }: Aim): boolean {
    return !day || day === dayOf(run, player.world);
  }

  /** Whether a moment belongs to the task as it stands now. */
  private isOf(context: EventContext, aim: Aim, moments: Moments): boolean {
    return (moments[aim.id] ?? 0) >= this.since(context, aim);
  }

  /** Since when it counts what the player does, in seconds. */
  private since({ player, run }: EventContext, { day = 1 }: Aim): number {
    return startOfDay(run, this.rules.isDaily ? dayOf(run, player.world) : day);
  }
}
