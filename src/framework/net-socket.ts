import { EventProxy } from './event-proxy';

/**
 * Arguments of the events on {@link NetSocket.msgEventProxy}. To raise another event there, declare it:
 *
 * ```ts
 * declare module './net-socket' {
 *   interface SocketEvents {
 *     reconnectOK: [];
 *   }
 * }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface SocketEvents {}

/**
 * Event hub of all game connections. Every received message is raised here under its name.
 *
 * ```ts
 * NetSocket.msgEventProxy.addListener('CmdPayBC', this, this.onPay);
 * ```
 */
export class NetSocket {
  static readonly msgEventProxy = new EventProxy<SocketEvents>();
}
