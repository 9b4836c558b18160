import { deviceTime } from '#platform/time/time';
import { ScriptObject } from '../script-object';
import { Task } from '../task';

/** Called with the socket's events. `status` describes the socket's state after an error or a close. */
type SocketOwner = (
  event: 'open' | 'msg' | 'error' | 'close',
  status: string | undefined,
  data?: unknown,
) => void;

/** State of a connection attempt. `error` and `closed`: it failed before the socket was open. */
export enum ConnectState {
  notCreated = -2,
  pending = -1,
  open = 0,
  error = 1,
  closed = 2,
}

/** Outcome of sending a message. */
export enum SendCode {
  sent = 0,
  noSocket = 1,
  notConnected = 2,
  notOpen = 3,
  /** The socket still has unsent bytes. Retry a little later. */
  busy = 4,
  failed = 13,
}

const descriptions = [
  'CONNECTING, 正在链接中',
  'OPEN, 已经链接并且可以通讯',
  'CLOSING, 连接正在关闭',
  'CLOSED, 连接已关闭或者没有链接成功',
];

/** Delays between the checks whether a closing socket has closed, in milliseconds. */
const closeCheckDelays = [10, 99, 99, 99, 99];

interface Attempt {
  state: ConnectState;
  readonly start: number;
}

const slots = ['onopen', 'onmessage', 'onerror', 'onclose'] as const;

/** Some hosts lack the standard class and have their own. */
const globalNames = ['WebSocket', 'websocket', 'Websocket'] as const;

/**
 * The WebSocket of one connection. Connecting again replaces the socket; later events of the old one are ignored.
 *
 * ```ts
 * const socket = new SocketUtil('main');
 * socket.setConnectInfo(SocketUtil.getUrlByHost(host, port, true, '/server'), (event, status, data) => …);
 * socket.connect();
 * ```
 */
export class SocketUtil extends ScriptObject {
  /** Whether the socket is open and the client hasn't closed it. */
  connected = false;
  /** Number of connection attempts. */
  connectTime = 0;

  private url = '';
  private owner: SocketOwner | undefined;
  private ws: WebSocket | undefined;

  constructor(readonly socketName = 'main') {
    super();
  }

  /** Device time in milliseconds, which connections use for their measurements. */
  static getNowTime(): number {
    return deviceTime();
  }

  static getUrlByHost(host: string, port: number, isSecure: boolean, path = ''): string {
    return `${isSecure ? 'wss' : 'ws'}://${host}:${port}${path}`;
  }

  setConnectInfo(url: string, owner: SocketOwner): void {
    this.url = url;
    this.owner = owner;
  }

  /** Opens a new socket. Returns a function that returns the state of this attempt. */
  connect(): () => ConnectState {
    this.clearCallback();
    this.connected = false;
    this.connectTime++;
    const attempt: Attempt = { state: ConnectState.pending, start: SocketUtil.getNowTime() };
    try {
      const ws = createSocket(this.url);
      this.log(this.url);
      this.listen(ws, attempt);
      this.ws = ws;
    } catch (error) {
      this.error('socket创建失败, new wSocket error:', this.url);
      this.error(error);
      attempt.state = ConnectState.notCreated;
    }
    return () => attempt.state;
  }

  isSocketConnected(): boolean {
    return this.connected && this.ws?.readyState === 1;
  }

  isSocketClose(): boolean {
    return !this.ws || this.ws.readyState === 3;
  }

  /** Sends one message, unless the socket still has unsent bytes. */
  send(data: Uint8Array): SendCode {
    const code = this.trySending(data);
    if (code !== SendCode.sent) this.warn('socket send fail', SendCode[code], this.getStatusInfo('send'));
    return code;
  }

  /** Closes the socket without notifying its owner. */
  close(): void {
    this.connected = false;
    this.clearCallback();
    this.closeSocket();
  }

