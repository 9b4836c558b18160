/*
 * Starts a real server around a fresh test world before each test and closes it afterwards. The
 * tests act as clients through fetch, node:http and ws, while the case on login limits calls the
 * world's accounts directly. The longest path runs from the version file to registration, login,
 * the server list and a first message over the socket, each step using addresses or credentials
 * from an earlier answer. `server`, `address` and `world` are shared and reassigned by the setup,
 * so they are valid only within a running test.
 */
import { Agent, request } from 'node:http';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { messageId } from '#framework/proto/message-id';
import { Connection } from '#sandbox/core/connection';
import { minute } from '#sandbox/core/durations';
import { testWorld } from '#sandbox/core/test-client';
import { decode, encode } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { type Listening, listen } from './listen';

let server: Listening;
let address: string;
let world: World;

beforeEach(async () => {
  world = testWorld();
  server = await listen(world);
  // The port is known only once `listen` has resolved. Origins built from this address pass the
  // own-page check because their host name is `localhost`.
  address = `localhost:${server.port}`;
});
afterEach(() => server.close());

function connect(origin?: string): Promise<WebSocket | undefined> {
  const socket = new WebSocket(`ws://${address}/server`, { origin });
  return new Promise(resolve => {
    socket.on('open', () => resolve(socket));
    // A refused handshake becomes `undefined` instead of a rejection, so tests can compare it like
    // a value. Without this listener the emitter would throw the error.
    socket.on('error', () => resolve(undefined));
  });
}

test('An account registers, logs in and plays over the network', async () => {
  const { tl, index } = await (await fetch(`http://${address}/version.json`)).json();
  const { gameConfig } = await (await fetch(tl[index].url)).json();
  const account = new URLSearchParams({ name: '刘备', password: '桃园' });
  // A GET with the same fields must not create the account: the first POST below still has to
  // answer with code 0.
  expect((await fetch(`${gameConfig.registerUrl}?${account}`)).status).toBe(405);
  const register = () => fetch(gameConfig.registerUrl, { method: 'POST', body: account });
  expect(await (await register()).json()).toEqual({ code: 0 });
  expect(await (await register()).json()).toEqual({ code: 1, content: '账号已存在' });
  const { data } = await (await fetch(`${gameConfig.loginUrl}?${account}`)).json();
  const wrong = await fetch(`${gameConfig.loginUrl}?name=刘备&password=x`);
  expect(await wrong.json()).toEqual({ status: 0, message: '账号或密码错误' });

  const { serverList } = await (await fetch(tl[index].url_server)).json();
  const [{ serverId, host, port }] = serverList;
  // `connect` uses `address`, so this check is what ties the advertised host and port to the
  // socket opened next.
  expect(`${host}:${port}`).toBe(address);
  const socket = (await connect(`http://${address}`))!;
  const { id, token, lastTime } = data;
  const clientVO = { serverId, openId: String(id), sign: token, loginCheckTime: lastTime };
  const request = encode('CmdPlayerLoginReqMsg', { clientVO });
  // The listener is added before sending, so the answer can't be missed. Further messages have no
  // effect on the settled promise.
  const answer = new Promise<Buffer>(resolve => socket.on('message', resolve));
  // Requests have two layers: the encoded message travels as bytes in `data`, and `messageId`
  // tells the receiver how to decode them.
  socket.send(
    encode('ClientCmdData', { clientIndex: 1, messageId: messageId('CmdPlayerLoginReqMsg'), data: request }),
  );
  expect(decode('ServerCmdData', new Uint8Array(await answer))).toMatchObject({
    clientIndex: 1,
    result: true,
  });
});

