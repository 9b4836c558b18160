import type { CmdClientAppendData } from '#app/generated/messages';
import { RequestHeartBeat } from '#app/generated/requests';
import { SendCode, SocketUtil } from '#framework/net/socket-util';
import type { Body, MessageName } from '#framework/proto/messages';
import { NetworkRequest } from '#framework/proto/network-request';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import type { RequestMsg } from '#framework/proto/request-msg';
import { ScriptObject } from '#framework/script-object';
import type { ClockTimer } from '#platform/time/clock';
import { timers } from '#platform/time/time';

/** Milliseconds before a request without an answer times out. */
const sendTimeOut = 30_000;
/** Timeout while the connection may be dead, in milliseconds. */
const suspectTimeout = 1500;
/**
 * The timeout runs in this many steps. After a long frame an answer may have arrived already; the client reads it
 * between two steps.
 */
const timeoutSteps = 5;
/** Milliseconds without a request before a heartbeat is sent. */
const heartbeatTime = 15_000;

/** While the socket's buffer is full, a request is retried after this many milliseconds, up to `busyAttempts` times. */
const busyRetryDelay = 10;
const busyAttempts = 100;

/** Maximum number of times a request is sent while its answers are lost or can't be read. */
const maxAttempts = 3;

export const loginName = 'CmdPlayerLoginReqMsg';
export const playerDataName = 'CmdPlayerDataReqMsg';
const heartbeatName = 'CmdHeartBeatReqMsg';

/** The part of a connection that a sender uses. */
interface SenderConnection {
  readonly socket: SocketUtil;
  /** Whether the server accepts requests now. */
  isOpen(): boolean;
  /** Called when a request could not be sent or has timed out. */
  onConnectionError(cause: 'sendErrorReconnect' | 'sendTimeOutReconnect'): void;
  /** Called when a request fails although the server has carried it out, since its answer can't be read. */
  onAnswerLost(): void;
}

/**
 * Sends the requests of a connection one at a time: each after the answer to the last has been handled. Sends
 * heartbeats while there are no requests.
 *
 * Runs on the host's timers, so that requests go on while the page is hidden.
 */
export class RequestSender extends ScriptObject {
  /** Number of the last request. Never reused on a connection. */
  clientIndex = 0;

  /** Queue of unsent requests. */
  private tlRequest: NetworkRequest[] = [];
  /** Sent requests without an answer, by number. */
  private readonly tmSendRequest = new Map<number, NetworkRequest>();
  /** Names of requests that failed without an answer. The next one of that name is sent only once. */
  private readonly unanswered = new Set<string>();

  /** Milliseconds before the next answer times out. */
  private answerTimeout = sendTimeOut;
  /**
   * Whether the device's time may be wrong. The next request is then preceded by a heartbeat, whose answer sets the
   * time.
   */
  private isClockInDoubt = false;

  private answerTimer: ClockTimer | undefined;
  private heartbeatTimer: ClockTimer | undefined;
  private busyTimer: ClockTimer | undefined;

  constructor(private readonly line: SenderConnection) {
    super();
  }

  /** Encodes a request. Its number is 0 if it can't be encoded. */
  pack<Answer>(request: RequestMsg<unknown, Answer>, append?: Body<CmdClientAppendData>): NetworkRequest {
    const record = new NetworkRequest();
    const data = this.createCmdClientData(request, append);
    record.packageRequest(data ? this.clientIndex : 0, data ?? new Uint8Array(0), request as RequestMsg);
    return record;
  }

  /** Sends a request after all earlier ones. */
  queue(record: NetworkRequest): void {
    this.tlRequest.push(record);
    this.sendNext();
  }

  /** Sends a request past the queue. It fails if it can't be sent at once. */
  sendAtOnce(record: NetworkRequest): void {
    const code = this.transmit(record);
    if (code === SendCode.sent) return;
    record.reject();
    if (code !== SendCode.busy) this.line.onConnectionError('sendErrorReconnect');
  }

  /** Sends the next request of the queue, if possible now. */
  sendNext(attempt = 1): void {
    if (this.tmSendRequest.size || this.busyTimer || !this.line.isOpen()) return;
    this.heartbeatTimer?.stop();
    // Requests that are sent again go before the heartbeat: the server caches only its last answers.
    const isHeartbeatDue = this.isClockInDoubt && !this.tlRequest[0]?.sendCount;
    if (isHeartbeatDue && this.tlRequest[0]?.messageName !== heartbeatName) {
      this.tlRequest.unshift(this.pack(new RequestHeartBeat()));
    }
    const [record] = this.tlRequest;
    if (!record) {
      this.heartbeatTimer = timers.after(heartbeatTime, () => this.heartbeat());
      return;
    }
    if (attempt > 1) this.warn('再次发送:', record.messageName, `time:${attempt}`);
    const code = this.transmit(record);
    if (code === SendCode.sent) {
      this.tlRequest.shift();
    } else if (code === SendCode.busy && attempt < busyAttempts) {
      this.busyTimer = timers.after(busyRetryDelay, () => {
        this.busyTimer = undefined;
        this.sendNext(attempt + 1);
      });
    } else {
      this.line.onConnectionError('sendErrorReconnect');
    }
  }

  /** Returns the sent request with this number. It stays pending until `finish`. */
  find(index: number): NetworkRequest | undefined {
    return this.tmSendRequest.get(index);
  }

  /** Returns the pending request with this name. */
  findByName(name: string | undefined): NetworkRequest | undefined {
    return [...this.tmSendRequest.values()].find(({ messageName }) => messageName === name);
  }

