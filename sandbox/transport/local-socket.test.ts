/*
 * Runs the client's network code against a sandbox world in the same process, by replacing the
 * global `WebSocket` with a local one. `LocalConnection` logs in, enters the game and can cut its
 * socket at a chosen moment. The main test does so while a request is being handled, and checks
 * that the client still gets its answer and the player pays once.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import {
  RequestGuideSave,
  RequestMailDelete,
  RequestPlayerData,
  RequestPlayerLogin,
} from '#app/generated/requests';
import { CacheMgr } from '#app/net/cache-mgr';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { rules } from '#sandbox/core/all-rules';
import { enterAsNewRole, testWorld } from '#sandbox/core/test-client';
import { schema } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { during, pass, TestConnection } from '#test/net/connection';
import { localSocket } from './local-socket';

const { gold } = Currency;

/** The client's connection to a world in the same process. */
class LocalConnection extends TestConnection {
  /** Closes the socket like a network failure. */
  cut = (): void => {};

  constructor(readonly world: World) {
    super();
    DI.CacheMgr = new CacheMgr();
    // Inside the class below, `this` is the socket, so the connection's method has to be taken out
    // beforehand.
    const { note } = this;
    vi.stubGlobal(
      'WebSocket',
      class extends localSocket(world) {
        constructor(address: string) {
          super(address);
          note(() => this.close());
        }
      },
    );
    this.enterGame.mockImplementation(async reconnect => {
      return !!(await this.net.send(new RequestPlayerData({ reconnect })));
    });
  }

  /**
   * An arrow function, so that `this` remains the connection when a socket calls it. After a
   * reconnect the newer socket replaces the function, and `cut` closes that one.
   */
  private readonly note = (close: () => void): void => {
    this.cut = close;
  };

  override async logIn(): Promise<object> {
    const { accounts } = this.world;
    // The signature covers the time 0, which must equal `loginCheckTime` in the message below.
    const sign = accounts.signatureOf(accounts.find('1')!, 0);
    const clientVO = { serverId: 1, openId: '1', loginCheckTime: 0, sign };
    const rsp = await this.net.sendNow(new RequestPlayerLogin({ clientVO }));
    return rsp ? { rsp } : { errMsg: 'error' };
  }
}

beforeAll(async () => {
  Schema.current ??= schema;
  await ProtoMgr.get().protoCoder.init();
});

let client: LocalConnection | undefined;
afterEach(() => client?.end());

test('A purchase is carried out once although the connection was lost before the answer', async () => {
  const buy = vi.fn();
  const { world, player } = enterAsNewRole({
    rules: {
      ...rules,
      requests: {
        ...rules.requests,
        // Takes the place of the usual handler and acts as a purchase for 10 gold. `buy` counts
        // how often it runs.
        CmdMailDeleteReqMsg(player) {
          player.pay({ refId: gold, number: 10 });
          buy();
          // The connection is lost before the answer is sent.
          client?.cut();
        },
      },
    },
  });
  client = new LocalConnection(world);
  await during(client.net.connectServer());
  await during(client.logIn());
  await during(client.enterGame(false));
  const before = player.count(gold);
  expect(DI.CacheMgr.getCmdPlayer()).toMatchObject({ nickname: '玄德', gold: before });

  const progress = { sectionId: 3, stepId: -1, time: 0 };
  const appendData = client.net.protoMgr.encodeDataByName('CmdGuideList', { tlCmdGuide: [progress] })!;
  const append = { tlCmdClientAppendDataModel: [{ appendData }] };
  // An ordinary exchange before the cut: the progress travels to the world as encoded bytes and
  // shows up in the client's cache.
  await during(client.net.send(new RequestGuideSave(), append));
  expect(DI.CacheMgr.getCmdGuideVO(3)).toMatchObject(progress);

  expect(await during(client.net.send(new RequestMailDelete({ mailId: 1 })))).toEqual({});
  // Leaves time for a late repetition, which the count below would reveal.
  await pass(1000);
  expect(buy).toHaveBeenCalledOnce();
  // Paying twice would make the difference 20.
  expect(DI.CacheMgr.getCmdPlayer()!.gold).toBe(before - 10);
});

test('Closing a socket twice raises one event', async () => {
  const socket = new (localSocket(testWorld()))('ws://localhost/server');
  const ended = vi.fn();
  socket.onclose = ended;
  socket.close();
  socket.close();
  // The event comes after `close` has returned. Waiting for one turn of the event loop lets a
  // second one arrive and be counted.
  await new Promise(setImmediate);
  expect(ended).toHaveBeenCalledOnce();
});
