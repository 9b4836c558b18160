import { describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { androidShellDouble } from '#test/hosts/android-shell-double';
import { testEditions } from '#test/hosts/test-editions';
import { CallAndroid } from '../hosts/call-android';
import { SendInfoType } from '../sdk-interface';
import type { UserInfo } from '../user-info';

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

  it('tells of accounts, payments and roles in its own words', async () => {
    const account = await logIn();
    expect(account).toMatchObject({ timeStamp: 100, creatTime: 100, uid: Number(account?.openId) });
    expect(play.channel.last('payment')).toMatchObject({ goods_num: 1, quantifier: '个', amount: 30 });
    const player = { ...DI.CacheMgr.getCmdPlayer()!, gender: CmdGenderEnum.UNKNOWN };
    const role = { server_id: DI.ModelMgr.ModelServer.serverId, role_id: String(player.playerId) };
    for (const [kind, type] of [
      [SendInfoType.createRole, 1],
      [SendInfoType.EnterServer, 2],
      [SendInfoType.exitServer, 3],
    ] as const) {
      DI.SDKMgr.getSDK().upDateUserInfo(kind, player);
      expect(play.channel.last('sendRoleInfo')).toMatchObject({ ...role, type, role_gender: '' });
    }
  });

  it('counts only the pack that the channel asks about', () => {
    const sdk = DI.SDKMgr.getSDK();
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

  it('lets no minor in whom the shell has logged out, but the next player', async () => {
    CallAndroid.getInatance().logoutSmallAgeState = true;
    expect(await logIn()).toBeNull();
    expect(await logIn()).toMatchObject({ isOK: true });
  });

  it('asks for permissions once the player has agreed', () => {
    const call = vi.spyOn(CallAndroid.getInatance(), 'call');
    expect(DI.SDKMgr.getSDK().afterAgreement()).toBe(true);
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

  it('writes most numbers as texts', async () => {
    const account = await logIn();
    expect(account).toMatchObject({ timeStamp: TimeUtil.now(), uid: account?.openId });
    expect(play.channel.last('payment')).toMatchObject({ count: 1, price: 30, callbackUrl: '' });
    const player = { ...DI.CacheMgr.getCmdPlayer()!, gender: CmdGenderEnum.UNKNOWN };
    DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.createRole, player);
    const role = {
      createRole: '1',
      gameRoleLevel: String(player.level),
      gameRoleGender: '男',
      partyRoleId: '-1',
    };
    expect(play.channel.last('sendRoleInfo')).toMatchObject(role);
  });
});
