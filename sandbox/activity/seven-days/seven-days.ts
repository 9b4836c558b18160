/*
 * Runs an event in which a player works through seven days of tasks and gifts and collects points
 * for chests. Requests look up what is asked for, refuse it if its day or the event isn't open,
 * and then pay out and record it in the player's state. Separately, `update` derives the badges
 * from the same state and closes the event at its end by mailing leftovers. Start and end differ
 * between players, so the methods take them from `playerEventTime` for the player at hand.
 */
import { Currency } from '#app/enum/goods';
import { type CmdRedPointType, TaskState } from '#app/generated/enums';
import type {
  CmdSevenDayGoalFinishTaskRspMsg,
  CmdSevenDayGoalInfoRspMsg,
  CmdSevenDayGoalPayRspMsg,
  CmdSevenDayGoalPoint,
  CmdSevenDayGoalPointTakeRewardRspMsg,
} from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { type DayGift, type DayTask, pointsOfStep } from '#features/activity/seven-days/rows';
import type { Body } from '#framework/proto/messages';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import type { Display, Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import { isPlayerEventOn, type PlayerEventTime, playerEventTime } from '#sandbox/events/player-event-time';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { setBadge } from '#sandbox/red-dot/badges';
import { finish, type Task, taskOf } from '#sandbox/task/tasks';

const days = [1, 2, 3, 4, 5, 6, 7];

/** A chest that opens when the player has enough points. */
interface Chest {
  refId: number;
  point: number;
  reward: readonly Goods[];
}

interface Event extends PlayerEventTime {
  readonly name: string;
  /**
   * Also names the player's state, so two events must not share a button.
   */
  readonly button: keyof Displays;
  readonly badge: CmdRedPointType;
  readonly tasks: readonly DayTask[];
  readonly gifts: readonly DayGift[];
  readonly chests: readonly Chest[];
}

/**
 * An event for a player's first weeks with seven days of tasks and gifts. Each day unlocks its own, which stay
 * available until the end. They give points, which open chests. Actions count from the start of the event.
 */
export class SevenDays {
  readonly #state;

  constructor(private readonly event: Event) {
    this.#state = playerState(`sevenDays ${event.button}`, () => ({
      points: 0,
      opened: [] as number[],
      bought: [] as number[],
      isOver: false,
    }));
  }

  // ---- Requests

  info(player: Player, dayRefId: number): Body<CmdSevenDayGoalInfoRspMsg> {
    // Checks for day 1, which means that the event has begun, so the contents of days still locked
    // can be viewed too.
    this.#check(player);
    const ofDay = ({ day }: { day: number }) => day === dayRefId;
    const { bought } = this.#state(player);
    return {
      dayRefId,
      taskVO: this.event.tasks.filter(ofDay).flatMap(task => this.#recordOf(player, task) ?? []),
      payInfo: this.event.gifts
        .filter(({ days }) => days === dayRefId)
        .map(({ id }) => ({ refId: id, payCount: Number(bought.includes(id)) })),
      point: this.#points(player),
      endTime: playerEventTime(player, this.event).end,
    };
  }

  finishTask(player: Player, taskRefId: number): Body<CmdSevenDayGoalFinishTaskRspMsg> {
    const task = this.event.tasks.find(({ id }) => id === taskRefId) ?? refuse('任务不存在');
    // The day comes from the task and not from the client, so a task of a locked day can't be
    // claimed early.
    this.#check(player, task.day);
    // Throws for a task that was claimed before, so it has to run ahead of the reward and the
    // points.
    finish(player, this.#recordOf(player, task));
    player.gain(task.reward);
    this.#state(player).points += pointsOfStep;
    return { taskRefId, point: this.#points(player) };
  }

  buy(player: Player, dayRefId: number, goodsRefId: number): Body<CmdSevenDayGoalPayRspMsg> {
    // Both ids must match: gift 21 belongs to day 2, and asking for it as part of day 1 is refused
    // even when day 2 is open.
    const gift = this.event.gifts.find(({ id, days }) => id === goodsRefId && days === dayRefId);
    if (!gift) refuse('商品已下架');
    this.#check(player, dayRefId);
    const state = this.#state(player);
    if (state.bought.includes(goodsRefId)) refuse('已售完');
    // A gift without a price is free. It still goes into `bought` below, which limits it to one
    // and clears its badge.
    if (gift.realPrice) player.pay({ refId: Currency.diamonds, number: gift.realPrice });
    player.gain(gift.reward);
    state.bought.push(goodsRefId);
    state.points += pointsOfStep;
    return { dayRefId, goodsRefId, payCount: 1, point: this.#points(player) };
  }

  openChest(player: Player, refId: number): Body<CmdSevenDayGoalPointTakeRewardRspMsg> {
    const chest = this.event.chests.find(chest => chest.refId === refId) ?? refuse('奖励不存在');
    this.#check(player);
    const { opened, points } = this.#state(player);
    if (opened.includes(refId)) refuse('奖励已领取');
    // Points are compared but not spent, so 20 points open each chest that needs 20 or less.
    if (points < chest.point) refuse('积分不足');
    player.gain(chest.reward);
    opened.push(refId);
    return { point: this.#points(player) };
  }

  // ---- Updates by the server

  display(player: Player): Display | undefined {
    return isPlayerEventOn(player, this.event)
      ? { endTime: playerEventTime(player, this.event).end }
      : undefined;
  }

  /** Updates the badges of all days. Mails unclaimed rewards when the event is over. */
  update(player: Player): void {
    const state = this.#state(player);
    if (state.isOver) return;
    const { name, badge, button } = this.event;
    const { end } = playerEventTime(player, this.event);
    // Set before the badges are computed, so that the last update clears them all. From then on
    // the method returns early, which keeps the mail from being sent twice.
    state.isOver = player.world.seconds >= end;
    const openDays = state.isOver ? 0 : this.#today(player);
    for (const day of days)
      setBadge(player, badge, day > openDays ? 0 : this.#claimableCountOn(player, day), day);
    // Set without a day, because the chests belong to the event as a whole.
    setBadge(player, badge, state.isOver ? 0 : this.#claimableChests(player).length);
    updateDisplay(player, button);
    if (state.isOver) sendUnclaimedRewards(player, name, this.#leftOvers(player), '', end);
  }

  #leftOvers(player: Player): Goods[] {
    // Points of unclaimed tasks aren't added here, so a chest is mailed if the points from claimed
    // tasks and gifts already reach it.
    const tasks = this.event.tasks.filter(task => this.#isAchieved(player, task));
    return [...tasks, ...this.#claimableChests(player)].flatMap(({ reward }) => reward);
  }

  #claimableChests(player: Player): Chest[] {
    const { opened, points } = this.#state(player);
    return this.event.chests.filter(({ refId, point }) => points >= point && !opened.includes(refId));
  }

  /** Returns the current day of the event, 1 for the first, or 0 and less before the start. */
  #today(player: Player): number {
    // A day and a half after the start gives floor(1.5) + 1 = 2, and half a day before it gives
    // floor(-0.5) + 1 = 0. The result can exceed 7, as on the extra day of the goals.
    return Math.floor((player.world.seconds - playerEventTime(player, this.event).start) / secondsPerDay) + 1;
  }

  #check(player: Player, day = 1): void {
    // Comes first, so that an event that hasn't begun is refused as not open yet and not as ended.
    if (day > this.#today(player)) refuse('未开放');
    if (!isPlayerEventOn(player, this.event)) refuse('活动已结束');
  }

  #points(player: Player): Body<CmdSevenDayGoalPoint> {
    const { points, opened } = this.#state(player);
    return { point: points, reward: [...opened] };
  }

  #recordOf(player: Player, { id, finishCondition }: DayTask): Task | undefined {
    // The start is in seconds, while `taskOf` is given milliseconds.
    return taskOf(player, id, finishCondition, playerEventTime(player, this.event).start * 1000);
  }

  #isAchieved(player: Player, task: DayTask): boolean {
    return this.#recordOf(player, task)?.status === TaskState.TaskState_Achieved;
  }

  /** Returns the number of completed tasks and free gifts that are unclaimed. */
  #claimableCountOn(player: Player, day: number): number {
    const { tasks, gifts } = this.event;
    const { bought } = this.#state(player);
    const free = gifts.filter(gift => gift.days === day && !gift.realPrice && !bought.includes(gift.id));
    return free.length + tasks.filter(task => task.day === day && this.#isAchieved(player, task)).length;
  }
}
