/*
 * Drives the account dialog through its own UI, with a mocked service in place of the real login.
 * The tests open the dialog, fill in its fields, emit clicks and then check the shared promise,
 * the tips and the stored credentials.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { storage } from '#platform/host/storage';
import '#platform/ui/kinds';
import { DI } from '#app/controller/di';
import type { SDKUtil } from '#app/game/sdk/sdk-util';
import { screensSettled } from '#test/headless/screens';
import { LoginAccount } from './login-account';

vi.spyOn(console, 'warn').mockImplementation(() => {});
for (const method of ['log', 'error'] as const) vi.spyOn(Log.instance, method).mockImplementation(() => {});
const tip = vi.spyOn(FW, 'showTip').mockImplementation(() => {});
const service = { registAccount: vi.fn<SDKUtil['registAccount']>(), login: vi.fn<SDKUtil['login']>() };
let screen: LoginAccount;

beforeEach(() => {
  vi.clearAllMocks();
  DI.SDkUti = service as never;
  screen = new LoginAccount();
});

/**
 * Returns the pending account inside an object. If this async function returned the promise
 * itself, awaiting it would wait for the dialog's result, and the test could never fill in the
 * fields.
 */
async function open(): Promise<{ account: Promise<unknown>; write(name: string, password: string): void }> {
  const account = screen.LoadAndLogin();
  // The fields are filled only after the remembered account has been read, so text written earlier
  // would be overwritten.
  await screensSettled();
  const { com } = screen.ui!;
  const write = (name: string, password: string) => {
    com.tm('label_account').text = name;
    com.tm('label_password').text = password;
  };
  return { account, write };
}

async function tap(name: string): Promise<void> {
  screen.ui!.com.tm(name).emit('click');
  await screensSettled();
}

it('stays open until a login succeeds, and returns the account to all callers', async () => {
  const { account, write } = await open();
  expect(screen.LoadAndLogin()).toBe(account);
  write('', 'secret');
  await tap('btn_login');
  expect(tip).toHaveBeenLastCalledWith('请输入账号密码!');

  write('玄德', 'secret');
  service.registAccount.mockResolvedValue({ isOK: true, name: '玄德', password: 'secret' });
  await tap('btn_register');
  expect(tip).toHaveBeenLastCalledWith('账号注册成功');
  service.login.mockResolvedValueOnce({ isOK: false, tip: '账号或密码错误' });
  await tap('btn_login');
  expect(tip).toHaveBeenLastCalledWith('账号或密码错误');
  expect(screen.isLoad).toBe(true);

  service.login.mockResolvedValueOnce({ isOK: true, openId: '1' });
  await tap('btn_login');
  // Closing the dialog also settles with null, but the resolver is already cleared by then, so the
  // account stands.
  expect(await account).toMatchObject({ openId: '1' });
  expect([screen.isLoad, storage.read('defaultAccount')]).toEqual([false, '玄德']);
});

it('returns null when the player closes it, and ignores a late answer', async () => {
  const { account, write } = await open();
  write('玄德', 'secret');
  // Keeps the login unanswered until the test calls this, after the dialog has been closed and
  // opened again.
  let answer = (_account: object): void => {};
  service.login.mockReturnValueOnce(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  await tap('btn_login');
  screen.unload();
  await screensSettled();
  expect(await account).toBeNull();

  const again = await open();
  // The answer reaches the first dialog's layer, which is no longer valid. It must neither close
  // the second dialog nor settle its promise.
  answer({ isOK: true });
  await screensSettled();
  expect(screen.isLoad).toBe(true);
  screen.unload();
  expect(await again.account).toBeNull();
});

it('reads a password that an earlier version stored in plain text, and removes it there', async () => {
  storage.write('defaultAccount', '玄德');
  storage.write('defaultPassword', 'old secret');
  await open();
  expect(screen.ui!.com.tm('label_password').text).toBe('old secret');
  service.login.mockResolvedValueOnce({ isOK: true });
  await tap('btn_login');
  expect(storage.read('defaultPassword')).toBeUndefined();
});
