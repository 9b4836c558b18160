/*
 * Tests the iOS shell editions of three publishers against one mock shell. `testEditions` takes
 * each edition's name with the number of its user type, and the tests below it cover what is
 * special to the group. They pass in a login or a role and compare the stored account or the last
 * message that the shell received.
 */
import { describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { iosShellDouble } from '#test/hosts/ios-shell-double';
import { testEditions } from '#test/hosts/test-editions';
import { SendInfoType } from '../sdk-interface';

const family = { host: iosShellDouble, engine: { isNative: true, isIOS: true }, report: 'submitData' };

/** Simulates a login that no screen has requested. Returns the account that the game stores. */
function logInUnasked(login: object) {
  // Clears the stored account first, so the result comes from this login alone, and `null` means
  // that the game ignored it.
  DI.ModelMgr.ModelAccount.setUserInfo(null);
  DI.SDKMgr.sdkLoginCallback(JSON.stringify(login));
  return DI.ModelMgr.ModelAccount.getUserInfo();
}

/**
 * Reports a player of unknown gender and without a guild, to bring out the fallback values of each
 * format. The cached player is copied, not changed, and must exist already.
 */
function reportStranger() {
  const player = { ...DI.CacheMgr.getCmdPlayer()!, gender: CmdGenderEnum.UNKNOWN, guildId: 0, guildName: '' };
  DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.createRole, player);
  return player;
}

describe('the publisher of most channels', () => {
  const play = testEditions({
    ...family,
    editions: {
      WUSTSorelIOS: 2008,
      GalvinIOS: 1009,
      ZKFerroIOS: 1004,
      MAROZKOSLEIOS: 2001,
      MAROZKIVOKIOS: 2002,
      MAROZKVELLIOS: 2003,
      MAROZKEKTAIOS: 2004,
      MAROZKUBINIOS: 2005,
      PELKTAMOIOS: 4007,
      PELKTAMO2IOS: 4011,
      PELKTAMO3IOS: 4017,
      PELKTAMO4IOS: 4019,
      PELKTAMO5IOS: 4021,
      PELKTAMO6IOS: 4022,
      PELKTAMO7IOS: 4023,
      PELKTAMO8IOS: 4024,
      PELKVELLIOS: 4005,
      PELKBRIXIOS: 4002,
      PELKVIMOIOS: 4014,
      PELKOKREIOS: 4008,
      PELKWENDIOS: 4006,
      PELKMAROIOS: 4004,
      PELKMARO3IOS: 4026,
      PELKFAZOIOS: 4009,
      PELKFAZO2IOS: 4010,
      PELKFAZO3IOS: 4013,
      PELKFAZO4IOS: 4016,
      PELKLUTHIOS: 4015,
      PELKIVOKIOS: 4003,
      Mirra: 125,
    },
  });

  it('reports accounts, payments and roles in its own format', () => {
    // The id '42' stays a text as `openId` but becomes the number 42 as `uid`, and the one time
    // '100' fills both time fields.
    const account = { openId: '42', uid: 42, timeStamp: 100, creatTime: 100, loginToken: '' };
    expect(logInUnasked({ uid: '42', time: '100', token: 't' })).toMatchObject(account);
    // This test makes no payment itself, so it relies on one already recorded by the same mock
    // channel.
    expect(play.channel.last('payment')).toMatchObject({ goods_num: 1, amount: 30 });
    const { playerId } = reportStranger();
    // An unknown gender is reported as '女' here, while the aggregator below reports '男'.
    const role = { type: 1, role_id: playerId, role_gender: '女', party_id: 0, party_name: '' };
    expect(play.channel.last('submitData')).toMatchObject(role);
  });

  it('hides payments during app store reviews', () => {
    const sdk = DI.SDKMgr.getSDK();
    const { ModelPublicData } = DI.ModelMgr;
    // Only `isCanPay` follows the mocked flag. `isCanPayAndroid` stays `true` in both rounds.
    for (const isForPlayers of [true, false]) {
      vi.spyOn(ModelPublicData, 'isTishenVerCode', 'get').mockReturnValue(isForPlayers);
      expect([sdk.isCanPay(), sdk.isCanPayAndroid()]).toEqual([isForPlayers, true]);
    }
  });
});

describe('the older publisher', () => {
  testEditions({ ...family, editions: { VeskoIOS: 106, VeskoZhiBoIOS: 118, IOSVesko: 1007 } });

  it('ignores an account that no screen has requested', () => {
    // The same login is stored in the publisher's group above, so this difference between the
    // adapters is intended behaviour to keep.
    expect(logInUnasked({ uid: '42', time: '100', token: 't' })).toBeNull();
  });
});

describe('the aggregator', () => {
  const play = testEditions({
    ...family,
    editions: {
      QuickROVA1IOS: 4028,
      QuickROVA2IOS: 4031,
      QuickROVA3IOS: 4033,
      QuickROVA4IOS: 4035,
      QuickROVA5IOS: 4037,
      QuickMARO3IOS: 4027,
      QuickMARO4IOS: 4030,
    },
  });

  it('sends numbers as texts', () => {
    // This login carries no time, so the account gets the game's current time. The expected value
    // is read just before the login, and both readings have to agree.
    const account = { openId: '42', uid: 42, timeStamp: TimeUtil.now(), token: 't' };
    expect(logInUnasked({ uid: '42', user_token: 't' })).toMatchObject(account);
    // Count and amount are the texts '1' and '30', where the publisher's format above has the
    // numbers 1 and 30. `extrasParams` must not be empty for a payment, but is empty for a role.
    const payment = { count: '1', amount: '30', isCreate: '0', extrasParams: expect.stringMatching(/./) };
    expect(play.channel.last('payment')).toMatchObject(payment);
    const { level } = reportStranger();
    const role = { isCreate: '1', gameUserLevel: String(level), roleGender: '男', extrasParams: '' };
    expect(play.channel.last('submitData')).toMatchObject(role);
  });
});
