import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdServerGroupLoginCSReqMsg } from '#app/generated/messages';
import { RequestServerGroupLoginCS } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { SocketUtil } from '#framework/net/socket-util';
import type { Body } from '#framework/proto/messages';
import type { NetworkRequest } from '#framework/proto/network-request';
import { Task } from '#framework/task';
import { frames, timers } from '#platform/time/time';
import type { Net } from './net';
import { playerDataName } from './request-sender';

declare module '#framework/net-socket' {
  interface SocketEvents {
    /** The connection to the player's server was lost. */
    starreconnect: [];
    /** The player is back in the game. */
    reconnectOK: [];
    /** Reconnecting failed: the player has to log in again. */
    connectFail: [];
  }
}

/** Reasons for a reconnection, with their log texts. */
const causes = {
  sendErrorReconnect: '发送数据异常,重连',
  serverNotLoginReconnect: '服务器失去连接,重连',
  closeEventReconnect: '网络关闭,重连',
  sendTimeOutReconnect: '发送超时,重连',
};
type ReconnectCause = keyof typeof causes;

/** Attempts to open the socket before the reconnection fails. */
const openingAttempts = 5;
/** Maximum number of logins that the server may refuse. */
const maxRefusedLogins = 3;
/** Milliseconds after which a reconnection that keeps failing is given up. */
const reconnectTimeout = 60_000;
/** Milliseconds before the first, the second and each further login time out. The server may just be slow. */
const loginTimeouts = [10_000, 20_000, 30_000];
/** Milliseconds before the second login and before each further one. Whatever broke the first may last. */
const [firstRetryDelay, nextRetryDelay] = [1000, 4000];
/** Milliseconds in the background, or without a frame, that don't harm a connection. */
const toleratedAbsence = 3000;

/** Restores a lost connection: connects, logs in and sends all unanswered requests again. */
export class Reconnection {
  /** Last login to a contest's host over this connection, to repeat it. */
  private groupLogin: Body<CmdServerGroupLoginCSReqMsg> | undefined;

  /** Value of `net.life` during the running reconnection; 0 if there is none. */
  private troubledLife = 0;
  /** Time of the first loss since the connection was last stable, in milliseconds of the host's clock. */
  private troubledSince = 0;
  /** Time at which the player was last back in the game; `undefined` during a reconnection. */
  private backSince: number | undefined = 0;
  /** Whether a request has failed that the server may have carried out. */
  private isAnswerLost = false;
  /** In milliseconds of the device's clock. */
  private reconnectFinishTime = 0;
  private onHideTime = 0;
  private isHide = false;
  /** Whether the socket closed while the client was in the background. */
  private hideNeedReconnect = false;
  private lastFrame = SocketUtil.getNowTime();
  private readonly stopLooking: () => void;

  constructor(private readonly net: Net) {
    this.stopLooking = frames.onTick(() => this.onFrame());
    FW.FWEvent.addOnHide(this, this.onHide);
    FW.FWEvent.addOnShow(this, this.onShow);
  }

  get isReconnecting(): boolean {
    return this.troubledLife === this.net.life;
  }

  async start(cause: ReconnectCause): Promise<void> {
    const { net } = this;
    if (this.isReconnecting) {
      net.log(`${cause} isReconnecting`);
      // A login failed. `connectAndLogIn` tries again over another socket.
      net.toOffOnline();
      net.sender.clearSendRequest();
      return;
    }
    if (cause === 'closeEventReconnect' && this.isHide) {
      this.hideNeedReconnect = true;
      net.error('网络关闭,重连.程序已返回后台');
      return;
    }
    this.hideNeedReconnect = false;
    net.error(causes[cause], net.sender.describeSent());
    if (this.backSince !== undefined && timers.now - this.backSince > toleratedAbsence) {
      this.troubledSince = timers.now;
    }
    this.backSince = undefined;
    const life = ++net.life;
    this.troubledLife = life;
    const maskKey = cause + net.sender.clientIndex;
    FW.showLoading(maskKey);
    net.toOffOnline();
    if (net.isMain) net.eventProxy.execute('starreconnect');
    const isBack = await this.reconnect().catch(error => {
      reportError(error);
      return false;
    });
    FW.removeLoading(maskKey);
    if (life !== net.life) return;
    this.troubledLife = 0;
    if (isBack) this.backSince = timers.now;
    if (net.isMain) net.eventProxy.execute(isBack ? 'reconnectOK' : 'connectFail');
  }

  /** Remembers an answered login to a contest's host until the player logs out there. */
  rememberGroupLogin({ messageName, request }: NetworkRequest): void {
    if (messageName === 'CmdServerGroupLoginCSReqMsg') this.groupLogin = request?.cmdReqMsg;
    if (messageName === 'CmdServerGroupLogoutCSReqMsg') this.groupLogin = undefined;
  }

  /** Called when an answer can't be read, even after repeated requests. */
  onAnswerLost(): void {
    this.isAnswerLost = true;
    void this.reload();
  }

  /** Resets the state when the connection is closed for good. */
  reset(): void {
    this.backSince = 0;
    this.isAnswerLost = false;
    this.groupLogin = undefined;
    this.hideNeedReconnect = false;
  }

  destroy(): void {
    this.stopLooking();
    FW.FWEvent.eventProxy.removeCallerListener(this);
  }

