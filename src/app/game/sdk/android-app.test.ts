/*
 * Plays a new player's way from the login screen to the main screen with a double of the native
 * Android shell. The channel double sets how logins are answered and records what the client
 * sends, which the last lines check.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Client } from '#test/headless/client';
import { androidShellDouble } from '#test/hosts/android-shell-double';
import { ChannelDouble } from '#test/hosts/channel-double';
import { SDKMgr } from './sdk-mgr';

// Hoisted above the imports, so modules that look for the shell while they load already find an
// Android one.
vi.hoisted(() => Object.assign(globalThis, { nativeShell: { os: 'Android', callStatic() {} } }));

it('logs in through the native shell of an Android app', async () => {
  const channel = new ChannelDouble();
  vi.stubGlobal('nativeShell', androidShellDouble(channel).nativeShell);
  const { createSDK } = SDKMgr.prototype;
  vi.spyOn(SDKMgr.prototype, 'createSDK').mockImplementation(function (this: SDKMgr) {
    return createSDK.call(this, 'MirraAndroid');
  });
  const client = await Client.start();
  await client.tap('Login.tg_agreement');
  // The first login gets no answer. The second tap must work although that attempt is still open.
  channel.mood = 'silent';
  await client.tap('Login.btn_login');
  channel.mood = 'willing';
  await client.tap('Login.btn_login');
  await client.until(() => DI.ModelMgr.ModelServer.tlRoleInfo, 'his roles');
  await client.tap('LoginServerNotice.确定');
  await client.tap('Login.btn_login');
  await client.tap('Regist.按钮_开始游戏');
  await client.sees('MainUITop.角色资源栏.btn_role');
  const reports = () => channel.heard.filter(({ name }) => name === 'sendRoleInfo');
  await client.until(() => reports().length === 2, 'the channel to hear of the new role');
  expect(reports().map(({ value }) => (value as { type: number }).type)).toEqual([1, 2]);
});
