/*
 * Logs out while one popup is open and another is queued, then logs in again and checks that the
 * queued one stays closed.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Client } from '#test/headless/client';
import { isPlayerIdle, openWhenIdle } from './when-idle';

it("doesn't open a queued popup for the next player", async () => {
  const client = await Client.startInCity();
  await client.until(isPlayerIdle, 'an idle player');
  const { mail } = DI.CtrlMgr.CtrlMail;
  const open = vi.fn();
  void openWhenIdle(() => mail.load());
  void openWhenIdle(open);
  // The first popup must be open before the logout, so that it holds the queue and `open` is still
  // waiting behind it.
  await client.until(() => mail.ui?.isEnter, 'the first popup');
  void DI.GameStateMgr.switchToLoginByMyself();
  await client.sees('LoginAccount.btn_login');
  await client.logIn();
  await client.pass(200);
  await client.tap('Login.btn_login');
  await client.sees('MainUITop.角色资源栏.btn_role');
  await client.until(isPlayerIdle, 'an idle player');
  await client.pass(2000);
  expect(open).not.toHaveBeenCalled();
});
