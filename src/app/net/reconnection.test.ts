/*
 * Breaks connections at chosen moments and checks that the client logs in again, repeats what was
 * lost and gives up in the end. `client.onLogin` and `client.onRequest` script the server's
 * reactions, while `client.enterGame` takes the place of the return to the game. The outcome is
 * read from three records: the connection events in order, the loading masks still on display, and
 * the sockets and arrivals at the server. The first socket counts among the sockets, so one
 * reconnection makes two.
 */
import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestLadderBattleCS,
  RequestMailDelete,
  RequestPlayerData,
  RequestServerGroupLoginCS,
  RequestVipBuyGift,
} from '#app/generated/requests';
import { FW } from '#framework/fw';
import { messageId } from '#framework/proto/message-id';
import { frames, setDeviceTime, timers } from '#platform/time/time';
import { during, loadingSign, pass, TestConnection } from '#test/net/connection';
import type { Arrival, ScriptedSocket } from '#test/net/scripted-server';

let client: TestConnection;
/** Loading masks on display. */
let masks: Set<string>;
let events: string[];

beforeEach(async () => {
  // Opened before the spies and listeners are set, so the first login leaves no trace in `masks`
  // or `events`.
  client = await TestConnection.open();
  masks = new Set();
  vi.spyOn(FW, 'showLoading').mockImplementation(key => void masks.add(key));
  vi.spyOn(FW, 'removeLoading').mockImplementation(key => void masks.delete(key!));
  events = [];
  for (const name of ['starreconnect', 'reconnectOK', 'connectFail'] as const) {
    client.net.addEvent(name, client, () => events.push(name));
  }
});
afterEach(() => client.end());

/** Answers a request with an empty message. */
function answer(socket: ScriptedSocket, request: Arrival): void {
  socket.answer(request, [request.name.replace(/ReqMsg$/, 'RspMsg')]);
}

test.each([
  'before the request leaves',
  'before it is carried out',
  'before it is answered',
  'after the answer',
])('a purchase is made once when the connection breaks %s', async breakingMoment => {
  // Keyed by index, like a server that recognizes a repeated request. A repeat under a new index
  // would count as a second purchase.
  const carriedOut = new Set<number>();
  let isBroken = false;
  const breaksAt = (moment: string): boolean => {
    // Breaks once per test, so the repeated request gets through.
    if (isBroken || moment !== breakingMoment) return false;
    isBroken = true;
    client.server.socket.drop();
    return true;
  };
  client.onRequest = (socket, request) => {
    // Leaves before the request is recorded: for the server it never happened, and the repeat is
    // the first one carried out.
    if (breaksAt('before it is carried out')) return;
    carriedOut.add(request.index);
    // Here the purchase is recorded but its answer is lost. The repeat carries the same index, so
    // the set stays at one.
    if (breaksAt('before it is answered')) return;
    socket.answer(request, ['CmdVipBuyGiftRspMsg', { vipRefId: 1 }]);
    breaksAt('after the answer');
  };
  // Drops the connection while nothing is open, so the purchase below has to wait in the queue.
  // For the other three moments this call does nothing.
  breaksAt('before the request leaves');
  expect(await during(client.net.send(new RequestVipBuyGift({ vipRefId: 1 })))).toMatchObject({
    vipRefId: 1,
  });
  await pass(1000);
  expect([isBroken, carriedOut.size, client.server.sockets.length, masks.size]).toEqual([true, 1, 2, 0]);
  expect(events).toEqual(['starreconnect', 'reconnectOK']);
  expect(client.enterGame).toHaveBeenCalledExactlyOnceWith(true);
});

test('after 30 seconds without an answer the requests are sent again, the oldest first', async () => {
  const { net, server } = client;
  net.send(new RequestMailDelete({ mailId: 1 }));
  net.send(new RequestVipBuyGift());
  await pass(29_900);
  expect(server.sockets).toHaveLength(1);
  // Nothing was answered until now. From here on the server answers, just before the 30 seconds
  // are over.
  client.onRequest = answer;
  await pass(1000);
  expect(server.names).toEqual(['PlayerLogin', 'MailDelete', 'PlayerLogin', 'MailDelete', 'VipBuyGift']);
  // An index is given when a request is made, not when it is sent: 2 and 3 were taken before the
  // new login got 4. The repeated requests keep theirs.
  expect(server.arrivals.map(({ index }) => index)).toEqual([1, 2, 4, 2, 3]);
});

