import { DI } from '#app/controller/di';
import type { CmdClientAppendData } from '#app/generated/messages';
import type { Callback } from '#framework/callback';
import type { EventArguments, EventProxy, NameOf } from '#framework/event-proxy';
import { SocketUtil } from '#framework/net/socket-util';
import { NetSocket, type SocketEvents } from '#framework/net-socket';
import type { Body } from '#framework/proto/messages';
import type { NetworkRequest } from '#framework/proto/network-request';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import type { RequestMsg } from '#framework/proto/request-msg';
import { ScriptObject } from '#framework/script-object';
import { waitForAnswer } from '#framework/ui/pending-views';
import type { NetMgr } from './net-mgr';
import { addressOf, openSocket } from './open-socket';
import { type ReceivedMessage, receiveBatch } from './receive-batch';
import { Reconnection } from './reconnection';
import { loginName, RequestSender } from './request-sender';
import { handleServerLogout } from './server-logout';

/**
 * Connection to a game server: `DI.Net` to the player's own, `DI.Net_Ladder` and `DI.Net_Across` to those that host
 * contests between servers.
 *
 * ```ts
 * const answer = await DI.Net.send(new RequestMailRead({ mailId: [id] }, this, rsp => this.markRead(rsp)));
 * DI.Net.addEvent('CmdPayBC', this, this.onPay);
 * ```
 *
 * Requests are sent one at a time, and again after a lost connection. An answer first updates the cache, then resolves
 * the request, then calls the listeners of the message.
 */
export class Net extends ScriptObject {
  readonly protoMgr = ProtoMgr.get();
  readonly socket: SocketUtil;
  readonly sender: RequestSender;
  /** Shared by all connections. */
  readonly eventProxy: EventProxy<SocketEvents> = NetSocket.msgEventProxy;

  /**
   * Increased whenever the connection is restarted or closed. Asynchronous code compares it to find out that it is
   * outdated.
   */
  life = 1;

  private readonly reconnection: Reconnection;
  /** Whether the last attempt to connect succeeded and the connection hasn't been closed since. */
  private isOnline = false;
  /** Whether the connection was closed for good. Requests then fail at once instead of waiting for a reconnection. */
  isClosed = true;

  constructor(
    readonly socketName: string,
    readonly netMgr: NetMgr,
  ) {
    super();
    this.socket = new SocketUtil(socketName);
    this.reconnection = new Reconnection(this);
    this.sender = new RequestSender({
      socket: this.socket,
      isOpen: () => this.isRoleLogin() && !this.isReconnecting,
      onConnectionError: cause => this.reconnection.start(cause),
      onAnswerLost: () => this.reconnection.onAnswerLost(),
    });
  }

  /** Whether this is the connection to the player's own server. */
  get isMain(): boolean {
    return this.socketName === 'main';
  }

  // ---- The connection

  isSocketConnected(): boolean {
    return this.socket.connected;
  }

  isConnected(): boolean {
    return this.isSocketConnected() && this.isOnline;
  }

  /** Whether a lost connection is being restored, up to the login. */
  get isReconnecting(): boolean {
    return this.reconnection.isReconnecting;
  }

  isRoleLogin(): boolean {
    return this.isConnected() && this.netMgr.isRoleLogin;
  }

  /**
   * Connects to a server. Closes the previous connection and drops its requests.
   *
   * @param serverId - default: the server that the player has chosen
   */
  async connectServer(serverId?: number, attempts = 3): Promise<boolean> {
    const closing = this.closeScoket();
    const { life } = this;
    // From now on, new requests wait for this server.
    this.isClosed = false;
    await closing;
    const isConnected = await this.connectTo(serverId ?? DI.ModelMgr.ModelServer.serverId, attempts);
    if (life !== this.life) return false;
    if (!isConnected) await this.closeScoket();
    return isConnected;
  }

  private async connectTo(serverId: number, attempts: number): Promise<boolean> {
    const { life } = this;
    const server = await DI.ModelMgr.ModelServer.getAllServerInfoById(serverId);
    if (life !== this.life) return false;
    if (!server) {
      this.error('获取服务器数据为空, 请检查, 服务器id:', serverId);
      return false;
    }
    this.socket.setConnectInfo(addressOf(server), (event, status, data) => {
      if (status) this.error(status);
      if (event === 'msg') this.socketMsg(data as Uint8Array);
      // Before that, `connect` retries by itself.
      if (event === 'close' && this.isOnline) this.reconnection.start('closeEventReconnect');
    });
    return this.connect(attempts);
  }

  /** Opens the socket. Returns whether that succeeded. */
  async connect(attempts = 3): Promise<boolean> {
    const { life } = this;
    this.toOffOnline();
    await openSocket(this.socket, attempts, () => life === this.life);
    if (life !== this.life) return false;
    this.isOnline = this.socket.connected;
    if (!this.isOnline) this.socket.close();
    return this.isOnline;
  }

  /** Closes the connection for good. Unsent and unanswered requests fail. */
  async closeScoket(): Promise<void> {
    this.life++;
    this.isClosed = true;
    this.reconnection.reset();
    const hangingUp = this.hangUp();
    this.sender.clearRequest();
    await hangingUp;
  }

  /** Closes the socket and keeps the requests. */
  async hangUp(): Promise<void> {
    this.toOffOnline();
    await this.socket.tryCloseSocket();
  }

