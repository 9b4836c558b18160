/*
 * Runs one connection against a scripted server and checks what is sent, in which order answers
 * take effect and what happens to refused, damaged or misnumbered ones. Each test starts after a
 * login, so `server.arrivals[0]` is that login with index 1, and the first request of a test is
 * `arrivals[1]` with index 2. Tests feed batches into the socket by hand or through
 * `client.onRequest`, then compare the arrivals with the results of the promises. `pass` lets time
 * go by, and `during` gives the result of a promise that needs time to settle.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CacheEnum } from '#app/generated/enums';
import {
  RequestCompomentMake,
  RequestItemUse,
  RequestMailDelete,
  RequestPlayerLogin,
  RequestVipBuyGift,
} from '#app/generated/requests';
import { EngineMain } from '#engine/engine-main';
import { messageId } from '#framework/proto/message-id';
import { during, pass, TestConnection } from '#test/net/connection';

let client: TestConnection;

beforeEach(async () => {
  client = await TestConnection.open();
});
afterEach(() => client.end());

/** A push that sets the player's number of an item. */
function itemPush(count: number): [name: string, fields: object] {
  // The cache message carries each record as encoded bytes, so the item is encoded by itself
  // first. Tests read the result back with `getCmdItemVO(100)`.
  const item = client.net.protoMgr.encodeDataByName('CmdItemVO', { itemRefId: 100, count })!;
  const change = { cacheEnum: CacheEnum.CmdItemVOEnum, tlCmdCacheOperater: [{ tlData: [item] }] };
  return ['CmdItemVOCacheAppMsg', { cmdCacheOperaterList: [change] }];
}

test('requests are sent one at a time, in order', async () => {
  const { net, server } = client;
  const deleted = net.send(new RequestMailDelete({ mailId: 5 }));
  const bought = net.send(new RequestVipBuyGift({ vipRefId: 2 }));
  // Time alone must not release the second request. The list compared below has one element, so a
  // purchase that left early would fail the test.
  await pass(1000);
  expect(server.arrivals.slice(1)).toMatchObject([
    { name: 'CmdMailDeleteReqMsg', index: 2, body: { mailId: 5 } },
  ]);
  server.socket.answer(server.arrivals[1], ['CmdMailDeleteRspMsg']);
  // An answer without fields resolves to an empty object, which callers can tell from the
  // `undefined` of a failure.
  expect(await deleted).toEqual({});
  expect(server.arrivals.slice(2)).toMatchObject([{ name: 'CmdVipBuyGiftReqMsg', index: 3 }]);
  server.socket.answer(server.arrivals[2], ['CmdVipBuyGiftRspMsg', { vipRefId: 2 }]);
  expect(await bought).toMatchObject({ vipRefId: 2 });
});

test('an answer updates the cache, then reaches the sender, then the listeners; then the next request is sent', async () => {
  const { net, server } = client;
  const order: string[] = [];
  const note = (what: string) => () => {
    // The login is subtracted, so "1 sent" means that the request after the answered one is still
    // waiting.
    order.push(`${what}, ${DI.CacheMgr.getCmdItemVO(100)?.count} items, ${server.arrivals.length - 1} sent`);
  };
  DI.CacheMgr.setEventAdd('CmdItemVO', order, note('cache'));
  for (const name of ['CmdItemUseRspMsg', 'CmdPayBC', 'CmdItemVOCacheAppMsg'] as const) {
    net.addEvent(name, order, note(name));
  }
  net.send(new RequestItemUse({ itemRefId: 100 }, order, note('sender')));
  net.send(new RequestMailDelete());
  // The broadcast stands before the item push, and the answer comes last. The cache is still
  // first, because `receiveBatch` goes through the whole batch before `socketMsg` settles the
  // request. The listeners then run in the order of the batch.
  server.socket.answer(server.arrivals[1], ['CmdPayBC'], itemPush(3), ['CmdItemUseRspMsg']);
  expect(order).toEqual([
    'cache, 3 items, 1 sent',
    'sender, 3 items, 1 sent',
    'CmdPayBC, 3 items, 1 sent',
    'CmdItemVOCacheAppMsg, 3 items, 1 sent',
    'CmdItemUseRspMsg, 3 items, 1 sent',
  ]);
  // `sender.finish` runs after the last listener and sends the waiting request within the same
  // call.
  expect(server.names).toEqual(['PlayerLogin', 'ItemUse', 'MailDelete']);
});

test("a message that the server pushes isn't taken for an answer", async () => {
  const { net, server } = client;
  const onPay = vi.fn();
  net.addEvent('CmdPayBC', client, onPay);
  net.send(new RequestMailDelete());
  net.send(new RequestMailDelete());
  server.socket.push(['CmdPayBC']);
  expect(onPay).toHaveBeenCalledOnce();
  // Had the push been matched to the open request, that one would be finished and the second
  // `MailDelete` would have arrived.
  expect(server.names).toEqual(['PlayerLogin', 'MailDelete']);
});

