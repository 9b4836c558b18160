import type { Body } from './messages';

/**
 * A request to a game server with its callbacks. There is a subclass for each request of the protocol:
 *
 * ```ts
 * const answer = await DI.Net.send(new RequestMailRead({ mailId: [id] }, this, rsp => this.markRead(rsp)));
 * if (answer) …
 * ```
 *
 * The promise of `send` never rejects. If the request fails, `failure` is called and the promise resolves to
 * `undefined`.
 */
export abstract class RequestMsg<Request = unknown, Answer = unknown> {
  constructor(
    /** The request's fields. Default: an empty message. */
    readonly cmdReqMsg?: Body<Request>,
    readonly caller?: object,
    readonly success?: (answer: Answer) => void,
    readonly failure?: (reason: null) => void,
  ) {}

  /** Returns the full name of the request's message. */
  abstract getReqMsgProtoName(): string;
}