  /** Returns whether the player can go on. */
  private async reconnect(): Promise<boolean> {
    const { net } = this;
    const { life } = net;
    const lost = net.sender.requeueUnanswered();
    const isForData = ({ messageName }: NetworkRequest) => messageName === playerDataName;
    this.isAnswerLost ||= !lost.every(isForData);
    const isHopeless =
      lost.some(isForData) && isInGame() && timers.now - this.troubledSince > reconnectTimeout;
    const isIn = !isHopeless && (await this.connectAndLogIn());
    if (life !== net.life) return false;
    this.reconnectFinishTime = SocketUtil.getNowTime();
    this.troubledLife = 0;
    if (isIn) {
      net.sender.sendNext();
      return net.isMain || this.isAnswerLost ? this.reload() : true;
    }
    if (net.isMain) {
      // Show the message first. Pending requests fail after the player has closed it.
      await net.hangUp();
    } else {
      FW.showTip(FW.G_W('跨服连接已断开，请重新进入'));
      await net.closeScoket();
      // The server may have carried out requests that fail now.
      void this.reload();
    }
    return false;
  }

  /**
   * Reloads the player's data and returns whether that succeeded. If an answer was lost, the player is asked to check
   * what became of the request.
   */
  private async reload(): Promise<boolean> {
    if (isInGame() && !(await DI.ModelMgr.ModelLogin.enterGame(true))) return false;
    if (this.isAnswerLost) FW.showTip(FW.G_W('未收到服务器的回应，请先核对结果再重试'));
    this.isAnswerLost = false;
    return true;
  }

  /** Connects and logs in. Opens a new socket whenever one breaks meanwhile. */
  private async connectAndLogIn(): Promise<boolean> {
    const { net } = this;
    const { life } = net;
    const isOver = () => life !== net.life;
    const end = timers.now + reconnectTimeout;
    let refused = 0;
    let attempt = 0;
    // Wait longer for a connection that is lost again and again.
    let pause = Math.min(timers.now - this.troubledSince, nextRetryDelay);
    for (
      ;
      refused < maxRefusedLogins && timers.now < end;
      pause = attempt > 1 ? nextRetryDelay : firstRetryDelay
    ) {
      await Task.whileHidden.waitUntil(isOver, null, 100, pause);
      if (isOver()) return false;
      if (!net.isConnected() && !(await net.connect(openingAttempts))) return false;
      if (await this.logIn(loginTimeouts[attempt++] ?? loginTimeouts.at(-1)!)) return true;
      if (net.isConnected()) refused++;
    }
    return false;
  }

  private async logIn(timeout: number): Promise<boolean> {
    const { net } = this;
    if (!net.isMain) return this.logInToGroup(timeout);
    const login: Promise<{ errMsg?: string } | undefined> = DI.ModelMgr.ModelLogin.playerLogin();
    const answer = await this.withTimeout(login, timeout);
    if (answer?.errMsg) net.error('角色登录异常:', answer.errMsg);
    return net.isRoleLogin();
  }

  /** The host of a contest requires a login of its own. The player has to be logged in on his own server first. */
  private async logInToGroup(timeout: number): Promise<boolean> {
    const { net, groupLogin } = this;
    if (!groupLogin) return true;
    await Task.whileHidden.waitUntil(() => net.netMgr.isRoleLogin || !net.isConnected(), null, 100);
    const login = net.sendNow(new RequestServerGroupLoginCS(groupLogin));
    return (await this.withTimeout(login, timeout)) !== undefined;
  }

  private async withTimeout<Answer>(login: Promise<Answer>, timeout: number): Promise<Answer> {
    const timer = timers.after(timeout, () => this.start('sendTimeOutReconnect'));
    return login.finally(() => timer.stop());
  }

  /** Detects that the device slept. If the game was in the foreground, the host raises no event for that. */
  private onFrame(): void {
    const now = SocketUtil.getNowTime();
    const passed = now - this.lastFrame;
    this.lastFrame = now;
    if (Math.abs(passed) > toleratedAbsence) this.net.sender.onTimeJump();
  }

  private onHide(): void {
    this.isHide = true;
    this.onHideTime = SocketUtil.getNowTime();
    DI.DIEvent.dispatchEvent(DIEventType.ON_GAME_HIDE);
  }

  private onShow(): void {
    const { net, onHideTime } = this;
    this.isHide = false;
    this.onHideTime = 0;
    if (this.hideNeedReconnect) {
      this.start('closeEventReconnect');
      return;
    }
    if (!onHideTime) return;
    const now = SocketUtil.getNowTime();
    net.log(`onShow passTime:${now - onHideTime} ${now - this.reconnectFinishTime}`);
    if (now - onHideTime <= toleratedAbsence || now - this.reconnectFinishTime <= toleratedAbsence) {
      DI.DIEvent.dispatchEvent(DIEventType.ON_GAME_SHOW);
    } else if (!this.isReconnecting && net.isRoleLogin()) {
      net.log('后台回来网络处理');
      if (net.socket.isSocketConnected()) net.socket.closeSocket();
      else this.start('closeEventReconnect');
    }
  }
}

/** Whether the player's data are loaded. Before that, there is nothing to reload. */
function isInGame(): boolean {
  return DI.CacheMgr.getCmdPlayer() !== undefined;
}
