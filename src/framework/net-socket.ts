import { EventProxy } from './event-proxy';

/**
 * What goes with each event of the socket message hub. Whoever raises an event there adds its name:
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
 * The hub on which all game connections raise what they receive, each message under its name.
 *
 * ```ts
 * NetSocket.msgEventProxy.addListener('CmdPayBC', this, this.onPay);
 * ```
 */
export class NetSocket {
  static readonly msgEventProxy = new EventProxy<SocketEvents>();
}
