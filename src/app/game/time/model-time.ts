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

/** The server's clock, and what counts days by it. It raises `theNextDay` of `FW.FWEvent` at the server's midnight. */
export class ModelTime extends ModelBehavior {
  declare static readonly instance: ModelTime;

  /** The start of the day, in milliseconds. */
  private today = 0;
  /** When the player would have logged in today if he had stayed ever since. */
  private onlineSince = 0;

  /** In whole seconds. */
  get serverTime(): number {
    return Math.floor(this.millisecondServerTime / 1000);
  }

  /** 0 before the server has told its time. */
  get millisecondServerTime(): number {
    return serverClock.now;
  }

  /** Which day of the server this is: 1 on the day it opened. */
  get openServerDay(): number {
    const opened = DI.CacheMgr.getCmdPlayer()?.openServerTime ?? TimeUtil.now();
    const days = TimeUtil.getNowDayZero(TimeUtil.now()) - TimeUtil.getNowDayZero(opened);
    return days / TimeUtil.S_DayTime / 1000 + 1;
  }

  /** How many seconds the player has been in the game today. */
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
    // The time in the game goes on by itself, but not while the device sleeps or the connection rests.
    this.listen(DI.DIEvent, DIEventType.ON_GAME_SHOW, this.CmdOnlineRewardInfoReqMsg);
    this.listen(DI.Net, 'reconnectOK', this.CmdOnlineRewardInfoReqMsg);
  }

  /** Sets the clock, to milliseconds. */
  setServerTimeByPlayerEnter(now: number): void {
    serverClock.set(now);
  }

  /** Asks for everything that the server keeps for the player. Gives nothing when that fails. */
  CmdPlayerDataReqMsg(reconnect = false): Promise<CmdPlayerDataRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerData({ reconnect }));
  }

  /** Asks how long the player has been in the game today, and raises `UPDATE_ONLINE` when that is known. */
  async CmdOnlineRewardInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestOnlineRewardInfo());
    if (!answer) return;
    this.onlineSince = TimeUtil.now() - answer.onlineTimeToday * 1000;
    DI.DIEvent.dispatchEvent(DIEventType.UPDATE_ONLINE);
  }

  /** Milliseconds since this hour of the day; negative before it. 24 stands for the end of the day. */
  getNowOffsetTime(hour: number): number {
    const now = TimeUtil.now();
    return now - TimeUtil.getNowDayZero(now) - hour * msPerHour;
  }

  getTimeStr(): string {
    return TimeUtil.time2String2_(TimeUtil.now());
  }

  /** The season of the year: 1 in spring to 4 in winter. */
  getSeasonIdx(): number {
    const { month } = TimeUtil.time2Date(TimeUtil.now());
    return Math.floor(((month + 9) % 12) / 3) + 1;
  }

  private checkDay(): void {
    const yesterday = this.today;
    this.today = TimeUtil.getNowDayZero(TimeUtil.now());
    // It can also be earlier, when a wrong clock was corrected.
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
