/*
 * Checks the channels that run in a web page, where the channel's script supplies the SDK object.
 * Each group gives `testEditions` a page with doubles of such scripts and then drives the game
 * through `DI.SDKMgr`. The doubles record calls and listeners by name in `play.channel`, so a case
 * can inspect a report or call a listener as the channel would. The spy on `switchToLogin` is
 * shared by all groups and shows whether a session was ended, without really changing the game's
 * state.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { MD5Util } from '#app/game/sdk/md5-util';
import { GameStateMgr } from '#app/state/game-state-mgr';
import { FW } from '#framework/fw';
import { setBundles } from '#platform/host/bundles';
import { clock } from '#test/headless/clock';
import type { ChannelDouble } from '#test/hosts/channel-double';
import { dwelDouble } from '#test/hosts/dwel-double';
import { serveScripts, webPage, webSettings } from '#test/hosts/page-double';
import { testEditions } from '#test/hosts/test-editions';
import { flimDouble, quickDouble, veskoDouble, webTorvDouble } from '#test/hosts/web-scripts-double';
import { adapterNames } from '../adapter-names';
import type { DwelHandler } from '../hosts/dwel';
import { findQuickSDK } from '../hosts/quick-sdk';
import { SendInfoType } from '../sdk-interface';
import { SDK_TYPE } from '../sdk-type';

/**
 * The spy sits on the prototype, so it catches the call on whichever instance the game uses.
 */
const switchToLogin = vi.spyOn(GameStateMgr.prototype, 'switchToLogin').mockResolvedValue();
// `mockClear` returns the mock, which is itself a function, and Vitest would run a function
// returned from `beforeEach` as a cleanup. `void` prevents that extra call, which would spoil the
// counts.
beforeEach(() => void switchToLogin.mockClear());

/** Returns what the channel receives for a kind of role report. */
function reported(channel: ChannelDouble, kind: SendInfoType): unknown {
  // Earlier reports are dropped first, so `undefined` means that this kind of report sent nothing.
  channel.heard.length = 0;
  DI.SDKMgr.getSDK().upDateUserInfo(kind);
  return channel.last('role');
}

/** Simulates a logout or a change of account in the channel's own screens. */
function leaveInside(channel: ChannelDouble, listener = 'logoutListener'): void {
  // The listener must have been registered before, under the name by which the double recorded it.
  (channel.last(listener) as () => void)();
  expect(switchToLogin).toHaveBeenCalledOnce();
}

describe('channels of the publisher', () => {
  const play = testEditions({
    host: webPage(channel => ({ FlimSDK: flimDouble(channel) })),
    settings: { ...webSettings, own: { submitSignKey: 'k' } },
    report: 'role',
    logout: 'logout',
    editions: {
      PELKTAMO2H5: SDK_TYPE.PELKTAMO2H5,
      PELKTAMO3H5: SDK_TYPE.PELKTAMO3H5,
      PELKTAMO4H5: SDK_TYPE.PELKTAMO4H5,
      PELKTAMO8H5: SDK_TYPE.PELKTAMO8H5,
      HalderZhiBo: SDK_TYPE.HalderZhiBo,
      ZKArdelH5: SDK_TYPE.ZKArdel,
      LunetZKH5: SDK_TYPE.ZKLunetH5,
      ZKCorivH5: SDK_TYPE.ZKCoriv,
      ZKDunmarH5: SDK_TYPE.ZKXcxDunmar,
      ZKBrevoH5: SDK_TYPE.ZKBrevo,
      kolmzkH5: SDK_TYPE.KolmZK,
      ZKMAROOSLEh5: SDK_TYPE.ZKMAROOSLEh5,
    },
  });

  it('receive signed role reports', () => {
    expect(play.channel.last('init')).toBe('427');
    DI.ModelMgr.ModelAccount.setUserInfo({ cuid: 'c9', cuname: 'm9' } as object);
    const { playerId, nickname, level, vipLevel, power } = DI.CacheMgr.getCmdPlayer()!;
    const { serverId, serverInfo } = DI.ModelMgr.ModelServer;
    // The signature covers these fields in exactly this order, with the key from `submitSignKey`
    // at the end. `cuid` and `cuname` supply the user, not the game's own uid.
    const signed =
      `uid=c9&username=m9&serverId=${serverId}&serverName=${serverInfo!.name}&userRoleId=${playerId}` +
      `&userRoleName=${nickname}&userRoleLevel=${level}&vipLevel=${vipLevel}&gameRolePower=${power}&key=k`;
    const role = { type: 3, party_name: '', channel_role_sign: MD5Util.md5(signed) };
    expect(reported(play.channel, SendInfoType.exitServer)).toMatchObject(role);
  });

  it('end the session when the player logs out in the channel', async () => {
    DI.SDKMgr.getSDK().init();
    // `init` isn't awaited, so the case polls until the listener has arrived. Calling it earlier
    // would fail.
    await expect.poll(() => play.channel.last('logoutListener')).toBeTypeOf('function');
    leaveInside(play.channel);
  });
});

