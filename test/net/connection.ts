/*
 * Connects the real `NetMgr` to a scripted server in place of a WebSocket, with small substitutes
 * for the services around it. `TestConnection.open` connects and logs in, tests then change the
 * public fields to script the server, and `end` takes the global changes back. Time stands still
 * unless a test moves it, so whatever waits for a timer needs `pass` or `during`.
 */
import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventCenter } from '#app/controller/di-event-center';
import type { CmdPlayerVO } from '#app/generated/messages';
import { RequestPlayerLogin } from '#app/generated/requests';
import { CacheMgr } from '#app/net/cache-mgr';
import { NetMgr } from '#app/net/net-mgr';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { NetSocket } from '#framework/net-socket';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { setDeviceTime, timers } from '#platform/time/time';
import { schemaText } from '#protobuf/generated/schema';
import { type Arrival, ScriptedServer, type ScriptedSocket } from './scripted-server';

/** A loading indicator that shows nothing. */
export const loadingSign = { waitFor() {}, closeLoadingView() {} };

/** A client's connection to a scripted server that answers logins. Call `end` after the test. */
export class TestConnection {
  readonly server = new ScriptedServer();
  /**
   * Fields are set in the order of their declaration, so `netMgr` must stay above `net`.
   */
  readonly netMgr = new NetMgr();
  readonly net = this.netMgr.get();
  /** Spies on the methods of the log. */
  readonly logged = {
    log: vi.spyOn(Log.instance, 'log').mockImplementation(() => {}),
    warn: vi.spyOn(Log.instance, 'warn').mockImplementation(() => {}),
    error: vi.spyOn(Log.instance, 'error').mockImplementation(() => {}),
  };
  readonly enterGame = vi.fn(async (_isReconnect: boolean) => true);
  /**
   * The models below hold this same object, so a test can change it even after the constructor has
   * run.
   */
  readonly serverGameConfig = { isWss: 0 };
  /** The server's reaction to a login. */
  onLogin: (socket: ScriptedSocket, request: Arrival) => void = (socket, request) =>
    socket.answer(request, ['CmdPlayerLoginRspMsg', { playerId: 7 }]);
  /** The server's reaction to all other requests. */
  onRequest: (socket: ScriptedSocket, request: Arrival) => void = () => {};

  host = 'localhost';
  /** The player's record in the cache, as after entering the game. */
  player: CmdPlayerVO | undefined = { playerId: 7 } as CmdPlayerVO;

  constructor() {
    // Has to happen before the first connection, which would otherwise open a real socket.
    vi.stubGlobal('WebSocket', this.server.Socket);
    // The device's time follows the timers, so both move together when a test advances them.
    setDeviceTime(() => timers.now);
    // The reactions are looked up for each request, so a test can replace `onLogin` or `onRequest`
    // at any moment, also between two logins.
    this.server.onRequest = (socket, request) => {
      if (request.name === 'CmdPlayerLoginReqMsg') this.onLogin(socket, request);
      else this.onRequest(socket, request);
    };
    DI.CacheMgr = new CacheMgr();
    // Reads the field on each call. A test that sets `player` to undefined thus gets a client that
    // hasn't entered the game.
    DI.CacheMgr.getCmdPlayer = () => this.player;
    DI.DIEvent = DIEventCenter.instance;
    DI.CtrlMgr = { CtrlLoading: loadingSign } as never;
    DI.SDKMgr = { getSDK: () => undefined } as never;
    DI.ModelMgr = {
      ModelLord: {},
      ModelLogin: { playerLogin: () => this.logIn(), enterGame: this.enterGame },
      ModelPublicData: { serverBackstageData: { serverGameConfig: this.serverGameConfig } },
      ModelServer: {
        serverId: 1,
        // The host is read late too, and the port follows from the id: server 1 is at 8001.
        getAllServerInfoById: async (id: number) => ({ hosts: { host_default: this.host }, port: 8000 + id }),
      },
    } as never;
  }

  /** Connects and logs in. */
  static async open(): Promise<TestConnection> {
    Schema.current ??= new Schema(schemaText);
    await ProtoMgr.get().protoCoder.init();
    const connection = new TestConnection();
    await during(connection.net.connectServer());
    await during(connection.logIn());
    return connection;
  }

  async logIn(): Promise<object> {
    // A missing answer becomes an object with `errMsg`, so callers can tell it from a login by the
    // lack of `rsp`.
    const rsp = await this.net.sendNow(new RequestPlayerLogin({ extra: 'secret token' }));
    return rsp ? { rsp } : { errMsg: 'error' };
  }

  async end(): Promise<void> {
    // The connection closes while the stubs are still in place. Only then do the listeners, spies
    // and globals go.
    await during(this.netMgr.onClose());
    FW.FWEvent.eventProxy.removeAll();
    NetSocket.msgEventProxy.removeAll();
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  }
}

/** Advances the clock timer by timer, with pending promises after each. */
export async function pass(ms: number): Promise<void> {
  const end = timers.now + ms;
  await settled();
  while (timers.now < end) {
    // Stops at each timer on the way, but not beyond the end. From 0 to 100 with timers at 30 and
    // 120, it moves by 30 and then by 70.
    timers.turn(Math.min(timers.nextAt, end) - timers.now);
    await settled();
  }
}

/** Advances the clock until a promise has settled. */
export async function during<Result>(promise: Promise<Result>): Promise<Result> {
  let isSettled = false;
  const settle = () => {
    isSettled = true;
  };
  // Both outcomes end the loop. A rejection is handled here but still reaches the caller through
  // the returned promise.
  promise.then(settle, settle);
  await settled();
  while (!isSettled) await pass(10);
  return promise;
}

/** Waits for pending promises. */
function settled(): Promise<void> {
  // An immediate runs only after the queue of promise callbacks is empty, including those that
  // they add themselves.
  return new Promise(resolve => setImmediate(resolve));
}
