/*
 * Gives each of the two events one `SevenDays` object and exposes it through thin methods named
 * after the event. Requests, caching and events all happen in `SevenDays`; here it only receives
 * the matching request classes, event types and task table. The two classes differ in how long the
 * cache lives: the goals drop it on exit, while the manoeuvre keeps it until another player
 * enters.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestSevenDayGoalFinishTask,
  RequestSevenDayGoalInfo,
  RequestSevenDayGoalPay,
  RequestSevenDayGoalPointTakeReward,
  RequestSevenDayManeuverFinishTask,
  RequestSevenDayManeuverInfo,
  RequestSevenDayManeuverPay,
  RequestSevenDayManeuverPointTakeReward,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { goalTask, maneuverTask } from './rows';
import { SevenDays } from './seven-days';

/** Requests of the seven-day goals. */
export class SevenDayGoalRequests extends ModelBehavior {
  readonly sevenDayGoals = new SevenDays({
    Info: RequestSevenDayGoalInfo,
    FinishTask: RequestSevenDayGoalFinishTask,
    Pay: RequestSevenDayGoalPay,
    TakeReward: RequestSevenDayGoalPointTakeReward,
    infoChanged: DIEventType.SEVEN_DAY_GOAL_INFO_CHANGE,
    pointsChanged: DIEventType.SEVEN_DAY_GOAL_POINT_CHANGE,
    // The table is fetched on each call, not on construction, so creating this object loads
    // nothing. `goalTask` brings the rows into the shape both events share.
    tasks: async () => (await DI.Ref.RefMgrsevenDayGoalTaskRef.getRefAllAsync()).map(goalTask),
  });

  override async exit(): Promise<void> {
    await super.exit();
    // Cleared after the base class has finished its own exit. Without this the next player would
    // see the cached days of the last one.
    this.sevenDayGoals.clear();
  }

  get cmdSevenDayGoalPoint() {
    return this.sevenDayGoals.points;
  }

  get sevenDayGoalEndTime() {
    return this.sevenDayGoals.endTime;
  }

  /**
   * Reads the cache without a request. A day that is not cached gives `null` here, while the
   * manoeuvre's counterpart gives `undefined`.
   */
  getCacheCmdSevenDayGoalInfo = (day: number) => this.sevenDayGoals.infoOf(day) ?? null;
  /**
   * Sends a request even when the day is cached, and refreshes the cache with the answer.
   */
  requestCmdSevenDayGoalInfo = (day: number) => this.sevenDayGoals.ask(day);
  requestCmdSevenDayGoalFinishTask = (taskRefId: number) => this.sevenDayGoals.finishTask(taskRefId);
  requestCmdSevenDayGoalPay = (day: number, giftId: number) => this.sevenDayGoals.buy(day, giftId);
  requestCmdSevenDayGoalPointTakeReward = (refId: number) => this.sevenDayGoals.openChest(refId);
}

/** Requests of the seven-day manoeuvre, which follows the goals. */
export class SevenDayManeuverRequests extends ModelBehavior {
  /**
   * Has no `exit` that clears it, so `afterEnterGame` has to decide whether the cached days still
   * belong to the player.
   */
  readonly sevenManeuver = new SevenDays({
    Info: RequestSevenDayManeuverInfo,
    FinishTask: RequestSevenDayManeuverFinishTask,
    Pay: RequestSevenDayManeuverPay,
    TakeReward: RequestSevenDayManeuverPointTakeReward,
    infoChanged: DIEventType.SEVEN_DAY_MANEUVER_INFO_CHANGE,
    pointsChanged: DIEventType.SEVEN_DAY_MANEUVER_POINT_CHANGE,
    tasks: async () => (await DI.Ref.RefMgrtaskRef_36.getRefAllAsync()).map(maneuverTask),
  });

  /** Id of the player whose days are cached. */
  #player: Int64 | undefined;

  /** Keeps the cache when the same player logs in again. */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    // On the first login `#player` is undefined, so this clears a cache that is still empty. The
    // id is stored after the comparison; the other way round the two would always match.
    if (playerId !== this.#player) this.sevenManeuver.clear();
    this.#player = playerId;
  }

  get sevenManeuverPoint() {
    return this.sevenManeuver.points;
  }

  get sevenManeuverEndTime() {
    return this.sevenManeuver.endTime;
  }

  getSevenManeuverInfo = (day: number) => this.sevenManeuver.infoOf(day);
  requestSevenDayManeuverInfo = (day: number) => this.sevenManeuver.ask(day);
  requestSevenDayManeuverFinishTask = (taskRefId: number) => this.sevenManeuver.finishTask(taskRefId);
  requestSevenDayManeuverPay = (day: number, giftId: number) => this.sevenManeuver.buy(day, giftId);
  requestSevenDayManeuverPointTakeReward = (refId: number) => this.sevenManeuver.openChest(refId);
}
