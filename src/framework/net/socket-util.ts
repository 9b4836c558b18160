import { deviceTime } from '#platform/time/time';
import { ScriptObject } from '../script-object';
import { Task } from '../task';

/** What a socket tells its owner: the event, a line on its state where something went wrong, and what came with it. */
type SocketOwner = (
  event: 'open' | 'msg' | 'error' | 'close',
  status: string | undefined,
  data?: unknown,
) => void;

/** How the attempt to connect stands. The last two failed before the socket was open. */
export enum ConnectState {
  notCreated = -2,
  pending = -1,
  open = 0,
  error = 1,
  closed = 2,
}

/** What became of a message that was to be sent. */
export enum SendCode {
  sent = 0,
  noSocket = 1,
  notConnected = 2,
  notOpen = 3,
  /** The socket still has bytes to send. Try again a little later. */
  busy = 4,
  failed = 13,
}

const descriptions = [
  'CONNECTING, 正在链接中',
  'OPEN, 已经链接并且可以通讯',
  'CLOSING, 连接正在关闭',
  'CLOSED, 连接已关闭或者没有链接成功',
];

/** Pauses while a socket closes, in milliseconds. */
const closingPauses = [10, 99, 99, 99, 99];

interface Attempt {
  state: ConnectState;
  readonly start: number;
}

const slots = ['onopen', 'onmessage', 'onerror', 'onclose'] as const;

/** Where a host lacks the standard class, it has one of its own. */
const globalNames = ['WebSocket', 'websocket', 'Websocket'] as const;

/**
 * The WebSocket of one connection. Opening it again replaces the socket; what the replaced one still has to say is
 * dropped.
 *
 * ```ts
 * const socket = new SocketUtil('main');
 * socket.setConnectInfo(SocketUtil.getUrlByHost(host, port, true, '/server'), (event, status, data) => …);
 * socket.connect();
 * ```
 */
export class SocketUtil extends ScriptObject {
  /** Whether the socket is open and nobody has given it up. */
  connected = false;
  /** How often it was opened. */
  connectTime = 0;

  private url = '';
  private owner: SocketOwner | undefined;
  private ws: WebSocket | undefined;

  constructor(readonly socketName = 'main') {
    super();
  }

  /** The device's time in milliseconds, by which connections measure. */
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

  /** Starts to connect, and gives what reads how that stands. */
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

  /** Sends one message, unless the socket still has to send earlier ones. */
  send(data: Uint8Array): SendCode {
    const code = this.trySending(data);
    if (code !== SendCode.sent) this.warn('socket send fail', SendCode[code], this.getStatusInfo('send'));
    return code;
  }

  /** Closes the socket. Its owner hears nothing more from it. */
  close(): void {
    this.connected = false;
    this.clearCallback();
    this.closeSocket();
  }

  /** Asks the socket to close. Its owner hears when it has, as if the server had closed it. */
  closeSocket(): void {
    if (this.isSocketClose()) return;
    this.log('===close socket===', this.socketName);
    try {
      this.ws?.close();
    } catch {
      // A socket that can't be closed is as good as closed.
    }
  }

  /** Closes the socket without a word to its owner, and waits a moment for it. */
  async tryCloseSocket(): Promise<void> {
    this.close();
    for (const pause of closingPauses) {
      if (this.isSocketClose()) return;
      await Task.whileHidden.delay(pause);
    }
  }

  /** Hears nothing more from the socket. */
  clearCallback(): void {
    for (const slot of slots) if (this.ws) this.ws[slot] = () => {};
  }

  /** A line on the socket's state; empty without a socket. */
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
    /** Handles an event unless the socket has been replaced. */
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
      if (attempt.state === ConnectState.open) this.tell('error', event);
      else this.giveUp(attempt, ConnectState.error);
    });
    ws.onclose = on('onclose', event => {
      this.clearCallback();
      this.connected = false;
      if (attempt.state === ConnectState.open) this.tell('close', event);
      else this.giveUp(attempt, ConnectState.closed);
    });
  }

  private tell(event: 'error' | 'close', data: Event): void {
    this.log(`ws on${event}:`, this.url);
    this.owner?.(event, this.getStatusInfo(`on${event}`), data);
  }

  private giveUp(attempt: Attempt, state: ConnectState): void {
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
      // Some hosts take only a whole buffer.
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