describe('the aggregator', () => {
  const play = testEditions({
    host: webPage(channel => ({ QuickSDK: quickDouble(channel) })),
    settings: webSettings,
    report: 'role',
    logout: 'logout',
    editions: {
      QuickROVA1H5: SDK_TYPE.QuickROVA1H5,
      QuickROVA2H5: SDK_TYPE.QuickROVA2H5,
      QuickROVA3H5: SDK_TYPE.QuickROVA3H5,
      QuickROVA4H5: SDK_TYPE.QuickROVA4H5,
      QuickROVA5H5: SDK_TYPE.QuickROVA5H5,
    },
  });

  it('receives reports with its own user, and none when a role leaves', () => {
    leaveInside(play.channel, 'switchListener');
    // A change of account also discards the user data, so the next login can't continue with the
    // old account.
    expect(DI.ModelMgr.ModelAccount.getUserInfo()).toBeNull();
    const role = { action: 'create_role', isCreateRole: true, username: '玄德' };
    expect(reported(play.channel, SendInfoType.createRole)).toMatchObject(role);
    expect(reported(play.channel, SendInfoType.exitServer)).toBeUndefined();
  });

  it("allows a login even if it wasn't ready at the start", async () => {
    play.channel.mood = 'silent';
    // The promise is kept instead of awaited, because with a silent channel the start may end only
    // once the clock has moved. The 11 seconds pass in steps of one second.
    const start = DI.SDKMgr.createSDK('QuickROVA1H5');
    await clock.pass(11_000, 1000);
    await start;
    play.channel.mood = 'willing';
    expect(await DI.SDKMgr.getSDK().login()).toBeTruthy();
  });

  it('ignores the answer to a logout after the next login has begun', async () => {
    const sdk = DI.SDKMgr.getSDK();
    // The replacement does nothing, so the callback passed to `logout` stays unanswered until the
    // case calls it.
    const logout = vi.spyOn(findQuickSDK()!, 'logout').mockImplementation(() => {});
    sdk.loginOut();
    const login = sdk.login();
    // The answer to the logout arrives while the login is already under way. If it still counted,
    // it would send the player back to the login screen.
    logout.mock.lastCall![0]();
    expect(await login).toBeTruthy();
    expect(switchToLogin).not.toHaveBeenCalled();
  });

  it("shows a single tip at login if its script can't be loaded", async () => {
    const tip = vi.spyOn(FW, 'showTip').mockImplementation(() => {});
    // Registered before the first expectation, so the spy is removed even if the case fails.
    onTestFinished(() => tip.mockRestore());
    // No script is available from here on, so creating the SDK again can't load one.
    serveScripts({});
    await DI.SDKMgr.createSDK('QuickROVA1H5');
    // Tips shown while the SDK was created don't count, only those of the login.
    tip.mockClear();
    await DI.SDKMgr.getSDK().login();
    expect(tip).toHaveBeenCalledExactlyOnceWith('登录组件加载失败，请检查网络后重试');
  });
});