test.each([0, 77])(
  'an answer with the clientIndex %i is logged with the name of its request',
  async index => {
    const { net, server } = client;
    void net.send(new RequestMailDelete());
    // With 77, `find` gives no record, but the message names the request it answers, so
    // `reportStray` finds the open one with index 2. This lookup comes before the check for
    // indexes above 0, so 0 is reported too.
    server.socket.answer({ ...server.arrivals[1], index }, ['CmdMailDeleteRspMsg']);
    expect(client.logged.error.mock.lastCall?.join(' ')).toContain(
      `The answer to CmdMailDeleteReqMsg has the clientIndex ${index} instead of 2`,
    );
    // The misnumbered answer doesn't settle the request, which runs into the same timeout as one
    // without an answer.
    await pass(30_000);
    expect(client.logged.error.mock.calls.map(line => line.join(' '))).toContain(
      '[Net] 发送超时,重连 CmdMailDeleteReqMsg 2',
    );
  },
);

test("an error in a callback or a listener doesn't block the next request", async () => {
  const { net, server } = client;
  // Errors of callbacks end up in the global `reportError`. The mock counts them and keeps them
  // from the test runner.
  const reported = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  const fail = () => {
    throw new Error('The screen is gone.');
  };
  DI.CacheMgr.setEventChange('CmdItemVO', client, fail);
  net.addEvent('CmdItemUseRspMsg', client, fail);
  const used = net.send(new RequestItemUse({ itemRefId: 100 }, client, fail));
  net.send(new RequestMailDelete());
  server.socket.answer(server.arrivals[1], itemPush(1), ['CmdItemUseRspMsg']);
  expect(await used).toBeDefined();
  // One each from the cache listener, the callback of the request and the message listener.
  expect(reported).toHaveBeenCalledTimes(3);
  expect(server.names.at(-1)).toBe('MailDelete');
});

test("a message that can't be read changes nothing, and the others are handled", async () => {
  const { net, server } = client;
  const onPay = vi.fn();
  net.addEvent('CmdPayBC', client, onPay);
  const used = net.send(new RequestItemUse({ itemRefId: 100 }));
  // Two messages, the first of which is cut off in the middle of a field.
  const messageIds = ['CmdPayBC', 'CmdItemUseReqMsg'].map(messageId);
  // The index 2 belongs to the item request. Its answer is the second message and stays readable,
  // so the batch counts as answered and nothing is requested again.
  const damaged = { clientIndex: 2, messageIds, splits: [1, 1], data: new Uint8Array([10]), result: true };
  server.socket.receive(net.protoMgr.encodeDataByName('ServerCmdData', damaged)!);
  expect(await used).toBeDefined();
  expect(onPay).not.toHaveBeenCalled();
});

test("an answer that was damaged in transit is requested again, and given up if that doesn't help", async () => {
  const { net, server } = client;
  const buy = (damaged: number) => {
    client.onRequest = (socket, request) => {
      const { index: clientIndex, name } = request;
      const batch = { clientIndex, messageIds: [messageId(name)], splits: [1], data: new Uint8Array([8]) };
      // Compares before it counts down: `buy(1)` gets one damaged answer and then a good one,
      // `buy(9)` gets more damaged ones than the client will ask for.
      if (damaged-- <= 0) socket.answer(request, ['CmdVipBuyGiftRspMsg', { vipRefId: 2 }]);
      else socket.receive(net.protoMgr.encodeDataByName('ServerCmdData', { ...batch, result: true })!);
    };
    return during(net.send(new RequestVipBuyGift({ vipRefId: 2 })));
  };
  expect([await buy(1), await buy(9)]).toEqual([{ vipRefId: 2 }, undefined]);
  // The login, two tries of the first purchase and three of the second. A repeated request keeps
  // its index, so the server can repeat the answer instead of selling twice.
  expect(server.arrivals.map(({ index }) => index)).toEqual([1, 2, 2, 3, 3, 3]);
});

test('a heartbeat is sent 15 seconds after the last answer', async () => {
  const { net, server } = client;
  client.onRequest = (socket, request) => socket.answer(request, [request.name.replace('Req', 'Rsp')]);
  await pass(14_000);
  await net.send(new RequestMailDelete());
  // Now 28.9 seconds after the start but 14.9 after the answer, so nothing is due yet. The next
  // wait ends at 44.1 seconds and covers the heartbeats at about 29 and 44.
  await pass(14_900);
  expect(server.names).toEqual(['PlayerLogin', 'MailDelete']);
  await pass(15_200);
  expect(server.names.slice(2)).toEqual(['HeartBeat', 'HeartBeat']);
});

