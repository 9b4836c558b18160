/*
 * Tests the two steps of a login, `sdkVerification` and `requestData`, with HTTP and the center
 * server's answers mocked. `ModelPublicData` and `ModelAccount` are the shared instances, while
 * the other models are stubs that are rebuilt before each test together with a new account. The
 * tests look at what the steps write into that account object and into `ModelServer.tlRoleInfo`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import '#framework/net/http';
import { DI } from '#app/controller/di';
import { DIEventCenter } from '#app/controller/di-event-center';
import { ModelAccount } from '#app/game/login/model-account';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import type { UserInfo } from '#app/game/sdk/user-info';
import { AppNetwork } from '#app/net/app-network';
import { ModelPublicData } from './model-public-data';

const logged = (['log', 'error'] as const).map(method =>
  vi.spyOn(Log.instance, method).mockImplementation(() => {}),
);
const get = vi.spyOn(FW.Http, 'get');
const login = vi.spyOn(AppNetwork.instance, 'sendHttp');
/**
 * Resolves to false by default, so the roles must arrive even though the server list wasn't
 * refreshed.
 */
const refreshServers = vi.fn(async () => false);

let account: UserInfo;

beforeEach(() => {
  // Clears recorded calls but keeps the implementations, so the loggers stay silent from test to
  // test.
  vi.clearAllMocks();
  account = {
    userType: SDK_TYPE.Weixin,
    openId: 'a',
    token: 'the token',
    loginToken: 'the token',
    timeStamp: 5,
    extra: 'of the channel',
  };
  // `requestData` compares the current account by identity, so it must be this very object; an
  // equal copy would make it drop the answer.
  ModelAccount.instance.setUserInfo(account);
  DI.DIEvent = DIEventCenter.instance;
  DI.SDKMgr = { loginSdkType: SDK_TYPE.Weixin } as never;
  DI.ModelMgr = {
    ModelAccount: ModelAccount.instance,
    ModelPublicData: ModelPublicData.instance,
    ModelLogin: { synchronousCreateLimit() {} },
    ModelTime: { setServerTimeByPlayerEnter() {} },
    ModelWx: { async sendLoginOrLogout() {} },
    ModelServer: {
      requestServerListAfterFirstData: refreshServers,
      updateSelectServerIdByRoleInfo() {},
      tlRoleInfo: null,
    },
  } as never;
});

/**
 * The service wraps its result twice: `message` is itself JSON text inside the answer.
 */
const verified = (message: object) => ({ status: 1, message: JSON.stringify(message) });

describe('the channel’s service', () => {
  it.each([
    [
      'vouches for it',
      verified({ returnCode: 1, openId: 'b', userType: 108, timestamp: 9, other: 'c' }),
      true,
    ],
    ['does not know it', verified({ returnCode: 2 }), false],
    ['refuses to say', { status: 0, message: '' }, false],
    ['does not answer', undefined, false],
  ])('%s', async (_case, answer, isVerified) => {
    get.mockResolvedValue(answer);
    const { serverDataAfterLogin } = ModelPublicData.instance;
    expect(await serverDataAfterLogin.sdkVerification(account)).toBe(isVerified);
    const expected = isVerified ? { openId: 'b', timeStamp: 9, douyinAccessToken: 'c' } : { openId: 'a' };
    expect(account).toMatchObject(expected);
    // The account's `token` is sent as `sign` and its `extra` as `other`.
    expect(JSON.parse(String(get.mock.calls[0][1]?.data))).toMatchObject({
      sign: 'the token',
      other: 'of the channel',
    });
    expect(JSON.stringify(logged.map(({ mock }) => mock.calls))).not.toContain('the token');
  });

  it('is not used for the game’s own accounts', async () => {
    account.userType = SDK_TYPE.OsTra;
    expect(await ModelPublicData.instance.serverDataAfterLogin.sdkVerification(account)).toBe(true);
    expect(get).not.toHaveBeenCalled();
  });
});

describe('the center server', () => {
  const roles = [{ serverId: 3, lastLoginTime: 1 }];

  beforeEach(() => {
    login.mockResolvedValue({ tlCmdUserPlayer: roles, extra: 'passport', ip: '::1', serverTime: 0 } as never);
  });

  // A channel's account loses its login token and time stamp after the login; the game's own
  // account keeps both.
  it.each([
    [SDK_TYPE.Weixin, { loginToken: '', timeStamp: 0 }],
    [SDK_TYPE.OsTra, { loginToken: 'the token', timeStamp: 5 }],
  ])('returns the roles, also if the server list fails to load; user type %i', async (userType, proof) => {
    account.userType = userType;
    expect(await ModelPublicData.instance.serverDataAfterLogin.requestData(account)).toBe(true);
    expect(DI.ModelMgr.ModelServer.tlRoleInfo).toBe(roles);
    expect(account).toMatchObject({ extra: 'passport', ip: '::1', ...proof });
  });

  it('ignores an answer after another account has logged in', async () => {
    const other = {};
    // Switches accounts while the server list loads, which is after the first check in `take` and
    // before the second.
    refreshServers.mockImplementationOnce(async () => {
      ModelAccount.instance.setUserInfo(other);
      return true;
    });
    await ModelPublicData.instance.serverDataAfterLogin.requestData(account);
    expect([DI.ModelMgr.ModelServer.tlRoleInfo, other]).toEqual([null, {}]);
  });
});