test('The connection stays usable after an oversized request', async () => {
  // With a single kept-alive socket, the second request goes over the connection of the first if
  // the server has left it open.
  const agent = new Agent({ keepAlive: true, maxSockets: 1 });
  const post = (body: string) =>
    new Promise<number | undefined>((resolve, reject) => {
      const options = {
        method: 'POST',
        agent,
        headers: { 'content-type': 'application/x-www-form-urlencoded' },
      };
      request(`http://${address}/account/register`, options, answer => {
        // Without `resume` the body would stay unread, `end` would not fire and the socket would
        // not return to the agent.
        answer.resume().on('end', () => resolve(answer.statusCode));
      })
        .on('error', reject)
        .end(body);
    });
  expect(await post(`name=${'x'.repeat(3_000_000)}`)).toBe(413);
  expect(await post('name=x&password=x')).toBe(200);
  agent.destroy();

  const socket = (await connect())!;
  const answers: object[] = [];
  socket.on('message', data => answers.push(decode('ServerCmdData', new Uint8Array(data as Buffer))));
  // `entries` yields index and length, so the 2,000,000 byte message gets index 1 and the 2 byte
  // message index 2. Both are below the socket limit of 16,777,216 bytes.
  for (const [at, length] of [2_000_000, 2].entries()) {
    const data = new Uint8Array(length);
    socket.send(
      encode('ClientCmdData', { clientIndex: at + 1, messageId: messageId('CmdMailListReqMsg'), data }),
    );
  }
  // Matching arrays also compares their lengths, so exactly two answers must arrive, in the order
  // of the requests.
  await expect.poll(() => answers).toMatchObject([{ clientIndex: 1 }, { clientIndex: 2 }]);
});

test('Limits login attempts and the length of names', async () => {
  const { accounts } = world;
  await expect(accounts.register('x'.repeat(1000), 'x', 0)).rejects.toThrow('账号或密码过长');
  await accounts.register('刘备', '桃园', 0);
  const guess = (password: string, now = 0) =>
    accounts.login('刘备', password, now).catch(({ message }) => message);
  // Twelve wrong passwords, '0' to '11', are tried at time 0. The set must hold both messages, so
  // the limit takes effect somewhere within these attempts.
  const answers = await Promise.all(Array.from({ length: 12 }, (_guess, at) => guess(String(at))));
  expect(new Set(answers)).toEqual(new Set(['账号或密码错误', '尝试次数过多，请稍后再试']));
  expect(await guess('桃园')).toBe('尝试次数过多，请稍后再试');
  // The right password was refused at time 0 as well. Passing a later time ends the block without
  // waiting.
  expect(await guess('桃园', minute)).toMatchObject({ name: '刘备' });
});

test('Refuses requests from pages of other origins', async () => {
  // The first has another host, the second can't be parsed as a URL, and the third differs only in
  // its port.
  for (const origin of ['http://evil.example', 'null', `http://localhost:1`]) {
    expect(await connect(origin)).toBeUndefined();
    expect((await fetch(`http://${address}/servers`, { headers: { origin } })).status).toBe(403);
  }
  // Origin and Host agree here, so the refusal rests on the host name alone, which is neither
  // `localhost` nor an IP address.
  const named = { origin: `http://evil.example:${server.port}`, host: `evil.example:${server.port}` };
  const socket = new WebSocket(`ws://${address}/server`, { headers: named });
  expect(
    await new Promise(resolve =>
      socket.on('open', () => resolve('open')).on('error', () => resolve('refused')),
    ),
  ).toBe('refused');
});

test('The center server returns the players of an account', async () => {
  const call = async (openId: string) => {
    const data = encode('CmdUserLoginReqMsg', { cmdUser: { openId } });
    const body = encode('CmdMessage', {
      index: 7,
      messageId: messageId('CmdUserLoginReqMsg'),
      data,
      result: true,
    });
    const response = await fetch(`http://${address}/center`, { method: 'POST', body: body as BodyInit });
    return decode('CmdMessage', new Uint8Array(await response.arrayBuffer()));
  };
  expect(await call('1')).toMatchObject({ index: 7, result: true });
  // A refusal uses the same envelope with `result` false, and its `data` is plain UTF-8 text
  // instead of an encoded message.
  const refusal = await call('nobody');
  expect([refusal.result, new TextDecoder().decode(refusal.data)]).toEqual([false, '账号不存在']);
});

test('Each connection is updated every second', async () => {
  // The server creates the connection itself, so the spy sits on the prototype. The real method
  // still runs.
  const onSecond = vi.spyOn(Connection.prototype, 'onSecond');
  const socket = await connect(`http://${address}`);
  await expect.poll(() => onSecond).toHaveBeenCalled();
  socket?.close();
});
