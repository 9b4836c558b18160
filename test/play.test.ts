/*
 * Plays the way between login and city through one running client: entering, logging out, losing
 * the connection and failing halfway. The tests share that client, so each starts from whatever
 * the one before left, and `beforeEach` leads it back to the city. Failures are injected with
 * mocks that apply to a single call, so that a later attempt runs the real code again.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { ModuleMgr } from '#main/module-mgr';
import { frames, timers } from '#platform/time/time';
import { findPlace } from './flows/in-page';
import { Client } from './headless/client';

/** The player's avatar, which can be tapped in the city. */
const head = 'MainUITop.角色资源栏.btn_role';

let client: Client;

/** Waits before and after, because another screen may still be closing and the button has a short delay. */
async function pressLogin(): Promise<void> {
  await client.pass(200);
  await client.sees('Login.btn_login');
  await client.pass(200);
  await client.tap('Login.btn_login');
}

async function enter(): Promise<void> {
  await pressLogin();
  await client.sees(head);
}

/** Logs out in the settings. The login restarts automatically. */
async function logOut(): Promise<void> {
  await client.tap(head);
  await client.tap('PlayerMain.按钮_设置');
  await client.tap('PlayerGameSetting.按钮_切换账号');
  await client.sees('LoginAccount.btn_login');
}

/**
 * The order of the class names matters to the tests that compare the whole list.
 */
const openScreens = () => UIMgr.instance.getAllRunning().map(({ className }) => className);

beforeAll(async () => {
  client = await Client.startInCity();
});

// Return to the city before each test.
beforeEach(async () => {
  client.isOffline = false;
  if (findPlace(head)) return;
  // Without user info the account has to be entered first. Its form is opened from the login
  // screen, unless it is showing already, as after `logOut`.
  if (!DI.ModelMgr.ModelAccount.getUserInfo()) {
    if (!findPlace('LoginAccount.btn_login')) await pressLogin();
    await client.logIn();
  }
  await enter();
});

it('logging out leaves no listeners, timers, records or screens behind', async () => {
  const left = async () => {
    await client.pass(3000);
    return {
      frames: frames.size,
      timers: timers.size,
      listeners: [FW.FWEvent, DI.DIEvent, DI.Net].map(({ eventProxy }) => eventProxy.size),
      records: DI.CacheMgr.getCacheDictionary().size,
      screens: openScreens(),
    };
  };
  await logOut();
  // The first logout sets the baseline. Whatever remains after it is accepted, and only growth
  // through a second round of login and logout fails the test.
  const before = await left();
  await client.logIn();
  await enter();
  await logOut();
  expect(await left()).toEqual(before);
});

it('a reconnect notifies purchase screens once', async () => {
  const lookAgain = vi.fn();
  DI.Net.addEvent('CmdPayBC', client, lookAgain);
  for (let losses = 0; losses < 2; losses++) {
    client.loseConnection();
    await client.pass(400);
  }
  await client.pass(2000);
  // Two losses, 400 apart, must lead to a single call without arguments, hence one empty list.
  expect(lookAgain.mock.calls).toEqual([[]]);
  DI.Net.removeEvent('CmdPayBC', client, lookAgain);
  expect(openScreens()).toContain('MainCity');
});

it('returns to the login when reconnecting fails', async () => {
  client.isOffline = true;
  client.loseConnection();
  await client.reads('请重新登录游戏');
  await client.tap('ReconnectFail.btn_login');
  await client.sees('Login.btn_login');
  expect([openScreens(), DI.CacheMgr.getCmdPlayer()]).toEqual([['Login'], undefined]);
});

it('keeps the account when the game server does not answer', async () => {
  await logOut();
  await client.logIn();
  client.isOffline = true;
  await pressLogin();
  await client.reads('进入游戏连接失败');
  client.isOffline = false;
  await enter();
});

it('enters the game although the connection breaks during the login', async () => {
  await logOut();
  await client.logIn();
  const { Net } = DI;
  const { sendNow } = Net;
  // `sendNow` was taken from `Net` before the spy replaced it, so this calls the real method and
  // not itself. The request goes out first, and then the connection breaks under it.
  vi.spyOn(Net, 'sendNow').mockImplementationOnce(request => {
    const answer = sendNow.call(Net, request);
    client.loseConnection();
    return answer as never;
  });
  await enter();
});

it('stops entering the game when the player returns to the login meanwhile', async () => {
  await logOut();
  await client.logIn();
  vi.spyOn(DI.ModelMgr.ModelLogin, 'enterGame').mockImplementationOnce(async () => {
    await DI.GameStateMgr.switchToLogin();
    // Claims success although the login is showing again, so the code that continues from here has
    // to notice the change by itself.
    return true;
  });
  await pressLogin();
  await client.pass(3000);
  expect(openScreens()).toEqual(['Login']);
});

it("doesn't report a failed connection to a player who has already left", async () => {
  const tip = vi.spyOn(FW, 'showTip');
  await logOut();
  await client.logIn();
  vi.spyOn(DI.ModelMgr.ModelServer, 'getAllServerInfoById').mockImplementationOnce(async () => {
    // Not awaited, so the missing server info is returned while the switch to the login is still
    // under way.
    void DI.GameStateMgr.switchToLogin();
    return undefined;
  });
  await pressLogin();
  await client.pass(3000);
  expect([openScreens(), tip.mock.calls]).toEqual([['Login'], []]);
});

it("returns to the login when the protocol doesn't load or entering fails", async () => {
  const report = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  await logOut();
  await client.logIn();
  vi.spyOn(ModuleMgr.inst, 'loadModuleProto').mockResolvedValueOnce(false);
  await pressLogin();
  await client.reads('加载失败，请检查网络后重试');
  vi.spyOn(DI.ModelMgr, 'afterEnterGame').mockRejectedValueOnce(new Error('broken'));
  await pressLogin();
  await client.reads('进入游戏失败，请稍后再试');
  // Only the rejected entry is reported as an error. The protocol that didn't load resolves to
  // false and just shows its text.
  expect(report).toHaveBeenCalledOnce();
  await enter();
});
