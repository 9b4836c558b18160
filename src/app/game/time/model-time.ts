import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdHeartBeatRspMsg, CmdPlayerDataRspMsg } from '#app/generated/messages';
import { RequestOnlineRewardInfo, RequestPlayerData } from '#app/generated/requests';
import { serverClock } from '#app/utils/server-clock';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { NetSocket } from '#framework/net-socket';

const msPerHour = 3_600_000;

/** The server's clock, and values that change daily. Raises `theNextDay` of `FW.FWEvent` at the server's midnight. */
export class ModelTime extends ModelBehavior {
  declare static readonly instance: ModelTime;

  /** Start of the current day, in milliseconds. */
  private today = 0;
  /** Calculated login time: now minus today's online time. */
  private onlineSince = 0;

  /** Server time in whole seconds. */
  get serverTime(): number {
    return Math.floor(this.millisecondServerTime / 1000);
  }

  /** Server time in milliseconds; 0 until the server has sent it. */
  get millisecondServerTime(): number {
    return serverClock.now;
  }

  /** Day since the server has opened, from 1. */
  get openServerDay(): number {
    const opened = DI.CacheMgr.getCmdPlayer()?.openServerTime ?? TimeUtil.now();
    const days = TimeUtil.getNowDayZero(TimeUtil.now()) - TimeUtil.getNowDayZero(opened);
    return days / TimeUtil.S_DayTime / 1000 + 1;
  }

  /** Seconds that the player has been online today. */
  get onlineTimeToday(): number {
    return Math.floor((TimeUtil.now() - this.onlineSince) / 1000);
  }

  override async enter(): Promise<void> {
    await super.enter();
    this.today = TimeUtil.getNowDayZero(TimeUtil.now());
    this.onlineSince = TimeUtil.now();
    this.toolSet.addTimer(1000, this.checkDay, this);
    this.listen(NetSocket.msgEventProxy, 'CmdHeartBeatRspMsg', this.onHeartBeat);
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    // The online time is calculated locally, which is wrong after the device slept or the connection was lost.
    this.listen(DI.DIEvent, DIEventType.ON_GAME_SHOW, this.CmdOnlineRewardInfoReqMsg);
    this.listen(DI.Net, 'reconnectOK', this.CmdOnlineRewardInfoReqMsg);
  }

  /** Sets the server's clock, in milliseconds. */
  setServerTimeByPlayerEnter(now: number): void {
    serverClock.set(now);
  }

  /** Requests all of the player's records. Resolves to `undefined` if that fails. */
  CmdPlayerDataReqMsg(reconnect = false): Promise<CmdPlayerDataRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerData({ reconnect }));
  }

  /** Requests today's online time and raises `UPDATE_ONLINE`. */
  async CmdOnlineRewardInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestOnlineRewardInfo());
    if (!answer) return;
    this.onlineSince = TimeUtil.now() - answer.onlineTimeToday * 1000;
    DI.DIEvent.dispatchEvent(DIEventType.UPDATE_ONLINE);
  }

  /** Returns the milliseconds since this hour of the day; negative before it. 24 is the end of the day. */
  getNowOffsetTime(hour: number): number {
    const now = TimeUtil.now();
    return now - TimeUtil.getNowDayZero(now) - hour * msPerHour;
  }

  getTimeStr(): string {
    return TimeUtil.time2String2_(TimeUtil.now());
  }

  /** Returns the season of the year, from 1 for spring to 4 for winter. */
  getSeasonIdx(): number {
    const { month } = TimeUtil.time2Date(TimeUtil.now());
    return Math.floor(((month + 9) % 12) / 3) + 1;
  }

  private checkDay(): void {
    const yesterday = this.today;
    this.today = TimeUtil.getNowDayZero(TimeUtil.now());
    // The day can also move back when a wrong clock is corrected.
    if (this.today <= yesterday) return;
    this.onlineSince = Math.max(this.onlineSince, this.today);
    FW.FWEvent.eventProxy.execute(FWEventType.theNextDay);
  }

  private onHeartBeat(answer?: CmdHeartBeatRspMsg, connection?: string): void {
    if (answer?.systemTime && connection === 'main') serverClock.correct(answer.systemTime * 1000);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTime: ModelTime;
  }
}