// A hang-up or a missing answer costs a connection for each of the three attempts, which makes
// four sockets with the first. An unreadable answer is requested again over the same one.
test.each<[what: string, sockets: number, onPurchase: (socket: ScriptedSocket) => void]>([
  ['hangs up at', 4, socket => socket.drop()],
  ['never answers', 4, () => {}],
  ['sends unreadable answers to', 1, socket => socket.receive(damagedAnswer())],
])(
  'a purchase that the server %s fails after three attempts, and the next request is answered',
  async (_what, sockets, onPurchase) => {
    const { net, server, enterGame } = client;
    const showTip = vi.spyOn(FW, 'showTip').mockImplementation(() => {});
    client.onRequest = (socket, request) => {
      if (request.name === 'CmdVipBuyGiftReqMsg') onPurchase(socket);
      else answer(socket, request);
    };
    const bought = net.send(new RequestVipBuyGift({ vipRefId: 1 }));
    const deleted = net.send(new RequestMailDelete());
    // The deletion waits behind the purchase, so its answer shows that the queue goes on after the
    // purchase was given up.
    expect(await during(deleted)).toBeDefined();
    expect(await bought).toBeUndefined();
    await pass(1000);
    expect(server.names.filter(name => name === 'VipBuyGift')).toHaveLength(3);
    expect(server.sockets).toHaveLength(sockets);
    // The purchase may have been made: reload the data and ask the player to check.
    expect(enterGame).toHaveBeenLastCalledWith(true);
    expect(showTip).toHaveBeenCalledExactlyOnceWith('未收到服务器的回应，请先核对结果再重试');
    expect([net.isRoleLogin(), masks.size]).toEqual([true, 0]);
  },
);

/** An answer to the purchase of a VIP gift that ends in the middle of a field. */
function damagedAnswer(): Uint8Array {
  // Called while the server handles the purchase, so the latest arrival is the current attempt.
  const { index: clientIndex, name } = client.server.arrivals.at(-1)!;
  const batch = { clientIndex, messageIds: [messageId(name)], splits: [1], data: new Uint8Array([8]) };
  return client.net.protoMgr.encodeDataByName('ServerCmdData', { ...batch, result: true })!;
}

test("a server that closes the connection at the same request every time isn't flooded with reconnections", async () => {
  const { net, server } = client;
  // Each successful reconnection makes one more request at which the server hangs up, so the loop
  // would feed itself without pauses between the attempts.
  net.addEvent('reconnectOK', client, () => net.send(new RequestMailDelete()));
  client.onRequest = (socket, request) =>
    request.name === 'CmdMailDeleteReqMsg' ? socket.drop() : answer(socket, request);
  net.send(new RequestMailDelete());
  await pass(60_000);
  // A loose limit for one minute. Reconnecting without a pause would go far beyond it.
  expect(server.sockets.length).toBeLessThan(40);
});

test.each<[what: string, onData: (socket: ScriptedSocket) => void]>([
  ['hangs up at', socket => socket.drop()],
  ['never answers', () => {}],
])('a player whose data the server %s has to log in again', async (_what, onData) => {
  const { net, server } = client;
  // Loads the player's data through the connection itself, so a return to the game fails when that
  // request does. `!!` turns the missing answer into false.
  client.enterGame.mockImplementation(
    async reconnect => !!(await net.send(new RequestPlayerData({ reconnect }))),
  );
  // Logins are handled by `onLogin` and still succeed. It is the request for the data that never
  // gets through.
  client.onRequest = socket => onData(socket);
  server.socket.drop();
  await pass(150_000);
  expect(events.at(-1)).toBe('connectFail');
  expect(net.isConnected()).toBe(false);
  expect(server.sockets.length).toBeLessThan(40);
});

