/*
 * Runs the whole client against doubles of the WeChat host and the channel's script, which share
 * one channel double. The single test is a sequence: a refused login, a successful one, a new
 * role, a lost connection and the return to the login screen. Each step relies on the state that
 * the previous one left.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RequestHeartBeat } from '#app/generated/requests';
import { Client } from '#test/headless/client';
import { ChannelDouble } from '#test/hosts/channel-double';
import { torvDouble } from '#test/hosts/torv-double';
import { weChatDouble } from '#test/hosts/we-chat-double';
import { SDKMgr } from './sdk-mgr';

it('plays with an account of the channel, also after a lost connection, until the channel logs it out', async () => {
  const channel = new ChannelDouble();
  vi.stubGlobal('wx', weChatDouble(channel));
  vi.stubGlobal('TORVJS', torvDouble(channel));
  const { createSDK } = SDKMgr.prototype;
  // Replaces the requested adapter name with a fixed one, but still runs the real factory on the
  // same manager.
  vi.spyOn(SDKMgr.prototype, 'createSDK').mockImplementation(function (this: SDKMgr) {
    return createSDK.call(this, 'Weixin');
  });
  channel.mood = 'refusing';
  const client = await Client.start();
  await client.tap('LoginServerNotice.确定');
  await client.tap('Login.btn_login');
  await client.reads('登录账号失败');
  channel.mood = 'willing';
  await client.tap('Login.btn_login');
  await client.until(() => DI.ModelMgr.ModelServer.tlRoleInfo, 'his roles');
  await client.tap('Login.btn_login');
  await client.tap('Regist.按钮_开始游戏');
  await client.sees('MainUITop.角色资源栏.btn_role');
  const told = () => channel.heard.map(({ value }) => (value as { reportType?: string })?.reportType);
  await client.until(() => told().includes('entergame'), 'the channel to hear of it');

  // A request sent right after the loss must still get an answer. `expect.anything()` rejects null
  // and undefined, so a promise that merely resolves empty fails here.
  client.loseConnection();
  const answered = vi.fn();
  void DI.Net.send(new RequestHeartBeat()).then(answered);
  await client.until(() => answered.mock.calls.length, 'an answer');
  expect(answered).toHaveBeenCalledWith(expect.anything());

  void DI.GameStateMgr.switchToLogin();
  await client.sees('Login.btn_login');
  expect(DI.Net.isConnected()).toBe(false);
});
