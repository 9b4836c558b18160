/*
 * Sends the requests of one seven-day event and keeps what the server answered: the tasks and
 * gifts per day, the points and the end time. `kind` supplies all that differs between the two
 * events, so the logic exists once. `ask` stores a whole day, while the other methods patch the
 * stored day from their smaller answers. Each successful change goes through `#update`, which
 * tells the screens to read the state again.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type {
  CmdSevenDayGoalFinishTaskRspMsg,
  CmdSevenDayGoalInfoRspMsg,
  CmdSevenDayGoalPayRspMsg,
  CmdSevenDayGoalPoint,
  CmdSevenDayGoalPointTakeRewardRspMsg,
  CmdTaskVO,
} from '#app/generated/messages';
import type {
  RequestSevenDayGoalFinishTask,
  RequestSevenDayGoalInfo,
  RequestSevenDayGoalPay,
  RequestSevenDayGoalPointTakeReward,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { DayTask } from './rows';

/** Requests, client events and tasks of one of the two seven-day events. */
interface EventKind {
  /**
   * Typed with the goals' classes for both events; the manoeuvre's requests fit because their
   * shapes match.
   */
  readonly Info: typeof RequestSevenDayGoalInfo;
  readonly FinishTask: typeof RequestSevenDayGoalFinishTask;
  readonly Pay: typeof RequestSevenDayGoalPay;
  readonly TakeReward: typeof RequestSevenDayGoalPointTakeReward;
  readonly infoChanged: DIEventType.SEVEN_DAY_GOAL_INFO_CHANGE | DIEventType.SEVEN_DAY_MANEUVER_INFO_CHANGE;
  readonly pointsChanged:
    | DIEventType.SEVEN_DAY_GOAL_POINT_CHANGE
    | DIEventType.SEVEN_DAY_MANEUVER_POINT_CHANGE;
  tasks(): Promise<readonly DayTask[]>;
}

/**
 * Types the arguments of the four events: the info events carry the day that changed, the points
 * events carry nothing.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SEVEN_DAY_GOAL_INFO_CHANGE]: [day: number];
    [DIEventType.SEVEN_DAY_GOAL_POINT_CHANGE]: [];
    [DIEventType.SEVEN_DAY_MANEUVER_INFO_CHANGE]: [day: number];
    [DIEventType.SEVEN_DAY_MANEUVER_POINT_CHANGE]: [];
  }
}

/** Cached state and requests of a seven-day event. */
export class SevenDays {
  /**
   * Undefined until the first answer and again after `clear`.
   */
  points: CmdSevenDayGoalPoint | undefined;
  /** In seconds. */
  endTime = 0;

  /**
   * Answers by day. The objects are changed in place by `finishTask` and `buy`, so a holder of one
   * sees the change.
   */
  readonly #days = new Map<number, CmdSevenDayGoalInfoRspMsg>();

  constructor(readonly kind: EventKind) {}

  /**
   * Drops the days and the points but leaves `endTime`, and dispatches no event.
   */
  clear(): void {
    this.#days.clear();
    this.points = undefined;
  }

  /** `undefined` for a day that was not requested. */
  infoOf(day: number): CmdSevenDayGoalInfoRspMsg | undefined {
    return this.#days.get(day);
  }

  async ask(day: number): Promise<CmdSevenDayGoalInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new this.kind.Info({ dayRefId: day }));
    if (!answer) return undefined;
    // Stored under the day named in the answer, replacing the earlier entry for that day.
    this.#days.set(answer.dayRefId, answer);
    this.endTime = answer.endTime;
    this.#update(answer.point, answer.dayRefId);
    return answer;
  }

  /** Claims a task's reward. The caller shows the reward, here and in the methods below. */
  async finishTask(taskRefId: number): Promise<CmdSevenDayGoalFinishTaskRspMsg | undefined> {
    const answer = await sendOnce(new this.kind.FinishTask({ taskRefId }));
    if (!answer) return undefined;
    // The answer is not used to find the day, so the task table is searched for it.
    const task = (await this.kind.tasks()).find(({ id }) => id === taskRefId);
    // Days start at 1, so an unknown task looks up 0 and finds nothing.
    const info = this.#days.get(task?.day ?? 0);
    if (task && info) {
      const record = info.taskVO.find(known => known.taskRefId === taskRefId);
      // A task may have no record yet. It then gets a finished one, so that the page does not
      // offer the reward again.
      if (record) record.status = TaskState.Finished;
      else info.taskVO.push(finished(task));
    }
    // Without a cached day `info` is undefined, and only the points event is sent.
    this.#update(answer.point, info?.dayRefId);
    return answer;
  }

  async buy(day: number, giftId: number): Promise<CmdSevenDayGoalPayRspMsg | undefined> {
    const answer = await sendOnce(new this.kind.Pay({ dayRefId: day, goodsRefId: giftId }));
    // If the day is not cached there is no record to patch, and the answer is returned without an
    // update.
    const info = answer && this.#days.get(answer.dayRefId);
    if (!info) return answer;
    const { goodsRefId: refId, payCount } = answer;
    const record = info.payInfo.find(known => known.refId === refId);
    // Takes the count from the answer instead of adding one, so the cache matches the server.
    if (record) record.payCount = payCount;
    else info.payInfo.push({ refId, payCount });
    this.#update(answer.point, answer.dayRefId);
    return answer;
  }

  async openChest(refId: number): Promise<CmdSevenDayGoalPointTakeRewardRspMsg | undefined> {
    const answer = await sendOnce(new this.kind.TakeReward({ refId }));
    // Chests belong to no day, so no info event is sent.
    if (answer) this.#update(answer.point);
    return answer;
  }

  /**
   * Stores the points before dispatching, because the listeners read them from here. The info
   * event goes first, and only when a day is given.
   */
  #update(points: CmdSevenDayGoalPoint, day?: number): void {
    this.points = points;
    if (day) DI.DIEvent.dispatchEvent(this.kind.infoChanged, day);
    DI.DIEvent.dispatchEvent(this.kind.pointsChanged);
  }
}

/**
 * Stands in for the record the server would send: progress equals the target, so 20 of 20 for a
 * target of 20.
 */
const finished = ({ id, finishCondition }: DayTask): CmdTaskVO => ({
  taskRefId: id,
  status: TaskState.Finished,
  progress: finishCondition.target,
  acceptTimeMillis: 0,
  highReward: false,
});