test('after a new login a lost request is sent again, even if one of its kind failed before', async () => {
  const { net } = client;
  client.onRequest = (socket, request) =>
    request.name === 'CmdMailDeleteReqMsg' ? socket.drop() : answer(socket, request);
  // Uses up all attempts, so this request counts as failed before the new login.
  expect(await during(net.send(new RequestMailDelete()))).toBeUndefined();
  await during(net.connectServer());
  await during(client.logIn());
  client.onRequest = socket => {
    // Replaces the handler before dropping the socket, so just the first try is lost and the
    // repeat is answered.
    client.onRequest = answer;
    socket.drop();
  };
  // A single loss must not be fatal here: the earlier failed attempts may not count against this
  // request.
  expect(await during(net.send(new RequestMailDelete()))).toBeDefined();
});

test('a server that has lost the login gets a new one', async () => {
  const { net, server } = client;
  const onTip = vi.fn();
  net.addEvent('errorTips', client, onTip);
  const refused = net.send(new RequestMailDelete());
  const next = net.send(new RequestVipBuyGift());
  // `receiveRefusal` takes this text for a lost login and replaces it before the tip is shown.
  server.socket.refuse(server.arrivals[1], 'error: Not logged in');
  expect(onTip).toHaveBeenCalledExactlyOnceWith({ content: '服务器失去连接' });
  // The refused request fails and isn't repeated after the new login, while the one behind it
  // stays in the queue and is sent then.
  expect(await refused).toBeUndefined();
  client.onRequest = answer;
  expect(await during(next)).toBeDefined();
  expect(server.names).toEqual(['PlayerLogin', 'MailDelete', 'PlayerLogin', 'VipBuyGift']);
});

test('reconnecting is given up after a minute', async () => {
  const { net, server } = client;
  server.isUp = false;
  server.socket.drop();
  await pass(59_000);
  expect([events, masks.size]).toEqual([['starreconnect'], 1]);
  await pass(3000);
  expect([events, masks.size]).toEqual([['starreconnect', 'connectFail'], 0]);
  // Five attempts after the first socket. With the time limits of `openSocket` they take 5 + 10 +
  // 15 + 15 + 15 = 60 seconds.
  expect(server.sockets).toHaveLength(6);
  expect(net.isConnected()).toBe(false);
});

// The seconds say about when the client gives up if every login goes wrong in this way. The test
// looks one second before that and again five seconds after it.
describe.each<[what: string, seconds: number, onLogin: (socket: ScriptedSocket, request: Arrival) => void]>([
  ['refuses the login', 5, (socket, request) => socket.refuse(request, '服务器维护')],
  ['does not answer the login', 65, () => {}],
  ['hangs up at the login', 60, socket => socket.drop()],
])('a server that %s', (_what, seconds, onLogin) => {
  it("doesn't keep the player waiting forever", async () => {
    client.onLogin = onLogin;
    client.server.socket.drop();
    await pass(seconds * 1000 - 1000);
    expect([events, masks.size]).toEqual([['starreconnect'], 1]);
    await pass(6000);
    expect([events, masks.size]).toEqual([['starreconnect', 'connectFail'], 0]);
  });

  it("doesn't log the player out at once", async () => {
    const { onLogin: letIn } = client;
    client.onLogin = (socket, request) => {
      // Restored before the fault happens, so the first login fails and the next one is let in.
      client.onLogin = letIn;
      onLogin(socket, request);
    };
    client.server.socket.drop();
    // Also enough for the server that doesn't answer, so the first login is given up in less than
    // 12 seconds.
    await pass(12_000);
    expect([events, masks.size]).toEqual([['starreconnect', 'reconnectOK'], 0]);
  });
});

test('a slow server has more time for each further login', async () => {
  const { onLogin } = client;
  // Each login is answered after 25 seconds. The first one is given up long before that, as the
  // tests above show, so with a fixed limit no login would ever succeed.
  client.onLogin = (socket, request) => void timers.after(25_000, () => onLogin(socket, request));
  client.server.socket.drop();
  await pass(62_000);
  expect(events).toEqual(['starreconnect', 'reconnectOK']);
});

