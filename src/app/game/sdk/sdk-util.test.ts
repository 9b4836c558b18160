/*
 * Runs the account client on mocked HTTP calls and checks how each answer becomes a result.
 * `DI.ModelMgr` is replaced by a stub whose address getters read the shared `service` object, so a
 * test can switch the address after the setup.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import '#framework/net/http';
import { DI } from '#app/controller/di';
import { SDKUtil } from './sdk-util';

vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
const post = vi.spyOn(FW.Http, 'post');
const get = vi.spyOn(FW.Http, 'get');
const service = { address: '' };

beforeEach(() => {
  // Forgets recorded calls but keeps the mock implementations, so the log stays silent and the
  // check for empty call lists isn't disturbed by earlier tests.
  vi.clearAllMocks();
  service.address = 'https://accounts.example/';
  DI.ModelMgr = {
    ModelPublicData: {
      getRegisterUrl: () => service.address,
      getLoginUrl: () => service.address,
      getChannelCode: () => 'c01',
    },
  } as never;
});

// A code of 0 and a missing code both mean success, but a missing answer is a failure. `content`
// wins over `desc`.
it.each([
  [{ code: 0 }, undefined],
  [{}, undefined],
  [{ code: 1, content: '账号已存在', desc: 'taken' }, '账号已存在'],
  [{ code: 1 }, 'regist account error'],
  [undefined, '账号注册失败. fail,regist account'],
])('a registration that is answered %o', async (answer, tip) => {
  post.mockResolvedValue(answer);
  const result = await SDKUtil.instance.registAccount('玄德', 'secret', 'imei');
  expect(result).toEqual(tip ? { isOK: false, tip } : { isOK: true, name: '玄德', password: 'secret' });
});

// The last row has the status of a success, yet fails because the account has no id.
it.each([
  [{ status: 0, message: '密码错误', desc: 'wrong' }, '密码错误'],
  [{ status: 0 }, 'login account error'],
  [undefined, '账号登录失败. result null'],
  [{ status: 1, data: { name: '玄德', token: 't' } }, '账号登录失败. loginUrl: data.id null'],
])('a login that is answered %o', async (answer, tip) => {
  get.mockResolvedValue(answer);
  expect(await SDKUtil.instance.login('玄德', 'secret')).toMatchObject({ isOK: false, tip });
});

it("converts the service's answer to an account", async () => {
  // The numeric id must come out as a string, and `lastTime` as `timeStamp`.
  const data = { id: 1234, name: '玄德', token: 't', lastTime: 5, creatTime: 4 };
  get.mockResolvedValue({ status: 1, data });
  const account = await SDKUtil.instance.login('玄德', 'secret');
  expect(account).toMatchObject({ isOK: true, openId: '1234', uid: 0, loginToken: 't', timeStamp: 5 });
});

it('sends no password over an insecure connection', async () => {
  service.address = 'http://accounts.example/';
  const results = [
    await SDKUtil.instance.registAccount('玄德', 'secret', 'imei'),
    await SDKUtil.instance.login('玄德', 'secret'),
  ];
  expect(results.map(({ isOK }) => isOK)).toEqual([false, false]);
  // A failed result alone could also come from a request that was sent, so the calls themselves
  // are checked.
  expect([post.mock.calls, get.mock.calls]).toEqual([[], []]);
});
