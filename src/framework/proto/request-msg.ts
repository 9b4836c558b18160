import type { Body } from './messages';

/**
 * A request to a game server: what is asked, and who is told of the outcome. There is a class for each request
 * of the protocol. Build one at the point of sending:
 *
 * ```ts
 * const answer = await DI.Net.send(new RequestMailRead({ mailId: [id] }, this, rsp => this.markRead(rsp)));
 * if (answer) …
 * ```
 *
 * Waiting never fails: it ends with the answer, or with nothing once `failure` has run.
 */
export abstract class RequestMsg<Request = unknown, Answer = unknown> {
  constructor(
    /** The fields of the request. Without any, an empty message is sent. */
    readonly cmdReqMsg?: Body<Request>,
    readonly caller?: object,
    readonly success?: (answer: Answer) => void,
    readonly failure?: (reason: null) => void,
  ) {}

  /** The full name of the request's message. */
  abstract getReqMsgProtoName(): string;
}