describe('the publisher on the aggregator', () => {
  // Registered before `testEditions` is called, so that the bundle can be found when the editions
  // need it. The import itself runs only when the function is called.
  setBundles({ VeskoH5: () => import('#features/VeskoH5/index') });
  const play = testEditions({
    host: webPage(channel => ({ QuickSDK: quickDouble(channel) })),
    settings: { ...webSettings, own: { textCheckUrl: 'https://texts.example', secret: 's' } },
    logout: 'logout',
    editions: {
      VeskoH5SDK: SDK_TYPE.VeskoH5SDK,
      Tmw4399: SDK_TYPE.Tmw4399,
      Tmwh5: SDK_TYPE.Tmwh5,
      VeskoGfH5: SDK_TYPE.VeskoGfH5,
    },
  });

  // Channel 4210 asks the service: an empty object allows the text, an object with an entry
  // rejects it, and no answer leads to the network tip. Channel 12 allows the text even though the
  // prepared answer has an entry, since it never asks.
  it.each([
    ['4210', {}, true, []],
    ['4210', { 坏: 1 }, false, ['文本含有敏感词']],
    ['4210', undefined, false, ['网络连接失败，请检查网络后重试']],
    ['12', { 坏: 1 }, true, []],
  ])('channel %s, where the text check answers %o', async (channelId, answer, isAllowed, tips) => {
    const get = vi.spyOn(FW.Http, 'get').mockResolvedValue(answer);
    onTestFinished(() => get.mockRestore());
    DI.ModelMgr.ModelAccount.setUserInfo({ uid: 1, name: '玄德', channelId });
    expect([await DI.SDKMgr.getSDK().checkWorldForbid('话'), play.game.tips]).toEqual([isAllowed, tips]);
    // The signature is the MD5 of the secret 's' followed directly by the text.
    const question = { toCheck: '话', app: 'tmwH5', byPinyin: true, sig: MD5Util.md5('s话') };
    // The second argument of each call holds the question. The empty list for channel 12 proves
    // that no request was made.
    expect(get.mock.calls.map(call => call[1])).toEqual(channelId === '4210' ? [question] : []);
  });

  it('receives reports only for roles whose account is known', () => {
    expect(reported(play.channel, SendInfoType.update)).toMatchObject({ isCreateRole: false, uid: '1' });
    // Replaces the account with one that has only the game's uid, after which the same report no
    // longer reaches the channel.
    DI.ModelMgr.ModelAccount.setUserInfo({ uid: 1 });
    expect(reported(play.channel, SendInfoType.update)).toBeUndefined();
  });
});

describe('a page with the older script', () => {
  // Adds a name for this group only, so that 'older' leads to the adapter `VeskoH5OldSDK`. This
  // has to happen before `testEditions` looks the name up.
  (adapterNames as Map<string, string>).set('older', 'VeskoH5OldSDK');
  const play = testEditions({
    host: channel => ({ VeskoSDK: veskoDouble(channel) }),
    paymentTip: '支付失败',
    report: 'role',
    editions: { older: SDK_TYPE.VeskoH5SDK },
  });

  it('logs the account out only when the player changes it', () => {
    expect(play.channel.last('init')).toBe(3668);
    // Searches the whole record, so a logout at any point since the start would be noticed. `exit`
    // then has to produce one.
    expect(play.channel.heard).not.toContainEqual(expect.objectContaining({ name: 'logout' }));
    DI.SDKMgr.getSDK().exit();
    expect(play.channel.heard).toContainEqual(expect.objectContaining({ name: 'logout' }));
    leaveInside(play.channel);
  });
});

describe('the channel with a script of its own', () => {
  const webDwel = (channel: ChannelDouble) => ({
    ...dwelDouble(channel),
    init: (options: object) => channel.hear('init', options),
    // Records the callback under the name that `leaveInside` looks up by default, which lets the
    // case trigger the logout.
    registerLogout: ({ onSuccess }: DwelHandler) => channel.hear('logoutListener', onSuccess),
    logOut: () => channel.hear('logout'),
  });
  const play = testEditions({
    host: webPage(channel => ({ CommonDwelSdk: webDwel(channel) })),
    settings: webSettings,
    report: 'role',
    logout: 'logout',
    editions: { DornH5: SDK_TYPE.DornH5, ZKH5: SDK_TYPE.DornH5 },
  });

  it('ends the session when the player logs out in the channel, and receives no report when a role leaves', () => {
    leaveInside(play.channel);
    // `undefined` shows that leaving the server sends this channel nothing at all. The next group
    // does receive a report, with an empty type.
    expect(reported(play.channel, SendInfoType.exitServer)).toBeUndefined();
  });
});

describe('the publisher', () => {
  const play = testEditions({
    host: webPage(channel => ({ TorvJS: webTorvDouble(channel) })),
    settings: { ...webSettings, own: { centerUrl: 'https://center.example' } },
    paymentTip: '支付失败',
    report: 'role',
    logout: 'logout',
    editions: { QuorinH5: SDK_TYPE.QuorinH5 },
  });

  it('sends prices in fen and the address for confirmations, and no type when a role leaves', () => {
    // The path is appended to `centerUrl` from the settings, and its last part names the edition.
    const notifyUrl = 'https://center.example/center/sdk/channel/confirm/quorinH5/';
    expect(play.channel.last('purchase')).toMatchObject({ productPrice: 3000, notifyUrl });
    expect(reported(play.channel, SendInfoType.exitServer)).toMatchObject({ reportType: '' });
  });
});
