import { guarded } from '#platform/guarded';
import type { RequestMsg } from './request-msg';

/** A pending request: its bytes, for sending it again if necessary, and the promise of its answer. */
export class NetworkRequest<Answer = unknown> {
  /** Number by which the answer refers to the request. Stays the same when the request is sent again. */
  index = 0;
  messageName = '';
  /** The encoded envelope with the request. */
  data: Uint8Array = new Uint8Array(0);
  /** Time of the last sending, in milliseconds. */
  timeStamp = 0;
  /** Number of times that the socket has accepted the request. */
  sendCount = 0;
  request: RequestMsg<unknown, Answer> | undefined;

  /** Resolves to the answer, or to `undefined` if there is none. Never rejects. */
  readonly promise: Promise<Answer | undefined>;

  private end!: (answer: Answer | undefined) => void;
  private isSettled = false;

  constructor() {
    this.promise = new Promise(resolve => {
      this.end = resolve;
    });
  }

  packageRequest(index: number, data: Uint8Array, request: RequestMsg<unknown, Answer>): void {
    this.index = index;
    this.data = data;
    this.request = request;
    this.messageName = request.getReqMsgProtoName();
  }

  sendFinish(): void {
    this.sendCount++;
  }

  /** Passes the answer to the sender. Only the first call of this or {@link reject} counts. */
  resolve(answer: Answer): void {
    this.settle(answer, request => request.success?.call(request.caller, answer));
  }

  reject(reason: null = null): void {
    this.settle(undefined, request => request.failure?.call(request.caller, reason));
  }

  private settle(answer: Answer | undefined, tell: (request: RequestMsg<unknown, Answer>) => void): void {
    if (this.isSettled) return;
    this.isSettled = true;
    const { request } = this;
    if (request) guarded(() => tell(request));
    this.end(answer);
  }
}