test('a connection that breaks again while the player logs in is restored', async () => {
  // Breaks the first return to the game, after the login has succeeded. `pass(0)` lets the client
  // notice the closed socket before the return reports its failure.
  client.enterGame.mockImplementationOnce(async () => {
    client.server.socket.drop();
    await pass(0);
    return false;
  });
  client.server.socket.drop();
  await pass(1000);
  // The second loss comes before any `reconnectOK`, because the interrupted return doesn't count
  // as a success.
  expect(events).toEqual(['starreconnect', 'starreconnect', 'reconnectOK']);
  expect([client.net.isRoleLogin(), masks.size]).toEqual([true, 0]);
});

test('a player who is still creating a role returns to that', async () => {
  // Without a player there is no game to enter, so the reconnection ends with the login.
  client.player = undefined;
  client.server.socket.drop();
  await pass(1000);
  expect(events).toEqual(['starreconnect', 'reconnectOK']);
  expect(client.enterGame).not.toHaveBeenCalled();
});

test('a player who leaves during a reconnection stays logged out', async () => {
  const { net, netMgr, server } = client;
  const waiting = net.send(new RequestMailDelete());
  server.isUp = false;
  server.socket.drop();
  await pass(7000);
  // The server can be reached again, so nothing but the logout keeps the client from connecting.
  server.isUp = true;
  await during(netMgr.onClose());
  expect(await waiting).toBeUndefined();
  // Taken after the logout, so any later attempt would raise the number.
  const { length } = server.sockets;
  await pass(60_000);
  // Leaving is neither a success nor a failure: no further event is raised, but the mask must go.
  expect([server.sockets.length, events, masks.size]).toEqual([length, ['starreconnect'], 0]);
});

/** Sends the client to the background for this many milliseconds. */
async function away(ms: number, meanwhile = () => {}): Promise<void> {
  FW.FWEvent.dispatchOnHide();
  meanwhile();
  await pass(ms);
  FW.FWEvent.dispatchOnShow();
  // Time for a reconnection that starts on the return.
  await pass(1000);
}

test("after hours of sleep the player can go on within three seconds; a changed clock alone doesn't reconnect", async () => {
  const { net, server } = client;
  // Moves the device's clock ahead while the timers stand still, as after a sleep. The frame gives
  // the client an occasion to notice the gap.
  const jump = (ms: number) => {
    setDeviceTime(() => timers.now + ms);
    frames.turn(16);
  };
  client.onRequest = answer;
  jump(3 * 3_600_000);
  const deleted = net.send(new RequestMailDelete());
  expect(await during(deleted)).toBeDefined();
  await pass(2900);
  // After the jump a heartbeat tests the connection. It is answered, so the old socket is kept and
  // no event is raised.
  expect([server.names, events]).toEqual([['PlayerLogin', 'HeartBeat', 'MailDelete'], []]);

  const [asleep] = server.sockets;
  // The server now ignores the old socket, like one that died during the sleep, and answers on any
  // newer one.
  client.onRequest = (socket, request) => socket !== asleep && answer(socket, request);
  server.arrivals.length = 0;
  // The offset replaces the former three hours, so the clock moves on by nine.
  jump(12 * 3_600_000);
  await pass(2900);
  // The unanswered heartbeat must lead to a new connection within three seconds, not after the 30
  // seconds that other requests are given.
  expect(events).toEqual(['starreconnect', 'reconnectOK']);
  expect(server.names).toEqual(['HeartBeat', 'PlayerLogin', 'HeartBeat']);
});

/** Loses a request and the connection. The client then reconnects, also in the background. */
function loseRequest(): void {
  client.net.send(new RequestMailDelete());
  client.server.socket.drop();
}

// The last two columns are the sockets opened in all and the `ON_GAME_SHOW` events. The event is
// raised when the player returns to a connection that is kept, also to one restored in the
// background, but not when the return itself causes a reconnection.
test.each<[what: string, ms: number, meanwhile: () => void, sockets: number, shown: number]>([
  ['a moment', 2000, () => {}, 1, 1],
  ['a while', 10_000, () => {}, 2, 0],
  ['a while in which the socket closed', 10_000, () => client.server.socket.drop(), 2, 0],
  ['a while in which the connection came back by itself', 31_000, loseRequest, 2, 1],
])('back from the background after %s', async (_what, ms, meanwhile, sockets, shown) => {
  const onShow = vi.fn();
  DI.DIEvent.addEvent(DIEventType.ON_GAME_SHOW, client, onShow);
  client.onRequest = answer;
  await away(ms, meanwhile);
  expect(client.server.sockets).toHaveLength(sockets);
  expect(onShow).toHaveBeenCalledTimes(shown);
  expect([client.net.isRoleLogin(), masks.size]).toEqual([true, 0]);
});

