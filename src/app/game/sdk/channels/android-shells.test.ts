/*
 * Checks what several families of Android channels send to their native shell and how they read
 * its answers. Each group passes its editions and the names of the expected shell calls to
 * `testEditions`, then adds tests for the peculiarities of its format. Most tests drive the
 * adapter through the SDK manager and compare the messages that the channel double recorded. The
 * group that monitors chats watches HTTP posts instead, and the last group uses an adapter with
 * lines of text.
 */
import { createHash } from 'node:crypto';
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdChatChannel, CmdGenderEnum } from '#app/generated/enums';
import { settings } from '#app/utils/settings';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { androidShellDouble } from '#test/hosts/android-shell-double';
import { testEditions } from '#test/hosts/test-editions';
import { CallAndroid } from '../hosts/call-android';
import { SendInfoType } from '../sdk-interface';
import type { UserInfo } from '../user-info';
import { adapters } from './calder-sdk';

interface ChatReport {
  messages: object[];
  messageMd5: string;
  requestTime: number;
  sign?: string;
}

const digest = (text: string) => createHash('md5').update(text).digest('hex');

/**
 * Defaults that the groups spread first, so that a group can replace single entries, as the one
 * with the text protocol does.
 */
const family = {
  host: androidShellDouble,
  engine: { isNative: true, isAndroid: true },
  paymentTip: '支付失败',
  report: 'sendRoleInfo',
  logout: 'logout',
};

async function logIn(): Promise<UserInfo | null> {
  return DI.SDKMgr.getSDK().login();
}

describe('the publisher of most channels', () => {
  const play = testEditions({
    ...family,
    editions: {
      DornAndroidZK: 1012,
      VeskoAndroidZK: 1010,
      PELKIskenAndroid: 4001,
      WUSTSorelAndroid: 2008,
      ZKGuanFangAndroid: 1014,
      MirraZKAndroid: 1001,
      ZKMirraGFAndroid: 1017,
      ZKMirraZhiBoAndroid: 1002,
      ZKFerroAndroid: 1004,
      TessaneZKAndroid: 1023,
      ZKZhibosiyuAndroid: 1005,
      PELKTAMOAndroid: 4007,
      PELKTAMO2Android: 4011,
      PELKTAMO3Android: 4017,
      PELKTAMO4Android: 4019,
      PELKTAMO5Android: 4021,
      PELKTAMO6Android: 4022,
      PELKTAMO7Android: 4023,
      PELKTAMO8Android: 4024,
      PELKVELLAndroid: 4005,
      PELKBRIXAndroid: 4002,
      PELKVIMOAndroid: 4014,
      PELKOKREAndroid: 4008,
      PELKWENDAndroid: 4006,
      PELKMAROAndroid: 4004,
      PELKMARO3Android: 4026,
      PELKFAZOAndroid: 4009,
      PELKFAZO2Android: 4010,
      PELKFAZO3Android: 4013,
      PELKFAZO4Android: 4016,
      PELKLUTHAndroid: 4015,
      PELKIVOKAndroid: 4003,
      MAROZKOSLEAndroid: 2001,
      MAROZKIVOKAndroid: 2002,
      MAROZKVELLAndroid: 2003,
      MAROZKEKTAAndroid: 2004,
      MAROZKUBINAndroid: 2005,
      MirraAndroid: 123,
    },
  });

  it('reports accounts, payments and roles in its own format', async () => {
    const account = await logIn();
    // The login time also serves as the creation time, and `uid` is the numeric form of the
    // textual `openId`.
    expect(account).toMatchObject({ timeStamp: 100, creatTime: 100, uid: Number(account?.openId) });
    expect(play.channel.last('payment')).toMatchObject({ goods_num: 1, quantifier: '个', amount: 30 });
    // An unknown gender must arrive as an empty text here, whereas the aggregator below reports
    // "男" for it.
    const player = { ...DI.CacheMgr.getCmdPlayer()!, gender: CmdGenderEnum.UNKNOWN };
    const role = { server_id: DI.ModelMgr.ModelServer.serverId, role_id: String(player.playerId) };
    for (const [kind, type] of [
      [SendInfoType.createRole, 1],
      [SendInfoType.EnterServer, 2],
      [SendInfoType.exitServer, 3],
    ] as const) {
      // The player is passed explicitly, as the cached one would be used otherwise and has a
      // gender of its own choosing.
      DI.SDKMgr.getSDK().upDateUserInfo(kind, player);
      expect(play.channel.last('sendRoleInfo')).toMatchObject({ ...role, type, role_gender: '' });
    }
  });

  it("doesn't log an account that it can't parse", async () => {
    const error = vi.spyOn(DI.SDKMgr.getSDK(), 'error').mockImplementation(() => {});
    const login = logIn();
    // Hands the adapter a raw answer that isn't in its format while the login is still open. The
    // login must end with null, and the log must name the failure without quoting the answer,
    // since a real one contains the account's credentials.
    CallAndroid.getInatance().andoridLoginCb?.('secret');
    expect(await login).toBeNull();
    expect(error.mock.calls.join()).toContain('登录失败');
    expect(error.mock.calls.join()).not.toContain('secret');
  });

  it('tracks only the pack that the channel asks for', () => {
    const sdk = DI.SDKMgr.getSDK();
    // Neither the right event with an empty message nor the right message with another event is
    // enough. Only both together reach the channel.
    sdk.trackEvent('buy_gift', '');
    sdk.trackEvent('load_finish', '已购刘备礼包');
    expect(play.channel.last('trackEvent')).toBeUndefined();
    sdk.trackEvent('buy_gift', '已购刘备礼包');
    expect(play.channel.last('trackEvent')).toEqual({ eventType: 101, eventMsg: '已购刘备礼包' });
  });
});