  /** Closes the socket. Its owner is notified as if the server had closed it. */
  closeSocket(): void {
    if (this.isSocketClose()) return;
    this.log('===close socket===', this.socketName);
    try {
      this.ws?.close();
    } catch {
      // If closing fails, the socket is unusable anyway.
    }
  }

  /** Closes the socket without notifying its owner, and waits up to 0.4 seconds until it has closed. */
  async tryCloseSocket(): Promise<void> {
    this.close();
    for (const pause of closeCheckDelays) {
      if (this.isSocketClose()) return;
      await Task.whileHidden.delay(pause);
    }
  }

  /** Ignores all further events of the socket. */
  clearCallback(): void {
    for (const slot of slots) if (this.ws) this.ws[slot] = () => {};
  }

  /** Describes the socket's state for the log. Empty without a socket. */
  getStatusInfo(label: string): string {
    if (!this.ws) return '';
    const { readyState, bufferedAmount } = this.ws;
    const description = descriptions[readyState] ?? `readyState error:${readyState}`;
    const { connectTime } = this;
    return `ws ${label} readyState:${readyState} bufferedAmount:${bufferedAmount} connectTime:${connectTime} ${description}`;
  }

  override destroy(): void {
    this.close();
    this.owner = undefined;
    super.destroy();
  }

  private listen(ws: WebSocket, attempt: Attempt): void {
    /** Wraps a handler so that it ignores events of a replaced socket. */
    const on = <Data>(name: string, handle: (data: Data) => void) => {
      return (data: Data): void => {
        if (this.ws === ws) handle(data);
        else this.error(`${name} !isThisSocket`);
      };
    };
    ws.onopen = on('onopen', event => {
      this.log(`socket连接耗时:${SocketUtil.getNowTime() - attempt.start} 毫秒`, this.url);
      this.connected = true;
      attempt.state = ConnectState.open;
      this.owner?.('open', undefined, event);
    });
    ws.onmessage = on('onmessage', ({ data }: MessageEvent<ArrayBuffer | undefined>) => {
      if (attempt.state !== ConnectState.open) this.error('onmessage ws not open');
      else if (!data?.byteLength) this.error('socket message data null');
      else this.owner?.('msg', undefined, new Uint8Array(data));
    });
    ws.onerror = on('onerror', event => {
      if (ws.readyState !== 1) this.connected = false;
      if (attempt.state === ConnectState.open) this.notifyOwner('error', event);
      else this.failAttempt(attempt, ConnectState.error);
    });
    ws.onclose = on('onclose', event => {
      this.clearCallback();
      this.connected = false;
      if (attempt.state === ConnectState.open) this.notifyOwner('close', event);
      else this.failAttempt(attempt, ConnectState.closed);
    });
  }

  private notifyOwner(event: 'error' | 'close', data: Event): void {
    this.log(`ws on${event}:`, this.url);
    this.owner?.(event, this.getStatusInfo(`on${event}`), data);
  }

  private failAttempt(attempt: Attempt, state: ConnectState): void {
    this.clearCallback();
    this.error('ws not open', ConnectState[state]);
    attempt.state = state;
  }

  private trySending(data: Uint8Array): SendCode {
    const { ws } = this;
    if (!ws) return SendCode.noSocket;
    if (!this.connected) return SendCode.notConnected;
    if (ws.readyState !== 1) return SendCode.notOpen;
    if (ws.bufferedAmount > 0) return SendCode.busy;
    try {
      // Some hosts accept only a whole buffer, not a view.
      ws.send(data.slice().buffer);
      return SendCode.sent;
    } catch (error) {
      this.error(error);
      return SendCode.failed;
    }
  }
}

function createSocket(url: string): WebSocket {
  const name = globalNames.find(each => each in globalThis) ?? 'WebSocket';
  const PlatformSocket: typeof WebSocket = Reflect.get(globalThis, name);
  const ws = new PlatformSocket(url);
  ws.binaryType = 'arraybuffer';
  return ws;
}
