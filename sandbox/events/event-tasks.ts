import { TaskState } from '#app/generated/enums';
import type { CmdActivityRechargeAccumInfo, CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { refuse } from '#sandbox/core/refusal';
import { sendUnclaimedRewards } from '#sandbox/mail/left-overs';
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
interface PaymentTier {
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

interface EventGoal extends Pick<EventTask, 'reward' | 'highReward' | 'day'> {
  id: number;
  condition: FinishCondition;
}

/** Tasks of an activity, for its table: `tasks([{ taskRefId: 1, name: '登录1天', … }])`. */
export function tasks<Row extends EventTask>(rows: readonly Row[], rules?: TaskRules): EventTasks {
  const goals = rows.map(row => ({ ...row, id: row.taskRefId, condition: row.finishCondition }));
  return new EventTasks(rows, goals, rules);
}

/** Rewards for what is paid while an activity runs. */
export function tiers<Row extends PaymentTier>(rows: readonly Row[]): EventTasks {
  const condition = (target: number) => ({ type: 'recharge', target });
  return new EventTasks(
    rows,
    rows.map(row => ({ id: row.refId, condition: condition(row.number), reward: row.reward })),
  );
}

/** When a player has reached or taken something, in seconds, by its id. */
type Timestamps = Record<number, number>;

const none = (): Timestamps => ({});

/** What players reach in an activity, and take the reward of. */
export class EventTasks extends EventTable {
  constructor(
    rows: readonly object[],
    private readonly goals: readonly EventGoal[],
    readonly rules: TaskRules = {},
  ) {
    super(rows);
  }

  /** What is reached stays so. */
  override update(context: EventContext): void {
    const reached = context.state('reached', none);
    for (const goal of this.goals) {
      if (this.stateOf(context, goal) !== TaskState.TaskState_Achieved) continue;
      if (this.isCurrent(context, goal, reached)) continue;
      // The same task of an earlier day is still owed.
      if (this.isUnclaimed(context, goal)) this.expiredRewards(context).push(...goal.reward);
      reached[goal.id] = context.player.world.seconds;
      if (this.rules.givesAtOnce) context.player.gain(this.take(context, goal.id));
    }
    this.sendRewardsOfEarlierDays(context);
  }

  /** Tasks of one day are no longer listed on the next, and what they bring is of use while the activity lasts. */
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

  /** What the paid track adds and nobody has taken yet. */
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

  /** What daily tasks brought on earlier days and nobody took. */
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

  /** How much is reached, and what is taken of it. */
  paymentProgress(context: EventContext): Body<CmdActivityRechargeAccumInfo> {
    const taken = context.state('taken', none);
    const items = this.goals.filter(({ id }) => taken[id]).map(({ id }) => ({ refId: id }));
    return { items, number: this.progress(context, this.goals[0]) ?? 0 };
  }

  /** Gives the reward of what is reached, once. */
  take(context: EventContext, id: number, isHigh = false): readonly Goods[] {
    const goal = this.goals.find(goal => goal.id === id) ?? refuse('任务不存在');
    if ((this.stateOf(context, goal) ?? 0) < TaskState.TaskState_Achieved) refuse('任务未达成');
    if (isHigh && !this.rules.hasHighTrack?.(context)) refuse('请先解锁');
    const taken = context.state(isHigh ? 'highTaken' : 'taken', none);
    if (this.isCurrent(context, goal, taken)) refuse('奖励已领取');
    taken[id] = context.player.world.seconds;
    return (isHigh ? goal.highReward : goal.reward) ?? [];
  }

  /** Nothing as long as no feature counts what it asks for. */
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

  /** Whether a moment belongs to the task as it stands now. */
  private isCurrent(context: EventContext, goal: EventGoal, moments: Timestamps): boolean {
    return (moments[goal.id] ?? 0) >= this.since(context, goal);
  }

  /** Since when it counts what the player does, in seconds. */
  private since({ player, run }: EventContext, { day = 1 }: EventGoal): number {
    return startOfDay(run, this.rules.isDaily ? dayOf(run, player.world) : day);
  }
}
