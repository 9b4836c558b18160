/*
 * Tests the message flow between the iOS base class and a faked native shell. `callStatic` records
 * what the game sends, and `say` plays the shell's answers, so both directions run without a
 * device.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Log } from '#framework/log';
import { jsbSDKCallbackType } from '../native-messages';
import { CallIOS } from './call-ios';
import { SDKIOSBase } from './sdk-ios-base';

/**
 * The base class leaves the format of the account to its editions, so this one parses a minimal
 * answer and hands it to `deliver`.
 */
class Edition extends SDKIOSBase {
  override sdkLoginCallback(text: string): void {
    this.deliver({ openId: JSON.parse(text).uid });
  }
}

vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
const callStatic = vi.fn();
vi.stubGlobal('nativeShell', { os: 'iOS', callStatic });
CallIOS.getInatance().init();

let sdk: Edition;
beforeEach(() => {
  sdk = new Edition();
});

const say = (type: string, data?: string) => sdk.beCallByNativeWithInfo(JSON.stringify({ type, data }));

it("resolves to the shell's account, and passes it to the callback", async () => {
  const given = vi.fn();
  sdk.setLoginCallBack(given);
  // Not awaited yet: the promise has no timeout and resolves only when `say` delivers the account
  // below.
  const login = sdk.login();
  expect(JSON.parse(callStatic.mock.lastCall![3])).toEqual({ msgType: 'login' });
  say(jsbSDKCallbackType.login, '{"uid":"42"}');
  expect(await login).toMatchObject({ openId: '42', isOK: true });
  expect(given).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ openId: '42' }));
});

it('returns to the login screen when the shell has logged out', () => {
  const leave = vi.fn();
  DI.GameStateMgr = { switchToLoginByMyself: leave } as never;
  // Text that yields no known type ends in the default branch, which only logs.
  sdk.beCallByNativeWithInfo('nothing that it knows');
  expect(leave).not.toHaveBeenCalled();
  say(jsbSDKCallbackType.toLoginOut);
  expect(leave).toHaveBeenCalledExactlyOnceWith(false);
});
