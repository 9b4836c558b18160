/*
 * Tests the way from a channel login to the game login, and the payment call of a channel. The
 * token from the channel login is verified to get an `openId`, the center server answers that
 * `openId` with a login token, and the game login takes this token as its `sign`. Service calls
 * run against the world of the same test client that sends the game messages, so both sides work
 * on one state, and a new role is entered before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import { messageId } from '#framework/proto/message-id';
import { callService } from '#sandbox/core/service';
import { getRow } from '#sandbox/core/tables';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { decode, encode } from '#sandbox/core/wire';
import { placeOrder } from '#sandbox/recharge/orders';

const product = getRow('payChannelRef', 'pay_30', 'key');
let client: TestClient;

beforeEach(() => {
  client = enterAsNewRole();
});

async function post(path: string, body: BodyInit): Promise<Response> {
  return callService(client.world, new Request(`http://localhost${path}`, { method: 'POST', body }));
}

async function ask(path: string, values: Record<string, string>) {
  return (await post(path, new URLSearchParams(values))).json();
}

/**
 * The answer wraps a second JSON document as text in `message`, so it is parsed twice.
 */
async function verify(userType: SDK_TYPE, sign: string) {
  const data = new URLSearchParams({ data: JSON.stringify({ userType, sign, timestamp: 3 }) });
  const answer = await callService(client.world, new Request(`http://localhost/channel/verify?${data}`));
  return JSON.parse((await answer.json()).message);
}

async function enterCenter(openId: string) {
  const data = encode('CmdUserLoginReqMsg', { cmdUser: { userType: SDK_TYPE.Weixin, openId } });
  const body = encode('CmdMessage', {
    index: 1,
    messageId: messageId('CmdUserLoginReqMsg'),
    data,
  }) as BodyInit;
  // The center server answers in the same envelope it is asked in. On failure `data` holds plain
  // text instead of a login answer, so it is decoded only when `result` is set, and a refused
  // login gives `undefined`.
  const answer = decode('CmdMessage', new Uint8Array(await (await post('/center', body)).arrayBuffer()));
  return answer.result ? decode('CmdUserLoginRspMsg', answer.data) : undefined;
}

it('accepts users that their channel confirms, and refuses invented ones', async () => {
  const { uid, token } = await ask('/channel/login', { device: 'phone' });
  // The uid exists, but the rest of the token does not belong to it. That alone has to fail.
  expect(await verify(SDK_TYPE.Weixin, `${uid}.made-up`)).toMatchObject({ returnCode: 2 });
  const { openId, returnCode } = await verify(SDK_TYPE.QuorinH5, token);
  expect(returnCode).toBe(1);
  // These two editions share their accounts.
  expect((await verify(SDK_TYPE.Weixin, token)).openId).toBe(openId);
  expect((await verify(SDK_TYPE.Oppo, token)).openId).not.toBe(openId);
  expect(await enterCenter(`${SDK_TYPE.Weixin}-${uid}-made-up`)).toBeUndefined();

  const { extra } = (await enterCenter(openId))!;
  const logIn = (sign: string) =>
    client.ask('CmdPlayerLoginReqMsg', { clientVO: { serverId: 1, openId, loginCheckTime: 0, sign } });
  client.reconnect();
  expect(() => logIn('')).toThrow('登录已失效');
  // One extra character in front of the issued token must be enough to invalidate it.
  expect(() => logIn(`1${extra}`)).toThrow('登录已失效');
  expect(logIn(extra!)).toEqual({ playerId: 0 });
});

it('issues no token to users that no channel has confirmed', async () => {
  // The center server finds this account by its plain id and answers successfully, but leaves out
  // the token.
  expect((await enterCenter('1'))!.extra).toBe('');
});

it('delivers an order when the channel confirms it with the right product and price', async () => {
  const { player, world } = client;
  const orderId = world.change(() =>
    placeOrder(player, { goodsId: product.id, linkId: 'pay_30', extend: {} }),
  );
  const before = player.role.diamond;
  const pay = (change: object) =>
    ask('/channel/pay', { orderId, productId: 'pay_30', amount: '30', ...change });
  // Each change spoils one field and leaves the other two right: the price, the product, then the
  // order number. None of them may use up the order, because the unchanged call below still has to
  // succeed.
  for (const change of [{ amount: '0.3' }, { productId: 'pay_6' }, { orderId: `${orderId}0` }]) {
    expect(await pay(change)).toMatchObject({ status: 0 });
  }
  expect(player.role.diamond).toBe(before);
  expect(await pay({})).toEqual({ status: 1 });
  expect(player.role.diamond).toBeGreaterThan(before);
  // Repeating a confirmed payment is refused, so one order cannot deliver its goods twice.
  expect(await pay({})).toEqual({ status: 0, error: '订单已支付或已失效' });
});