  /** Names and numbers of the pending requests, for the log. */
  describeSent(): string {
    return [...this.tmSendRequest.values()].map(({ messageName, index }) => `${messageName} ${index}`).join();
  }

  /** Ends a request whose answer has been handled, and sends the next one. */
  finish(record: NetworkRequest): void {
    const { messageName, index, timeStamp } = record;
    if (messageName === heartbeatName) {
      this.isClockInDoubt = false;
    } else {
      this.log('time:', messageName, index, `${SocketUtil.getNowTime() - timeStamp}毫秒`);
    }
    this.tmSendRequest.delete(index);
    this.unanswered.delete(messageName);
    this.answerTimeout = sendTimeOut;
    if (this.tmSendRequest.size) return;
    this.answerTimer?.stop();
    this.sendNext();
  }

  /** Sends a request again whose answer could not be read. Returns false if that is of no use. */
  askAgain(record: NetworkRequest): boolean {
    if (isForOneSocket(record)) return false;
    if (record.sendCount >= maxAttempts) {
      if (record.messageName !== playerDataName) this.line.onAnswerLost();
      return false;
    }
    this.tmSendRequest.delete(record.index);
    this.tlRequest.unshift(record);
    this.sendNext();
    return true;
  }

  /** Call this when the device has slept or its clock was set: the connection may be dead, and the time wrong. */
  onTimeJump(): void {
    this.isClockInDoubt = true;
    if (!this.line.isOpen()) return;
    this.answerTimeout = suspectTimeout;
    if (this.tmSendRequest.size) this.awaitAnswer();
    else this.sendNext();
  }

  /** Stops all timers while the connection is down. */
  pause(): void {
    this.answerTimeout = sendTimeOut;
    this.answerTimer?.stop();
    this.heartbeatTimer?.stop();
    this.busyTimer?.stop();
    this.busyTimer = undefined;
  }

  /**
   * Prepares for a new socket. Unanswered requests are sent again in the same bytes: by their numbers the server
   * recognises those that it has carried out. Logins and heartbeats fail instead.
   *
   * @returns requests that failed after their last attempt, although the server may have carried them out
   */
  requeueUnanswered(): readonly NetworkRequest[] {
    const sent = [...this.tmSendRequest.values()].sort((a, b) => a.index - b.index);
    this.tmSendRequest.clear();
    this.tlRequest.unshift(...sent);
    const repeatable = sent.filter(record => !isForOneSocket(record));
    // Limit the attempts: a request that makes the server close the connection would reconnect endlessly.
    const lost = repeatable.filter(
      ({ messageName, sendCount }) => sendCount >= (this.unanswered.has(messageName) ? 1 : maxAttempts),
    );
    for (const { messageName, index } of lost) {
      this.error('The server has not answered:', messageName, index);
      this.unanswered.add(messageName);
    }
    this.fail(sent.filter(record => lost.includes(record) || isForOneSocket(record)));
    return lost;
  }

  /** Fails all unanswered requests. */
  clearSendRequest(): void {
    this.fail([...this.tmSendRequest.values()]);
  }

  /** Fails all unsent and unanswered requests. */
  clearRequest(): void {
    this.unanswered.clear();
    this.fail([...this.tlRequest, ...this.tmSendRequest.values()]);
  }

  /** Encodes a request in its envelope, with the next number. */
  private createCmdClientData(
    request: RequestMsg<unknown, never>,
    append?: Body<CmdClientAppendData>,
  ): Uint8Array | undefined {
    const protoMgr = ProtoMgr.get();
    const name = request.getReqMsgProtoName() as MessageName;
    const messageId = protoMgr.getMessageId(name);
    this.assert(messageId !== undefined, `不存在协议 ${name}`);
    const data = messageId !== undefined && protoMgr.encode(name, request.cmdReqMsg as object);
    if (!data) return undefined;
    const appendData = append && protoMgr.encodeDataByName('CmdClientAppendData', append);
    return protoMgr.encode('ClientCmdData', { messageId, clientIndex: ++this.clientIndex, data, appendData });
  }

  private fail(records: readonly NetworkRequest[]): void {
    this.tlRequest = this.tlRequest.filter(each => !records.includes(each));
    for (const record of records) this.tmSendRequest.delete(record.index);
    for (const record of records) record.reject();
  }

  private transmit(record: NetworkRequest): SendCode {
    const { messageName, index } = record;
    this.heartbeatTimer?.stop();
    record.timeStamp = SocketUtil.getNowTime();
    const code = this.line.socket.send(record.data);
    if (code !== SendCode.sent) {
      this.log(`send fail: ${messageName} index:${index} code:${code}`);
      return code;
    }
    this.tmSendRequest.set(index, record);
    record.sendFinish();
    if (messageName !== heartbeatName) this.log('send:', messageName, index);
    this.awaitAnswer();
    return code;
  }

  private awaitAnswer(): void {
    let steps = timeoutSteps;
    const wait = (): void => {
      if (--steps === 0) this.line.onConnectionError('sendTimeOutReconnect');
    };
    this.answerTimer?.stop();
    this.answerTimer = timers.after(this.answerTimeout / steps, wait, steps);
  }

  private heartbeat(): void {
    if (this.line.isOpen()) this.sendAtOnce(this.pack(new RequestHeartBeat()));
    else this.log('heartbeat fail');
  }
}

/** Whether a request only makes sense on the socket that it was sent over. */
function isForOneSocket({ messageName }: NetworkRequest): boolean {
  return messageName === loginName || messageName === heartbeatName;
}