describe('the older publisher', () => {
  const play = testEditions({
    ...family,
    editions: {
      VeskoAndroidSDK: 102,
      VeskoDorn2SDK: 103,
      VeskoTessane: 103,
      Vesko: 107,
      VeskoDornTap: 113,
      VeskoDornBzhan: 114,
      VeskoZhiBo: 116,
      GfZhiBo: 121,
      VeskoDornSDK: 103,
    },
  });

  it('rejects a minor whom the shell has logged out, but accepts the next login', async () => {
    // The flag may reject one login only. If it outlived that attempt, the second login would
    // return null as well.
    CallAndroid.getInatance().logoutSmallAgeState = true;
    expect(await logIn()).toBeNull();
    expect(await logIn()).toMatchObject({ isOK: true });
  });

  it('asks for permissions after the agreement', () => {
    const call = vi.spyOn(CallAndroid.getInatance(), 'call');
    expect(DI.SDKMgr.getSDK().afterAgreement()).toBe(true);
    // "()Z" is a JNI signature: no parameters and a boolean result. Native method lookup depends
    // on it, so it has to match exactly.
    expect(call).toHaveBeenCalledExactlyOnceWith('initPermission', '()Z');
    expect(play.channel.heard.at(-1)?.name).toBe('initPermission');
  });
});

describe('the aggregator', () => {
  const play = testEditions({
    ...family,
    editions: {
      QuickROVA1Android: 4028,
      QuickROVA2Android: 4031,
      QuickROVA3Android: 4033,
      QuickROVA4Android: 4035,
      QuickROVA5Android: 4037,
      QuickMARO3Android: 4030,
      QuickMARO4Android: 4030,
    },
  });

  it('sends most numbers as texts', async () => {
    const account = await logIn();
    // Unlike the first group, this one takes the time from the client's clock and keeps `uid`
    // equal to `openId` without turning it into a number.
    expect(account).toMatchObject({ timeStamp: TimeUtil.now(), uid: account?.openId });
    expect(play.channel.last('payment')).toMatchObject({ count: 1, price: 30, callbackUrl: '' });
    const player = { ...DI.CacheMgr.getCmdPlayer()!, gender: CmdGenderEnum.UNKNOWN };
    DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.createRole, player);
    // Level and flags are texts here, while `count` and `price` in the payment above stay numbers.
    const role = {
      createRole: '1',
      gameRoleLevel: String(player.level),
      gameRoleGender: '男',
      partyRoleId: '-1',
    };
    expect(play.channel.last('sendRoleInfo')).toMatchObject(role);
  });
});

