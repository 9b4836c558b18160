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

/** Milliseconds that the server has for an answer. */
const sendTimeOut = 30_000;
/** The same where the connection may be dead. */
const doubtfulTime = 1500;
/**
 * In so many steps the time for an answer runs out. After a long frame the answer may be there already, and is read only
 * between two of them.
 */
const waitingSteps = 5;
/** Milliseconds without a request after which the server is told that the client is still there. */
const heartbeatTime = 15_000;

/** While the socket is busy with earlier bytes, a request tries again after this many milliseconds, so many times. */
const busyRetryDelay = 10;
const busyAttempts = 100;

/** Maximum number of times a request is sent while its answers are lost or can't be read. */
const maxAttempts = 3;

export const loginName = 'CmdPlayerLoginReqMsg';
export const playerDataName = 'CmdPlayerDataReqMsg';
const heartbeatName = 'CmdHeartBeatReqMsg';

/** What a sender needs of its connection. */
interface Line {
  readonly socket: SocketUtil;
  /** Whether the server would take a request now. */
  isOpen(): boolean;
  /** Told when a request could not be sent, or was not answered in time. */
  onTrouble(cause: 'sendErrorReconnect' | 'sendTimeOutReconnect'): void;
  /** Told when a request fails that the server has carried out, since its answer can't be read. */
  onAnswerLost(): void;
}

/**
 * Sends the requests of a connection one at a time: the next one leaves when the answer to the last has been dealt
 * with. When nothing is left to send, it keeps the connection alive.
 *
 * It runs on the host's timers, so that requests go on while the page is hidden.
 */
export class RequestSender extends ScriptObject {
  /** The number of the last request. A connection never gives one out twice. */
  clientIndex = 0;

  /** What waits to be sent, in its order. */
  private tlRequest: NetworkRequest[] = [];
  /** What was sent and waits for its answer, by its number. */
  private readonly tmSendRequest = new Map<number, NetworkRequest>();
  /** Names of requests that failed without an answer. The next one of that name is sent only once. */
  private readonly unanswered = new Set<string>();

  /** Milliseconds that the server has for its next answer. */
  private patience = sendTimeOut;
  /** Until a heartbeat has told the time. It goes before anything that is asked for the first time. */
  private isClockInDoubt = false;

  private answerTimer: ClockTimer | undefined;
  private heartbeatTimer: ClockTimer | undefined;
  private busyTimer: ClockTimer | undefined;

  constructor(private readonly line: Line) {
    super();
  }

  /** Makes the record of a request. It has no number when the request can't be sent at all. */
  pack<Answer>(request: RequestMsg<unknown, Answer>, append?: Body<CmdClientAppendData>): NetworkRequest {
    const record = new NetworkRequest();
    const data = this.createCmdClientData(request, append);
    record.packageRequest(data ? this.clientIndex : 0, data ?? new Uint8Array(0), request as RequestMsg);
    return record;
  }

  /** Sends it when all before it are done. */
  queue(record: NetworkRequest): void {
    this.tlRequest.push(record);
    this.sendNext();
  }

  /** Sends it past the queue. It fails when it can't leave at once. */
  sendAtOnce(record: NetworkRequest): void {
    const code = this.transmit(record);
    if (code === SendCode.sent) return;
    record.reject();
    if (code !== SendCode.busy) this.line.onTrouble('sendErrorReconnect');
  }

  /** Sends what comes next, if it may leave now. */
  sendNext(attempt = 1): void {
    if (this.tmSendRequest.size || this.busyTimer || !this.line.isOpen()) return;
    this.heartbeatTimer?.stop();
    // What was sent before goes first: the server remembers only its last answers.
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
      this.line.onTrouble('sendErrorReconnect');
    }
  }

  /** The request that a batch answers; it stays the one on its way until `finish`. */
  find(index: number): NetworkRequest | undefined {
    return this.tmSendRequest.get(index);
  }

  /** The request of that name that waits for its answer. */
  findByName(name: string | undefined): NetworkRequest | undefined {
    return [...this.tmSendRequest.values()].find(({ messageName }) => messageName === name);
  }

  /** Names and numbers of the requests that wait for their answers, for the log. */
  describeSent(): string {
    return [...this.tmSendRequest.values()].map(({ messageName, index }) => `${messageName} ${index}`).join();
  }

  /** Lets the next request leave: everybody has heard of the answer to this one. */
  finish(record: NetworkRequest): void {
    const { messageName, index, timeStamp } = record;
    if (messageName === heartbeatName) {
      this.isClockInDoubt = false;
    } else {
      this.log('time:', messageName, index, `${SocketUtil.getNowTime() - timeStamp}毫秒`);
    }
    this.tmSendRequest.delete(index);
    this.unanswered.delete(messageName);
    this.patience = sendTimeOut;
    if (this.tmSendRequest.size) return;
    this.answerTimer?.stop();
    this.sendNext();
  }

  /** Sends a request once more whose answer could not be read. Gives false when that is of no use. */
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

  /** To be told when the device has slept, or its clock was set: the connection may be dead, and the time wrong. */
  timeJumped(): void {
    this.isClockInDoubt = true;
    if (!this.line.isOpen()) return;
    this.patience = doubtfulTime;
    if (this.tmSendRequest.size) this.awaitAnswer();
    else this.sendNext();
  }

  /** Stops everything that runs by itself, while the connection is down. */
  pause(): void {
    this.patience = sendTimeOut;
    this.answerTimer?.stop();
    this.heartbeatTimer?.stop();
    this.busyTimer?.stop();
    this.busyTimer = undefined;
  }

  /**
   * Gets ready to go on over a new socket. What was sent and not answered is sent again, in the same bytes: the server
   * tells by its number what it has carried out already. Only a login and a heartbeat would make no sense there.
   *
   * @returns the requests that fail after their last attempt, although the server may have carried them out
   */
  startOver(): readonly NetworkRequest[] {
    const sent = [...this.tmSendRequest.values()].sort((a, b) => a.index - b.index);
    this.tmSendRequest.clear();
    this.tlRequest.unshift(...sent);
    const repeatable = sent.filter(record => !isForOneSocket(record));
    // Limit the attempts: a request at which the server hangs up would reconnect for ever.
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

  /** Fails what was sent and not answered. */
  clearSendRequest(): void {
    this.fail([...this.tmSendRequest.values()]);
  }

  /** Fails all requests. */
  clearRequest(): void {
    this.fail([...this.tlRequest, ...this.tmSendRequest.values()]);
  }

  /** The request in its envelope, with the next number. */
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
    let steps = waitingSteps;
    const wait = (): void => {
      if (--steps === 0) this.line.onTrouble('sendTimeOutReconnect');
    };
    this.answerTimer?.stop();
    this.answerTimer = timers.after(this.patience / steps, wait, steps);
  }

  private heartbeat(): void {
    if (this.line.isOpen()) this.sendAtOnce(this.pack(new RequestHeartBeat()));
    else this.log('heartbeat fail');
  }
}

/** Whether a request says something of the socket that it is sent over. */
function isForOneSocket({ messageName }: NetworkRequest): boolean {
  return messageName === loginName || messageName === heartbeatName;
}
