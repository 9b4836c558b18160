import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { LayerLogin } from '#app/game/login/login';
import type { List } from '#platform/ui/list';
import { findObject, findPlace, readText } from './flows/in-page';
import { Client } from './headless/client';

let client: Client;

beforeAll(async () => {
  client = await Client.start();
  await client.tap('Login.tg_agreement');
  await client.tap('Login.btn_login');
  await client.write('LoginAccount.label_account', '玄德');
  await client.write('LoginAccount.label_password', '#secret#');
  await client.tap('LoginAccount.btn_register');
  await client.reads('账号注册成功');
  await client.tap('LoginAccount.btn_login');
  await client.tap('LoginServerNotice.确定');
  await client.sees('Login.btn_login');
});

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it.each([
  ['账号被封禁了', { account: { banned: true } }],
  ['请选择服务器', { server: undefined }],
  ['维护中,请稍候!', { server: { id: 3, state: 3 } }],
  ['服务器太火爆了,请选择其他服务器!', { server: { id: 3, state: 2 } }],
])('says why nobody enters: %s', async (reason, given: { account?: object; server?: object }) => {
  const { ModelAccount, ModelServer } = DI.ModelMgr;
  const enter = vi.spyOn(DI.GameStateMgr, 'swtichToRunning');
  if ('server' in given) vi.spyOn(ModelServer, 'serverInfo', 'get').mockReturnValue(given.server as never);
  if (given.account) vi.spyOn(ModelAccount, 'getUserInfo').mockReturnValue(given.account);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await client.tap('Login.btn_login');
  await client.reads(reason);
  expect(enter).not.toHaveBeenCalled();
});

it('does not repeat an automatic login that has failed', async () => {
  const { ModelAccount, ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
  const account = ModelAccount.getUserInfo();
  const roles = ModelServer.tlRoleInfo;
  ModelAccount.setUserInfo(null);
  ModelLogin.firstLogin = true;
  vi.spyOn(ModelPublicData, 'autoLogin', 'get').mockReturnValue(true);
  const verify = vi.spyOn(ModelPublicData, 'getDataAfterLogin').mockResolvedValue(false);
  vi.spyOn(DI.SDKMgr.getSDK(), 'login').mockImplementation(async callback => {
    callback?.({ ...account });
    return null;
  });
  await client.tap('Login.btn_login');
  await client.pass(3000);
  expect(verify).toHaveBeenCalledOnce();
  ModelAccount.setUserInfo(account);
  ModelServer.tlRoleInfo = roles;
});

it('lets the player look at his role on a server, and choose that or another one', async () => {
  const { ModelServer } = DI.ModelMgr;
  const role = { cmdBasePlayer: { name: '刘备', level: 7 }, serverId: 1, lastLoginTime: 1 };
  const roles = ModelServer.tlRoleInfo;
  ModelServer.tlRoleInfo = [role] as never;
  await client.tap('Login.btn_server');
  await client.sees('Server.list');
  const list = findObject('Server.list') as List;
  const tabs = findObject('Server.list_tab') as List;
  const tapOn = async (object: { localToGlobal(x: number, y: number): { x: number; y: number } }) => {
    client.touch(object.localToGlobal(8, 8));
    await client.pass(100);
  };
  await tapOn(tabs.getChildAt(1));
  const row = list.getChildAt(0);
  expect([list.numItems, row.tm('lb_name').shown]).toEqual([1, false]);
  await tapOn(row.tm('com_btn1'));
  expect([row.tm('lb_name').text, row.tm('lb_name').shown]).toEqual(['刘备', true]);
  await tapOn(row.tm('com_btn2'));
  expect([ModelServer.serverId, findPlace('Server.list')]).toEqual([1, undefined]);
  await client.until(() => readText('Login.btn_server.文本_名字') === '桃园结义', 'the chosen server');
  ModelServer.tlRoleInfo = roles;
});

it('keeps the road to the game open when an account has logged in but its roles are not known', async () => {
  const { ModelPublicData, ModelServer } = DI.ModelMgr;
  ModelServer.tlRoleInfo = null;
  const verify = vi.spyOn(ModelPublicData, 'getDataAfterLogin');
  const { road } = DI.CtrlMgr.CtrlLogin.login.ui as LayerLogin;
  void road.showSdkLogin();
  void road.showSdkLogin();
  await client.until(() => ModelServer.tlRoleInfo, 'the roles');
  expect(verify).toHaveBeenCalledOnce();
});