test('a request waits while the socket is busy, and a login fails', async () => {
  const { net, server } = client;
  server.socket.bufferedAmount = 500;
  net.send(new RequestMailDelete());
  // `sendNow` bypasses the queue, so it has nowhere to wait and fails at once. The login must not
  // turn up later either, as the last expectation shows.
  expect(await net.sendNow(new RequestPlayerLogin())).toBeUndefined();
  await pass(500);
  expect(server.names).toEqual(['PlayerLogin']);
  server.socket.bufferedAmount = 0;
  await pass(10);
  expect(server.names).toEqual(['PlayerLogin', 'MailDelete']);
});

test('a refused request fails, its reason is shown, and the next one is sent', async () => {
  const { net, server } = client;
  const [onTip, onForgeEnd, failure] = [vi.fn(), vi.fn(), vi.fn()];
  net.addEvent('errorTips', client, onTip);
  DI.DIEvent.addEvent(DIEventType.LORD_FORGE_END, client, onForgeEnd);
  // Sets the state of a running automatic forge, which the refusal has to clear.
  Object.assign(DI.ModelMgr.ModelLord, { autoForge: true, isInForge: true });
  const made = net.send(new RequestCompomentMake({}, client, undefined, failure));
  const deleted = net.send(new RequestMailDelete());
  server.socket.refuse(server.arrivals[1], '材料不足');
  expect(await made).toBeUndefined();
  expect(failure).toHaveBeenCalledExactlyOnceWith(null);
  expect(onTip).toHaveBeenCalledExactlyOnceWith({ content: '材料不足' });
  expect(onForgeEnd).toHaveBeenCalledOnce();
  expect(DI.ModelMgr.ModelLord).toEqual({ autoForge: false, isInForge: false });
  // A refusal without a reason raises no tip and doesn't count as a lost login.
  server.socket.refuse(server.arrivals[2]);
  expect(await deleted).toBeUndefined();
  expect(onTip).toHaveBeenCalledOnce();
  expect(net.isRoleLogin()).toBe(true);
});

test('no unsent request reaches the server after the next login', async () => {
  const { net, netMgr, server } = client;
  const outcomes = [net.send(new RequestMailDelete()), net.send(new RequestVipBuyGift())];
  await during(netMgr.onClose());
  // The connection is closed now, so this request is refused at once and never enters the queue.
  outcomes.push(net.send(new RequestMailDelete()));
  expect(await Promise.all(outcomes)).toEqual([undefined, undefined, undefined]);
  // Up to its first `await`, `connectServer` has already dropped the old requests and reopened the
  // queue. The request below is therefore kept, although no socket is open yet.
  const connecting = net.connectServer();
  // Made for the new login, and waits for it.
  net.send(new RequestVipBuyGift());
  await during(connecting);
  await client.logIn();
  await pass(5000);
  expect(server.names).toEqual(['PlayerLogin', 'MailDelete', 'PlayerLogin', 'VipBuyGift']);
});

// The last row is a public name that merely begins like a local address, so it must be encrypted.
// A value of 1 enforces encryption even for this machine.
test.each([
  ['localhost', 0, 'ws://localhost:8002/server'],
  ['127.0.0.1', 0, 'ws://127.0.0.1:8002/server'],
  ['localhost', 1, 'wss://localhost:8002/server'],
  ['game.example', 0, 'wss://game.example:8002/server'],
  ['127.0.0.1.game.example', 0, 'wss://127.0.0.1.game.example:8002/server'],
])('logins for %s (isWss %i) go to %s', async (host, isWss, url) => {
  client.host = host;
  client.serverGameConfig.isWss = isWss;
  await during(client.net.connectServer(2));
  expect(client.server.socket.url).toBe(url);
});

test('a secure page only connects with encryption', async () => {
  EngineMain.isWebHttps = true;
  await during(client.net.connectServer(2));
  // Reset before the expectation, which throws on failure and would leave the flag set for later
  // tests.
  EngineMain.isWebHttps = false;
  expect(client.server.socket.url).toMatch(/^wss:/);
});

test('the login token is not written to the log', () => {
  // Covers what was logged while `beforeEach` connected and logged in.
  expect(JSON.stringify(Object.values(client.logged).map(log => log.mock.calls))).not.toContain('secret');
});

test('a batch of 500 messages takes less than a frame', async () => {
  const { net, server } = client;
  const messages = Array.from({ length: 500 }, (_, count) => itemPush(count));
  const times: number[] = [];
  for (let round = 0; round < 10; round++) {
    net.send(new RequestItemUse({ itemRefId: 100 }));
    const request = server.arrivals.at(-1)!;
    const start = performance.now();
    server.socket.answer(request, ...messages, ['CmdItemUseRspMsg']);
    times.push(performance.now() - start);
  }
  // The pushes set the counts 0 to 499 in turn, so the last one must win.
  expect(DI.CacheMgr.getCmdItemVO(100)?.count).toBe(499);
  // The fastest of ten rounds counts, so that warming up or a pause of the machine doesn't fail
  // the test.
  expect(Math.min(...times)).toBeLessThan(16);
});
