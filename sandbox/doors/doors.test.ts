/*
 * Tests the server through real HTTP requests and WebSockets on localhost instead of calling its
 * functions directly. Each test gets its own server from listen, and address holds the port on
 * which it listens. The tests follow a client from the version file to the game login, check which
 * origins are turned away, call the center server, and wait for the regular tick of a connection.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { messageId } from '#framework/proto/message-id';
import { Connection } from '../core/connection';
import { testWorld } from '../core/test-client';
import { decode, encode } from '../core/wire';
import { type Listening, listen } from './listen';

let server: Listening;
let address: string;

beforeEach(async () => {
  server = await listen(testWorld());
  address = `localhost:${server.port}`;
});
afterEach(() => server.close());

/**
 * Turns a failed handshake into undefined instead of a rejection, so that tests can simply compare
 * the result.
 */
function connect(origin?: string): Promise<WebSocket | undefined> {
  const socket = new WebSocket(`ws://${address}/server`, { origin });
  return new Promise(resolve => {
    socket.on('open', () => resolve(socket));
    socket.on('error', () => resolve(undefined));
  });
}

test('an account is registered, logs in and plays over the network', async () => {
  const { tl, index } = await (await fetch(`http://${address}/version.json`)).json();
  const { gameConfig } = await (await fetch(tl[index].url)).json();
  const account = new URLSearchParams({ name: '刘备', password: '桃园' });
  // Registration by GET is rejected with 405 and creates nothing, as the first POST below still
  // succeeds with the same name.
  expect((await fetch(`${gameConfig.registerUrl}?${account}`)).status).toBe(405);
  const register = () => fetch(gameConfig.registerUrl, { method: 'POST', body: account });
  expect(await (await register()).json()).toEqual({ code: 0 });
  expect(await (await register()).json()).toEqual({ code: 1, content: '账号已存在' });
  const { data } = await (await fetch(`${gameConfig.loginUrl}?${account}`)).json();
  const wrong = await fetch(`${gameConfig.loginUrl}?name=刘备&password=x`);
  expect(await wrong.json()).toEqual({ status: 0, message: '账号或密码错误' });

  const { serverList } = await (await fetch(tl[index].url_server)).json();
  const [{ serverId, host, port }] = serverList;
  expect(`${host}:${port}`).toBe(address);
  const socket = (await connect(`http://${address}`))!;
  const { id, token, lastTime } = data;
  const clientVO = { serverId, openId: String(id), sign: token, loginCheckTime: lastTime };
  const request = encode('CmdPlayerLoginReqMsg', { clientVO });
  // Listens before sending, so the answer cannot arrive unnoticed.
  const answer = new Promise<Buffer>(resolve => socket.on('message', resolve));
  // Messages are nested: the encoded login request is the data of the outer ClientCmdData, and the
  // answer repeats its clientIndex.
  socket.send(
    encode('ClientCmdData', { clientIndex: 1, messageId: messageId('CmdPlayerLoginReqMsg'), data: request }),
  );
  expect(decode('ServerCmdData', new Uint8Array(await answer))).toMatchObject({
    clientIndex: 1,
    result: true,
  });
});

test('pages from elsewhere reach nothing', async () => {
  // Another host, the literal origin null, and the same host with another port, which also counts
  // as another origin.
  for (const origin of ['http://evil.example', 'null', `http://localhost:1`]) {
    expect(await connect(origin)).toBeUndefined();
    expect((await fetch(`http://${address}/servers`, { headers: { origin } })).status).toBe(403);
  }
  // Here Origin and Host agree with each other, so a mere comparison of the two would let the
  // connection through; it has to be refused all the same.
  const named = { origin: `http://evil.example:${server.port}`, host: `evil.example:${server.port}` };
  const socket = new WebSocket(`ws://${address}/server`, { headers: named });
  expect(
    await new Promise(resolve =>
      socket.on('open', () => resolve('open')).on('error', () => resolve('refused')),
    ),
  ).toBe('refused');
});

test('the center server knows the roles of an account', async () => {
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
  // A refusal carries its text as plain UTF-8 bytes in data, not as an encoded message.
  const refusal = await call('nobody');
  expect([refusal.result, new TextDecoder().decode(refusal.data)]).toEqual([false, '账号不存在']);
});

test('whoever is connected hears every second of what happens by itself', async () => {
  // Spies on the prototype, because the Connection is created inside the server. The spy still
  // runs the real method.
  const secondPassed = vi.spyOn(Connection.prototype, 'secondPassed');
  const socket = await connect(`http://${address}`);
  await expect.poll(() => secondPassed).toHaveBeenCalled();
  socket?.close();
});
