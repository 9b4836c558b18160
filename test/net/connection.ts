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

/** Shows nothing while requests are on their way. */
export const loadingSign = { waitFor() {}, closeLoadingView() {} };

/** The connections of a client to a scripted server that answers logins. Call `end` after the test. */
export class TestConnection {
  readonly server = new ScriptedServer();
  readonly netMgr = new NetMgr();
  readonly net = this.netMgr.get();
  /** What the log was told of, by its methods. */
  readonly logged = {
    log: vi.spyOn(Log.instance, 'log').mockImplementation(() => {}),
    warn: vi.spyOn(Log.instance, 'warn').mockImplementation(() => {}),
    error: vi.spyOn(Log.instance, 'error').mockImplementation(() => {}),
  };
  readonly enterGame = vi.fn(async (_isReconnect: boolean) => true);
  readonly serverGameConfig = { isWss: 0 };
  /** What the server does with a login. */
  onLogin: (socket: ScriptedSocket, request: Arrival) => void = (socket, request) =>
    socket.answer(request, ['CmdPlayerLoginRspMsg', { playerId: 7 }]);
  /** What it does with every other request. */
  onRequest: (socket: ScriptedSocket, request: Arrival) => void = () => {};

  host = 'localhost';
  /** In the cache from when he is in the game. */
  player: CmdPlayerVO | undefined = { playerId: 7 } as CmdPlayerVO;

  constructor() {
    vi.stubGlobal('WebSocket', this.server.Socket);
    setDeviceTime(() => timers.now);
    this.server.onRequest = (socket, request) => {
      if (request.name === 'CmdPlayerLoginReqMsg') this.onLogin(socket, request);
      else this.onRequest(socket, request);
    };
    DI.CacheMgr = new CacheMgr();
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
        getAllServerInfoById: async (id: number) => ({ hosts: { host_default: this.host }, port: 8000 + id }),
      },
    } as never;
  }

  /** A client that is connected and logged in. */
  static async open(): Promise<TestConnection> {
    Schema.current ??= new Schema(schemaText);
    await ProtoMgr.get().protoCoder.init();
    const connection = new TestConnection();
    await during(connection.net.connectServer());
    await during(connection.logIn());
    return connection;
  }

  async logIn(): Promise<object> {
    const rsp = await this.net.sendNow(new RequestPlayerLogin({ extra: 'secret token' }));
    return rsp ? { rsp } : { errMsg: 'error' };
  }

  async end(): Promise<void> {
    await during(this.netMgr.onClose());
    FW.FWEvent.eventProxy.removeAll();
    NetSocket.msgEventProxy.removeAll();
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  }
}

/** Lets the host's time pass, from one timer to the next, with all that follows from each. */
export async function pass(ms: number): Promise<void> {
  const end = timers.now + ms;
  await settled();
  while (timers.now < end) {
    timers.turn(Math.min(timers.nextAt, end) - timers.now);
    await settled();
  }
}

/** Lets time pass until a promise has settled. */
export async function during<Result>(promise: Promise<Result>): Promise<Result> {
  let isSettled = false;
  const settle = () => {
    isSettled = true;
  };
  promise.then(settle, settle);
  await settled();
  while (!isSettled) await pass(10);
  return promise;
}

/** Everything that had to follow has followed. */
function settled(): Promise<void> {
  return new Promise(resolve => setImmediate(resolve));
}