  /** Marks the connection as lost, pauses sending and ignores further events of the socket. */
  toOffOnline(): void {
    this.sender.pause();
    if (this.isMain) this.netMgr.isRoleLogin = false;
    this.isOnline = false;
    this.socket.clearCallback();
    this.socket.connected = false;
  }

  // ---- Requests

  /**
   * Sends a request after all earlier ones, also if the client has to reconnect first. Resolves to the answer, or to
   * `undefined` after `failure` was called; never rejects.
   */
  send<Answer>(
    request: RequestMsg<unknown, Answer>,
    append?: Body<CmdClientAppendData>,
  ): Promise<Answer | undefined> {
    const record = this.sender.pack(request, append);
    if (record.index && !this.isClosed) {
      this.sender.queue(record);
      DI.CtrlMgr.CtrlLoading.waitFor(record.promise);
      waitForAnswer(record.promise);
    } else {
      this.refuse(record);
    }
    return record.promise as Promise<Answer | undefined>;
  }

  /** Sends a request at once, past the queue: a login or a heartbeat. */
  sendNow<Answer>(
    request: RequestMsg<unknown, Answer>,
    append?: Body<CmdClientAppendData>,
  ): Promise<Answer | undefined> {
    const record = this.sender.pack(request, append);
    if (record.index && this.isConnected()) this.sender.sendAtOnce(record);
    else this.refuse(record);
    return record.promise as Promise<Answer | undefined>;
  }

  /** Fails all unsent and unanswered requests. */
  clearRequest(): void {
    this.sender.clearRequest();
  }

  private refuse(record: NetworkRequest): void {
    this.error('网络异常,无法发送数据:', record.messageName);
    record.reject();
  }

  // ---- Messages and events

  /** Listens to a server message or another event of any connection. */
  addEvent<Name extends NameOf<SocketEvents>, Caller>(
    name: Name,
    caller: Caller,
    callback: Callback<Caller, EventArguments<SocketEvents, Name>>,
  ): void {
    this.eventProxy.addListener(name, caller, callback);
  }

  removeEvent<Name extends NameOf<SocketEvents>, Caller>(
    name: Name,
    caller: Caller,
    callback: Callback<Caller, EventArguments<SocketEvents, Name>>,
  ): void {
    this.eventProxy.removeListener(name, caller, callback);
  }

  removeCallerEvent(caller: unknown): void {
    this.eventProxy.removeCallerListener(caller);
  }

  /** Called when the player is back in the game after a lost connection. */
  addEventReconnectOK<Caller>(callback: Callback<Caller>, caller: Caller): void {
    this.addEvent('reconnectOK', caller, callback);
  }

  removeEventReconnectOK<Caller>(callback: Callback<Caller>, caller: Caller): void {
    this.removeEvent('reconnectOK', caller, callback);
  }

  /** Called when the connection is lost. */
  addEventStarReconnect<Caller>(callback: Callback<Caller>, caller: Caller): void {
    this.addEvent('starreconnect', caller, callback);
  }

  removeEventStarReconnect<Caller>(callback: Callback<Caller>, caller: Caller): void {
    this.removeEvent('starreconnect', caller, callback);
  }

  override destroy(): void {
    void this.closeScoket();
    this.reconnection.destroy();
    this.sender.destroy();
    this.socket.destroy();
    super.destroy();
  }

  // ---- Server messages

  private socketMsg(bytes: Uint8Array): void {
    const batch = this.protoMgr.decode(bytes);
    if (!batch) return;
    const record = this.sender.find(batch.clientIndex);
    const { messages, logout, isLoginLost } = receiveBatch(batch);
    if (!record) this.reportStray(batch.clientIndex, messages);
    const answer = messages.find(({ requestName }) => requestName && requestName === record?.messageName);
    // The server has carried out the request and only has to repeat its answer.
    const isDamaged = batch.result && !answer && messages.length < batch.messageIds.length;
    if (record && isDamaged && this.sender.askAgain(record)) return;
    if (logout || isLoginLost) this.isOnline = false;
    if (record) this.settle(record, answer);
    if (this.isOnline) {
      for (const { name, message } of messages) {
        this.eventProxy.execute(name, message as never, this.socketName);
      }
    }
    // Send the next request only after all listeners have handled this answer.
    if (record) this.sender.finish(record);
    if (logout) handleServerLogout(this, logout.msg);
    else if (isLoginLost) this.reconnection.start('serverNotLoginReconnect');
  }

  /** Logs why an answer matches no request, for developers of a server. */
  private reportStray(clientIndex: number, messages: readonly ReceivedMessage[]): void {
    const awaited = messages.map(({ requestName }) => this.sender.findByName(requestName)).find(Boolean);
    if (awaited) {
      const { messageName, index } = awaited;
      this.error(`The answer to ${messageName} has the clientIndex ${clientIndex} instead of ${index}`);
    } else if (clientIndex > 0) {
      this.error('收到数据已经找不到对应的发送tmRequest:', clientIndex);
    }
  }

  private settle(record: NetworkRequest, answer: ReceivedMessage | undefined): void {
    if (!answer || !this.isOnline) {
      record.reject();
      return;
    }
    if (!this.isMain) this.reconnection.rememberGroupLogin(record);
    else if (record.messageName === loginName) this.netMgr.isRoleLogin = true;
    record.resolve(answer.message);
  }
}
