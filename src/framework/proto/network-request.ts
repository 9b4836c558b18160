import { guarded } from '#platform/guarded';
import type { RequestMsg } from './request-msg';

/** One request on its way: the bytes that are sent, again if need be, and the wait for its answer. */
export class NetworkRequest<Answer = unknown> {
  /** The number that the answer names. A request that is sent again keeps it. */
  index = 0;
  messageName = '';
  /** The envelope with the request in it. */
  data: Uint8Array = new Uint8Array(0);
  /** When it was last sent, in milliseconds. */
  timeStamp = 0;
  /** How often the socket has taken it. */
  sendCount = 0;
  request: RequestMsg<unknown, Answer> | undefined;

  /** Ends with the answer, or with nothing when there is none. It never fails. */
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

  /** Hands the answer to the sender. Only the first call of this and {@link reject} counts. */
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
