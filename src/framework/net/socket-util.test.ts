/*
 * Drives `SocketUtil` with a fake WebSocket in place of the global class. The tests raise the
 * socket's events by hand and compare what reaches the owner, the state of the attempt and the
 * codes that `send` returns. Each test starts with a new `SocketUtil` that has its address and
 * owner but no socket yet.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { timers } from '#platform/time/time';
import { Log } from '../log';
import { ConnectState, SendCode, SocketUtil } from './socket-util';

/** A WebSocket whose events the test raises. */
class FakeSocket {
  static made: FakeSocket[] = [];

  readyState = 0;
  bufferedAmount = 0;
  onopen!: (event: object) => void;
  onmessage!: (event: { data: unknown }) => void;
  onerror!: (event: object) => void;
  onclose!: (event: object) => void;
  readonly send = vi.fn();

  constructor() {
    FakeSocket.made.push(this);
  }

  open(): void {
    this.readyState = 1;
    this.onopen({});
  }

  /**
   * Only begins to close: `readyState` stays at 2 and `onclose` isn't raised, so `tryCloseSocket`
   * doesn't see the 3 it waits for.
   */
  close(): void {
    this.readyState = 2;
  }
}

const owner = vi.fn();
let socket: SocketUtil;

beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) {
    vi.spyOn(Log.instance, method).mockImplementation(() => {});
  }
  // `SocketUtil` looks up the class on every connect, so replacing the global here is early
  // enough, even though the module is already imported.
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.made = [];
  owner.mockClear();
  socket = new SocketUtil();
  socket.setConnectInfo(SocketUtil.getUrlByHost('localhost', 80, false, '/server'), owner);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** Connects. Returns the fake socket and a function that returns the state of the connection attempt. */
function connect() {
  const readState = socket.connect();
  return { ws: FakeSocket.made.at(-1)!, readState };
}

test('the owner is notified of the open socket, its messages and its end', () => {
  const { ws, readState } = connect();
  // Arrives before the socket is open, so it is logged and dropped. The empty buffer further down
  // is dropped, too.
  ws.onmessage({ data: new ArrayBuffer(1) });
  expect([readState(), owner.mock.calls]).toEqual([ConnectState.pending, []]);
  ws.open();
  ws.onmessage({ data: new Uint8Array([1, 2]).buffer });
  ws.onmessage({ data: new ArrayBuffer(0) });
  ws.onclose({});
  expect(owner.mock.calls).toEqual([
    ['open', undefined, {}],
    ['msg', undefined, new Uint8Array([1, 2])],
    ['close', expect.stringContaining('ws onclose readyState:1'), {}],
  ]);
  expect(socket.connected).toBe(false);
});

test.each([
  ['onerror', ConnectState.error],
  ['onclose', ConnectState.closed],
] as const)('%s before the socket is open is for the one who connects', (event, state) => {
  const { ws, readState } = connect();
  ws[event]({});
  // The failed attempt has replaced the handlers with empty ones, so this late opening changes
  // neither the state nor the owner's calls.
  ws.open();
  expect([readState(), owner.mock.calls]).toEqual([state, []]);
});

test('events of a replaced socket are ignored', () => {
  const { ws } = connect();
  // Connecting again puts empty handlers on the old socket. The original is kept here to show that
  // it also ignores events by itself, by comparing its socket with the current one.
  const { onclose } = ws;
  connect().ws.open();
  onclose({});
  expect([socket.connected, owner.mock.calls.length]).toEqual([true, 1]);
});

test("a socket that can't be created is reported at once", () => {
  vi.stubGlobal('WebSocket', () => {
    throw new Error('no sockets here');
  });
  expect(socket.connect()()).toBe(ConnectState.notCreated);
});

test('a message is sent whole or refused with the reason', () => {
  // A view of the middle of a larger buffer: sending its `buffer` directly would transmit 9, 1, 2,
  // 9 instead of 1, 2.
  const bytes = new Uint8Array([9, 1, 2, 9]).subarray(1, 3);
  expect(socket.send(bytes)).toBe(SendCode.noSocket);
  const { ws } = connect();
  expect(socket.send(bytes)).toBe(SendCode.notConnected);
  ws.open();
  ws.bufferedAmount = 5;
  expect(socket.send(bytes)).toBe(SendCode.busy);
  ws.bufferedAmount = 0;
  expect(socket.send(bytes)).toBe(SendCode.sent);
  expect(ws.send).toHaveBeenCalledExactlyOnceWith(new Uint8Array([1, 2]).buffer);
  ws.readyState = 3;
  expect(socket.send(bytes)).toBe(SendCode.notOpen);
});

test('closing waits for the socket, but has a timeout', async () => {
  const { ws } = connect();
  ws.open();
  const closed = vi.fn();
  socket.tryCloseSocket().then(closed);
  // The delays start one after another, so each needs its own turn, and `setImmediate` lets the
  // loop go on to the next. After these four, 307 ms have passed and the fifth delay still holds
  // the promise back.
  for (const pause of [10, 99, 99, 99]) {
    timers.turn(pause);
    await new Promise(setImmediate);
  }
  expect(closed).not.toHaveBeenCalled();
  timers.turn(99);
  await new Promise(setImmediate);
  expect(closed).toHaveBeenCalledOnce();
  expect(owner).toHaveBeenCalledExactlyOnceWith('open', undefined, {});
});