test.each(['账号在其它地方登录', ''])('a logout by the server ends the play (%s)', async msg => {
  const { net, server } = client;
  const [showReconnectFail, switchToLogin] = [vi.fn(), vi.fn()];
  // Replaces the whole manager, so `CtrlLoading` has to be supplied too: `send` uses it for each
  // request it queues.
  DI.CtrlMgr = { CtrlTip: { showReconnectFail }, CtrlLoading: loadingSign } as never;
  DI.GameStateMgr = { switchToLogin } as never;
  const used = net.send(new RequestMailDelete());
  // The answer comes in the same batch as the logout. `socketMsg` marks the connection as offline
  // before it settles the request, so the request fails all the same.
  server.socket.answer(server.arrivals[1], ['CmdMailDeleteRspMsg'], ['CmdPlayerLoginOutBC', { msg }]);
  expect(await used).toBeUndefined();
  await pass(60_000);
  if (msg) {
    expect(showReconnectFail).toHaveBeenCalledExactlyOnceWith(msg, expect.any(Function));
    expect(switchToLogin).not.toHaveBeenCalled();
    // Runs the function handed to the notice. With a message, the switch to the login waits for
    // this call.
    await during(showReconnectFail.mock.calls[0][1]());
  }
  expect(switchToLogin).toHaveBeenCalledOnce();
  expect([server.sockets.length, events]).toEqual([1, []]);
  // The logout has closed the connection for good, so a request fails at once instead of waiting.
  expect(await net.send(new RequestMailDelete())).toBeUndefined();
});

test("a connection to a contest's host logs in there again before it goes on", async () => {
  const { netMgr, server } = client;
  const ladder = netMgr.get('ladder');
  client.onRequest = answer;
  await during(ladder.connectServer(9));
  // The client remembers this login once it is answered, and repeats it after a reconnection.
  await ladder.send(new RequestServerGroupLoginCS({ type: 3, playerId: 7 }));
  // Keeps the battle request unanswered, so that it is still open when the sockets drop.
  client.onRequest = () => {};
  const battle = ladder.send(new RequestLadderBattleCS());
  await pass(0);
  client.onRequest = answer;
  server.arrivals.length = 0;
  // Both connections are lost, and the host only accepts a player who is logged in on his own server.
  for (const socket of server.sockets) socket.drop();
  expect(await during(battle)).toBeDefined();
  // A contest connection sends from its queue only while the player is logged in on his own
  // server. That login therefore comes first, then the one at the host, then the lost request.
  expect(server.names).toEqual(['PlayerLogin', 'ServerGroupLoginCS', 'LadderBattleCS']);
  expect(server.arrivals[1].body).toMatchObject({ type: 3, playerId: 7 });
  // The listeners hear the events of all connections, so a single pair shows that the contest
  // connection adds none of its own.
  expect(events).toEqual(['starreconnect', 'reconnectOK']);
});

test('requests to an unreachable contest host fail, and the player sees why', async () => {
  const { netMgr, server } = client;
  const showTip = vi.spyOn(FW, 'showTip').mockImplementation(() => {});
  const across = netMgr.get('Across');
  client.onRequest = (socket, request) => {
    // Heartbeats are answered to keep the main connection alive while the battle request stays
    // open.
    if (request.name === 'CmdHeartBeatReqMsg') answer(socket, request);
  };
  await during(across.connectServer(9));
  const battle = across.send(new RequestLadderBattleCS());
  server.isUp = false;
  // Drops the latest socket, which belongs to the contest host. The main one stays open, and new
  // ones can't connect.
  server.socket.drop();
  expect(await during(battle)).toBeUndefined();
  expect(showTip).toHaveBeenCalledOnce();
  // Giving up closes the connection, so this fails without any time passing.
  expect(await across.send(new RequestLadderBattleCS())).toBeUndefined();
  expect([client.net.isRoleLogin(), events, masks.size]).toEqual([true, [], 0]);
});
