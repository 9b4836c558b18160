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
import { endPlay } from './server-logout';

/**
 * A connection to a game server: `DI.Net` to the player's own, `DI.Net_Ladder` and `DI.Net_Across` to those that
 * groups of servers share.
 *
 * ```ts
 * const answer = await DI.Net.send(new RequestMailRead({ mailId: [id] }, this, rsp => this.markRead(rsp)));
 * DI.Net.addEvent('CmdPayBC', this, this.onPay);
 * ```
 *
 * Requests leave one at a time, and they survive a lost connection. The cache has taken in an answer before the sender
 * hears of it, and he hears of it before those who listen for the message.
 */
export class Net extends ScriptObject {
  readonly protoMgr = ProtoMgr.get();
  readonly socket: SocketUtil;
  readonly sender: RequestSender;
  /** All connections share it. */
  readonly eventProxy: EventProxy<SocketEvents> = NetSocket.msgEventProxy;

  /**
   * Goes up whenever the connection is begun anew or given up. Whoever waits for it sees by this that he is too late.
   */
  life = 1;

  private readonly reconnection: Reconnection;
  /** Whether the last attempt to connect succeeded and nothing has taken the connection down since. */
  private isOnline = false;
  /** Whether nobody brings the connection back by itself, so that there is no use in waiting. */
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
      onTrouble: cause => this.reconnection.start(cause),
      onAnswerLost: () => this.reconnection.onAnswerLost(),
    });
  }

  /** Whether this is the connection to the player's own server, on which he logs in. */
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

  /** Whether the connection is lost and on its way back, up to the login. */
  get isReconnecting(): boolean {
    return this.reconnection.isReconnecting;
  }

  isRoleLogin(): boolean {
    return this.isConnected() && this.netMgr.isRoleLogin;
  }

  /** Connects to a server, without a number to the chosen one. Whatever the connection had to do before is over. */
  async connectServer(serverId?: number, attempts = 3): Promise<boolean> {
    const closing = this.closeScoket();
    const { life } = this;
    // What is asked from now on waits for this server.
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
      // Before the connection stands, whoever makes it tries again.
      if (event === 'close' && this.isOnline) this.reconnection.start('closeEventReconnect');
    });
    return this.connect(attempts);
  }

  /** Opens the socket. */
  async connect(attempts = 3): Promise<boolean> {
    const { life } = this;
    this.toOffOnline();
    await openSocket(this.socket, attempts, () => life === this.life);
    if (life !== this.life) return false;
    this.isOnline = this.socket.connected;
    if (!this.isOnline) this.socket.close();
    return this.isOnline;
  }

  /** Closes the connection for good. What it still had to send or to hear fails. */
  async closeScoket(): Promise<void> {
    this.life++;
    this.isClosed = true;
    this.reconnection.reset();
    const hangingUp = this.hangUp();
    this.sender.clearRequest();
    await hangingUp;
  }

  /** Closes the socket and keeps what is still to be sent. */
  async hangUp(): Promise<void> {
    this.toOffOnline();
    await this.socket.tryCloseSocket();
  }

  /** Counts as not connected from now on, and hears nothing more from the socket. */
  toOffOnline(): void {
    this.sender.pause();
    if (this.isMain) this.netMgr.isRoleLogin = false;
    this.isOnline = false;
    this.socket.clearCallback();
    this.socket.connected = false;
  }

  // ---- Requests

  /**
   * Sends a request when those before it are done, also if that takes a new connection. The wait ends with the answer,
   * or with nothing once `failure` has run; it never fails.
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

  /** Sends a request at once, past all others: a login or a sign of life. */
  sendNow<Answer>(
    request: RequestMsg<unknown, Answer>,
    append?: Body<CmdClientAppendData>,
  ): Promise<Answer | undefined> {
    const record = this.sender.pack(request, append);
    if (record.index && this.isConnected()) this.sender.sendAtOnce(record);
    else this.refuse(record);
    return record.promise as Promise<Answer | undefined>;
  }

  /** Fails all that is to be sent or answered. */
  clearRequest(): void {
    this.sender.clearRequest();
  }

  private refuse(record: NetworkRequest): void {
    this.error('网络异常,无法发送数据:', record.messageName);
    record.reject();
  }

  // ---- Messages and events

  /** Listens for a message of the server, or for another event, of any connection. */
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

  /** Listens for the player being back in the game after the connection was lost. */
  addEventReconnectOK<Caller>(callback: Callback<Caller>, caller: Caller): void {
    this.addEvent('reconnectOK', caller, callback);
  }

  removeEventReconnectOK<Caller>(callback: Callback<Caller>, caller: Caller): void {
    this.removeEvent('reconnectOK', caller, callback);
  }

  /** Listens for the loss of the connection. */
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

  // ---- What the server sends

  private socketMsg(bytes: Uint8Array): void {
    const batch = this.protoMgr.decode(bytes);
    if (!batch) return;
    const record = this.sender.find(batch.clientIndex);
    const { messages, logout, isLoginLost } = receiveBatch(batch);
    if (!record) this.reportStray(batch.clientIndex, messages);
    const answer = messages.find(({ requestName }) => requestName && requestName === record?.messageName);
    // It was carried out: the server only has to say so once more.
    const isDamaged = batch.result && !answer && messages.length < batch.messageIds.length;
    if (record && isDamaged && this.sender.askAgain(record)) return;
    if (logout || isLoginLost) this.isOnline = false;
    if (record) this.settle(record, answer);
    if (this.isOnline) {
      for (const { name, message } of messages) {
        this.eventProxy.execute(name, message as never, this.socketName);
      }
    }
    // The next request leaves only now that everybody has heard of this one.
    if (record) this.sender.finish(record);
    if (logout) endPlay(this, logout.msg);
    else if (isLoginLost) this.reconnection.start('serverNotLoginReconnect');
  }

  /** Tells the author of a server why an answer has reached no request. */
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
    if (!this.isMain) this.reconnection.noteGroup(record);
    else if (record.messageName === loginName) this.netMgr.isRoleLogin = true;
    record.resolve(answer.message);
  }
}
