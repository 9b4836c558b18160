/*
 * Starts the client as a WeChat mini game whose host is played by doubles. It follows an
 * invitation from the start of the game to the registration request, then shares an invitation of
 * its own and claims the reward. The doubles record what the client asks of the host.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { RequestPlayerReg } from '#app/generated/requests';
import { Client } from './headless/client';

/**
 * `vi.hoisted` runs before the static imports of this file, so the doubles have to be imported
 * dynamically.
 */
const host = await vi.hoisted(async () => {
  const [{ ChannelDouble }, { weChatDouble }, { torvDouble }] = await Promise.all([
    import('./hosts/channel-double'),
    import('./hosts/we-chat-double'),
    import('./hosts/torv-double'),
  ]);
  const host = new ChannelDouble();
  // These globals must exist before the client detects its host.
  Object.assign(globalThis, { sdk_appFlag: 'weixin', wx: weChatDouble(host), TORVJS: torvDouble(host) });
  return host;
});

it('a player who was invited on WeChat can play and invite others', async () => {
  const client = await Client.start('share-gift');
  await client.tap('LoginServerNotice.确定');
  await client.tap('Login.btn_login');
  const send = vi.spyOn(DI.Net, 'send');
  await client.tap('Regist.按钮_开始游戏');
  await client.sees('MainUITop.角色资源栏.btn_role');
  // Other requests go out as well, so the registration is picked by its class.
  const [[registration]] = send.mock.calls.filter(([request]) => request instanceof RequestPlayerReg);
  expect(registration).toMatchObject({ cmdReqMsg: { inviterId: 5 } });

  const { playerId } = DI.CacheMgr.getCmdPlayer()!;
  await client.tap('MainUITopRight.shareGift');
  await client.tap('ShareGift.btn_go');
  expect(host.last('share')).toMatchObject({ query: `playerId=${playerId}&serverId=3` });
  await client.tap('ShareGift.btn_get');
  await client.reads('恭喜获得');
});
