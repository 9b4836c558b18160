import { TaskState } from '#app/generated/enums';
import type { CmdActivityRechargeAccumInfo, CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { refuse } from '#sandbox/core/refusal';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import type { FinishCondition } from '#sandbox/task/progress';
import { progressOf } from '#sandbox/task/tasks';
import { type EventContext, EventTable } from './event-table';
import { dayOf, startOfDay } from './runs';

/** A task of an activity. Screens may need further columns. */
export interface EventTask {
  taskRefId: number;
  name: string;
  finishCondition: FinishCondition;
  reward: readonly Goods[];
  /** Additional reward for players who have bought the paid track. */
  highReward?: readonly Goods[];
  /** The only day on which the task is open, 1 for the first. Default: every day. */
  day?: number;
}

/** A reward for the total payments during an activity. */
interface PaymentTier {
  refId: number;
  /** Payments in tenths of a yuan. */
  number: number;
  reward: readonly Goods[];
}

interface TaskRules {
  /** Tasks are reset every day. */
  isDaily?: boolean;
  /** Gives rewards automatically, for screens without a claim button. */
  givesAtOnce?: boolean;
  /** Returns whether the player has unlocked the paid track. */
  hasHighTrack?(context: EventContext): boolean;
}

interface EventGoal extends Pick<EventTask, 'reward' | 'highReward' | 'day'> {
  id: number;
  condition: FinishCondition;
}

/** Creates an activity's task table: `tasks([{ taskRefId: 1, name: '登录1天', … }])`. */
export function tasks<Row extends EventTask>(rows: readonly Row[], rules?: TaskRules): EventTasks {
  const goals = rows.map(row => ({ ...row, id: row.taskRefId, condition: row.finishCondition }));
  return new EventTasks(rows, goals, rules);
}

/** Creates a table of rewards for payments during an activity. */
export function tiers<Row extends PaymentTier>(rows: readonly Row[]): EventTasks {
  const condition = (target: number) => ({ type: 'recharge', target });
  return new EventTasks(
    rows,
    rows.map(row => ({ id: row.refId, condition: condition(row.number), reward: row.reward })),
  );
}

/** Times at which the player reached or claimed goals, in seconds, by the goal's id. */
type Timestamps = Record<number, number>;

const none = (): Timestamps => ({});

/** Goals of an activity, with progress and rewards. */
export class EventTasks extends EventTable {
  constructor(
    rows: readonly object[],
    private readonly goals: readonly EventGoal[],
    readonly rules: TaskRules = {},
  ) {
    super(rows);
  }

  /** Marks goals as reached, even if the progress drops later. */
  override update(context: EventContext): void {
    const reached = context.state('reached', none);
    for (const goal of this.goals) {
      if (this.stateOf(context, goal) !== TaskState.TaskState_Achieved) continue;
      if (this.isCurrent(context, goal, reached)) continue;
      // A daily task that was reached on an earlier day and not claimed: its reward is sent at the end.
      if (this.isUnclaimed(context, goal)) this.expiredRewards(context).push(...goal.reward);
      reached[goal.id] = context.player.world.seconds;
      if (this.rules.givesAtOnce) context.player.gain(this.take(context, goal.id));
    }
    this.sendRewardsOfEarlierDays(context);
  }

  /**
   * Mails rewards of tasks whose day is over: clients no longer list them, and the goods are needed during the
   * activity.
   */
  private sendRewardsOfEarlierDays(context: EventContext): void {
    const owed = this.goals.filter(goal => !this.isOpen(context, goal) && this.isUnclaimed(context, goal));
    const goods = owed.flatMap(({ id }) => this.take(context, id));
    sendUnclaimedRewards(context.player, context.run.activity.name, goods, '往日任务');
  }

  override unclaimedCount(context: EventContext): number {
    const states = this.goals
      .filter(goal => this.isOpen(context, goal))
      .map(goal => this.stateOf(context, goal));
    const free = states.filter(state => state === TaskState.TaskState_Achieved).length;
    return free + this.unclaimedHighRewards(context).length;
  }

  override unclaimedRewards(context: EventContext): readonly Goods[] {
    const owed = this.goals.filter(goal => this.isUnclaimed(context, goal));
    const high = this.unclaimedHighRewards(context).flatMap(({ highReward = [] }) => highReward);
    return [...this.expiredRewards(context), ...owed.flatMap(({ reward }) => reward), ...high];
  }

  /** Returns the reached goals whose paid reward is unclaimed. */
  private unclaimedHighRewards(context: EventContext): EventGoal[] {
    if (!this.rules.hasHighTrack?.(context)) return [];
    const taken = context.state('highTaken', none);
    const reached = context.state('reached', none);
    return this.goals.filter(
      goal =>
        goal.highReward?.length &&
        this.isCurrent(context, goal, reached) &&
        !this.isCurrent(context, goal, taken),
    );
  }

  private isUnclaimed(context: EventContext, { id }: EventGoal): boolean {
    const [reached, taken] = ['reached', 'taken'].map(name => context.state(name, none)[id] ?? 0);
    return reached > taken;
  }

  /** Unclaimed rewards of daily tasks from earlier days. */
  private expiredRewards(context: EventContext): Goods[] {
    return context.state('lapsed', (): Goods[] => []);
  }

  records(context: EventContext): Body<CmdTaskVO>[] {
    const high = context.state('highTaken', none);
    return this.goals.flatMap(goal => {
      const status = this.stateOf(context, goal);
      if (status === undefined) return [];
      const { id, condition } = goal;
      const progress =
        status > TaskState.TaskState_Accepted ? condition.target : this.progress(context, goal);
      return { taskRefId: id, status, progress, highReward: this.isCurrent(context, goal, high) };
    });
  }

  /** Returns the total payments and the claimed rewards. */
  paymentProgress(context: EventContext): Body<CmdActivityRechargeAccumInfo> {
    const taken = context.state('taken', none);
    const items = this.goals.filter(({ id }) => taken[id]).map(({ id }) => ({ refId: id }));
    return { items, number: this.progress(context, this.goals[0]) ?? 0 };
  }

  /** Marks a reward as claimed and returns its goods, which the caller gives to the player. */
  take(context: EventContext, id: number, isHigh = false): readonly Goods[] {
    const goal = this.goals.find(goal => goal.id === id) ?? refuse('任务不存在');
    if ((this.stateOf(context, goal) ?? 0) < TaskState.TaskState_Achieved) refuse('任务未达成');
    if (isHigh && !this.rules.hasHighTrack?.(context)) refuse('请先解锁');
    const taken = context.state(isHigh ? 'highTaken' : 'taken', none);
    if (this.isCurrent(context, goal, taken)) refuse('奖励已领取');
    taken[id] = context.player.world.seconds;
    return (isHigh ? goal.highReward : goal.reward) ?? [];
  }

  /** Returns `undefined` if no loaded feature counts the progress. */
  private stateOf(context: EventContext, goal: EventGoal): TaskState | undefined {
    if (this.isCurrent(context, goal, context.state('taken', none))) return TaskState.TaskState_Finished;
    if (this.isCurrent(context, goal, context.state('reached', none))) return TaskState.TaskState_Achieved;
    const progress = this.progress(context, goal);
    if (progress === undefined) return undefined;
    const isReached = this.isOpen(context, goal) && progress >= goal.condition.target;
    return isReached ? TaskState.TaskState_Achieved : TaskState.TaskState_Accepted;
  }

  private progress(context: EventContext, goal: EventGoal): number | undefined {
    return progressOf(context.player, goal.condition, this.since(context, goal) * 1000);
  }

  private isOpen({ player, run }: EventContext, { day }: EventGoal): boolean {
    return !day || day === dayOf(run, player.world);
  }

  /** Returns whether a goal's timestamp belongs to the current day of a daily task, or to the run. */
  private isCurrent(context: EventContext, goal: EventGoal, moments: Timestamps): boolean {
    return (moments[goal.id] ?? 0) >= this.since(context, goal);
  }

  /** Returns the time from which the player's actions count, in seconds. */
  private since({ player, run }: EventContext, { day = 1 }: EventGoal): number {
    return startOfDay(run, this.rules.isDaily ? dayOf(run, player.world) : day);
  }
}