describe('a channel that monitors chats', () => {
  testEditions({
    ...family,
    settings: {
      own: { signKey: 'key', userUrl: 'https://user.example', chatLogUrl: 'https://chat.example' },
    },
    editions: {
      ZKLunetAndroid: 1008,
      LunetZKZBAndroid: 1020,
      LunetZhiBoAndroid: 1021,
      LunetIPRAAndroid: 1020,
    },
  });

  // Passes a recipient for every kind of chat. Reports may name him for private messages only, so
  // a world message must contain "0" and an empty name instead.
  const say = (channel: CmdChatChannel) =>
    DI.SDKMgr.getSDK().chatMonitor({ channel, message: '你好', toUserId: 7, toUserName: '乙' });

  it('receives signed reports with the current user', async () => {
    const post = vi.spyOn(FW.Http, 'postJson');
    // Reports and user lookups go through the same function. Only reports carry a signature, which
    // tells them apart.
    const reports = () => post.mock.calls.map(call => call[1] as ChatReport).filter(({ sign }) => sign);
    // The order matters, as the cases share the known user. The first lookup fails, so the second
    // case has to repeat it. The third reuses user "a", and the fourth needs a new lookup because
    // the account has changed.
    for (const [channel, userId, expected] of [
      [CmdChatChannel.Private, undefined, { chatChannel: '私聊', receiveRoleId: '7', receiveRoleName: '乙' }],
      [CmdChatChannel.World, 'a', { chatChannel: '世界', receiveRoleId: '0', receiveRoleName: '' }],
      [CmdChatChannel.Horn, 'a', { chatChannel: undefined }],
      [CmdChatChannel.Guild, 'b', { chatChannel: '公会' }],
    ] as const) {
      if (userId === 'b') DI.ModelMgr.ModelAccount.setUserInfo({ ctoken: 'of another account' });
      post.mockImplementation(async (_address, json) => {
        const isReport = 'sign' in (json as object);
        return { code: isReport || userId ? 0 : 1, data: { userId } };
      });
      await say(channel);
      const { messages, messageMd5, requestTime, sign } = reports().at(-1)!;
      expect(messages).toEqual([expect.objectContaining({ ...expected, userId, chatTime: requestTime })]);
      // The digest covers the exact JSON text of the messages, so even another order of their keys
      // would change it. The signature then covers that digest, the request time and the key,
      // joined without separators.
      expect(messageMd5).toBe(digest(JSON.stringify(messages)));
      expect(sign).toBe(digest(`30000288${messageMd5}${requestTime}key`));
    }
    // Four reports and three lookups. The third case, with the same account as the second, needs
    // no lookup.
    expect(post).toHaveBeenCalledTimes(4 + 3);
  });

  it('receives nothing from editions without a key', async () => {
    // Removes the channel's own settings, and with them the key and the addresses, but keeps the
    // other channel settings.
    settings.channel = { ...settings.channel, own: {} };
    // Clears earlier calls, as spying on a function that is already spied on returns the same mock
    // with its history.
    const post = vi.spyOn(FW.Http, 'postJson').mockClear();
    await say(CmdChatChannel.World);
    expect(post).not.toHaveBeenCalled();
  });
});

describe('a shell with a text protocol', () => {
  beforeAll(() => {
    // The adapter is created once, so the tests of this group share one instance and its login
    // callback.
    vi.spyOn(DI.SDKMgr, 'createClazz').mockReturnValue(new adapters.CalderSDK());
  });

  const play = testEditions({
    ...family,
    paymentTip: undefined,
    report: 'role',
    logout: undefined,
    editions: { CalderSDK: 1 },
  });

  it('keeps the fields in place even if names contain commas', () => {
    const player = { ...DI.CacheMgr.getCmdPlayer()!, nickname: '赵,云' };
    const sdk = DI.SDKMgr.getSDK();
    sdk.upDateUserInfo(SendInfoType.createRole, player);
    const role = String(play.channel.last('role')).split(',');
    // Three fields for the kind and server plus 18 for the role make 21. A comma left in the
    // nickname would give 22 and move the power away from index 11. It is replaced by a full-width
    // comma instead.
    expect([role.length, role[0], role[4], role[11]]).toEqual([
      21,
      'createRole',
      '赵，云',
      String(player.power),
    ]);
    // The price is followed by three empty fields, which must be kept as they hold their places in
    // the line.
    expect(play.channel.last('payment')).toMatch(/,30,,,$/);
    const given = vi.fn();
    sdk.setLoginCallBack(given);
    // The fields at indexes 0, 1, 4 and 6 are the id, key, token and channel id. The adapter skips
    // "a", "b" and "c".
    sdk.sdkLoginCallback('7|k|a|b|t|c|9');
    const account = { openId: '7', uid: 7, key: 'k', token: 't', channelId: '9' };
    expect(given).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(account));
  });
});
