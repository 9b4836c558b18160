/*
 * Sends one client through the login repeatedly while something on the way into the city fails:
 * first three different screens, then the player's record in the cache. After each failure the
 * login has to work again, so every step starts from the state that the one before left behind.
 * `failOnce` breaks a single opening and then removes itself.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { findPlace } from './flows/in-page';
import { Client } from './headless/client';

/** Lets the next screen with this design fail to open. */
function failOnce(design: string): void {
  const packages = FW.UIPackageMgr;
  // Kept from before the spy, because a call through `packages` would run the mock again.
  const create = packages.createComAsync;
  vi.spyOn(packages, 'createComAsync').mockImplementation(async (address, ...others) => {
    if (!address.includes(design)) return create.call(packages, address, ...others);
    // Restores the real method first, so the next attempt to open the same design succeeds.
    vi.mocked(packages.createComAsync).mockRestore();
    return undefined;
  });
}

it('returns to the login when a screen fails to open while entering the city', async () => {
  const client = await Client.start();
  vi.stubGlobal('reportError', vi.fn());
  await client.register();
  const isBack = async () => {
    await client.reads('界面打开失败，请稍后再试');
    await client.sees('Login.btn_login');
    await client.pass(1000);
  };

  failOnce('组件_创建角色');
  await client.tap('Login.btn_login');
  await isBack();
  client.isGuided = true;
  failOnce('组件_新手引导_开场');
  await client.tap('Login.btn_login');
  await isBack();
  // If the server refuses the opening battle, the player goes on to create a role.
  vi.spyOn(DI.ModelMgr.ModelGuide, 'requestCmdGuideBattle').mockResolvedValue();
  await client.tap('Login.btn_login');
  await client.tap('GuideStart.按钮_出战');
  await client.pass(2000);
  expect(findPlace('Regist.按钮_开始游戏')).toBeTruthy();
  client.isGuided = false;
  failOnce('组件_主城');
  await client.tap('Regist.按钮_开始游戏');
  await isBack();

  // The server reports that all records were sent, but the player is missing.
  const player = vi.spyOn(DI.CacheMgr, 'getCmdPlayer').mockReturnValue(undefined);
  await client.tap('Login.btn_login');
  await client.reads('角色登入失败');
  expect(Log.instance.error).toHaveBeenCalledWith(expect.stringMatching(/CmdPlayerDataReqMsg.*CmdPlayerVO/));
  // Otherwise the login below would miss the player again.
  player.mockRestore();
  await client.sees('LoginAccount.btn_login');
  await client.logIn();
  await client.tap('Login.btn_login');
  await client.sees('MainUITop.角色资源栏.btn_role');
});
