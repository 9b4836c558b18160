/*
 * Plays the login screens in one client that all tests share, from the first loading screen to the
 * creation of a role. The order of the tests matters, since each goes on from the screen and
 * account that the one before left. Spies are undone before each test, but changes to the models
 * aren't, so tests that clear the account or the roles put them back at their end. The last two
 * tests leave the login for good.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { LayerLogin } from '#app/game/login/login';
import { UpdateProxy } from '#app/game/login/update-proxy';
import { CmdGenderEnum } from '#app/generated/enums';
import { HotUpdateMgr } from '#app/hot-update/hot-update-mgr';
import { GameFile } from '#app/load-game';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { List } from '#platform/ui/list';
import { findObject, findPlace, readAll, readText } from './flows/in-page';
import { Client } from './headless/client';

let client: Client;
let firstSeen: string | undefined;
let readAtStart: string[];

beforeAll(async () => {
  // Must exist before the client starts. It notes the text of the login button at the very moment
  // the first loading screen is to go, which shows whether the login is visible by then.
  globalThis.removeFirstLoading = () => {
    delete globalThis.removeFirstLoading;
    firstSeen = readText('Login.btn_login');
  };
  client = await Client.start();
  await client.pass(1000);
  // Read before `register`, whose own steps could bring up further texts.
  readAtStart = readAll();
  await client.register();
});

beforeEach(() => {
  // Undoes the spies of the test before, including the silenced console, which is therefore
  // silenced again.
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it('replaces the first loading screen as soon as it is visible', () => {
  expect(firstSeen).toBe('进入游戏');
});

it('asks for the agreement only when the player taps the button', () => {
  expect(readAtStart).not.toContain('请先阅读并同意用户协议和隐私政策');
});

it.each([
  ['账号被封禁了', { account: { banned: true } }],
  ['请选择服务器', { server: undefined }],
  ['维护中,请稍候!', { server: { id: 3, state: 3 } }],
  ['服务器太火爆了,请选择其他服务器!', { server: { id: 3, state: 2 } }],
])(
  "explains why the player can't enter: %s",
  async (reason, given: { account?: object; server?: object }) => {
    const { ModelAccount, ModelServer } = DI.ModelMgr;
    const enter = vi.spyOn(DI.GameStateMgr, 'swtichToRunning');
    // Asks for the key, not for the value: `{ server: undefined }` must replace the server by
    // none, while the case of the banned account has no such key and keeps the real server.
    if ('server' in given) vi.spyOn(ModelServer, 'serverInfo', 'get').mockReturnValue(given.server as never);
    if (given.account) vi.spyOn(ModelAccount, 'getUserInfo').mockReturnValue(given.account);
    vi.spyOn(console, 'error').mockImplementation(() => {});
    await client.tap('Login.btn_login');
    // Waiting for the reason first gives the tap time to take effect. Otherwise the next check
    // would pass before anything had happened.
    await client.reads(reason);
    expect(enter).not.toHaveBeenCalled();
  },
);

it('stops the login when the game fails to download', async () => {
  const { ModelAccount, ModelServer } = DI.ModelMgr;
  const account = ModelAccount.getUserInfo();
  const roles = ModelServer.tlRoleInfo;
  // Without the list of roles the tap has to go through the login steps again, among them
  // `GameFile.load`, which fails this once.
  ModelServer.tlRoleInfo = null;
  vi.spyOn(GameFile, 'load').mockResolvedValueOnce(false);
  await client.tap('Login.btn_login');
  await client.reads('加载失败，请检查网络后重试');
  // A failed download drops the account as well, so the test restores both for those after it.
  expect([ModelAccount.getUserInfo(), ModelServer.tlRoleInfo]).toEqual([null, null]);
  ModelAccount.setUserInfo(account);
  ModelServer.tlRoleInfo = roles;
});

it('reports a failed automatic login once, without a retry', async () => {
  const { ModelAccount, ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
  const account = ModelAccount.getUserInfo();
  const roles = ModelServer.tlRoleInfo;
  // No account, a first login and `autoLogin` together are the state in which the client logs in
  // by itself.
  ModelAccount.setUserInfo(null);
  ModelLogin.firstLogin = true;
  vi.spyOn(ModelPublicData, 'autoLogin', 'get').mockReturnValue(true);
  const verify = vi.spyOn(ModelPublicData, 'getDataAfterLogin').mockResolvedValue(false);
  // This channel hands over the account through the callback. A copy is passed, so the saved one
  // can't be changed through it.
  vi.spyOn(DI.SDKMgr.getSDK(), 'login').mockImplementation(async callback => {
    callback?.({ ...account });
    return null;
  });
  await client.tap('Login.btn_login');
  await client.reads('登录数据异常');
  // Leaves time for a retry, which would show up as a second call of `verify`.
  await client.pass(3000);
  expect(verify).toHaveBeenCalledOnce();
  ModelAccount.setUserInfo(account);
  ModelServer.tlRoleInfo = roles;
});

it('asks the channel only once for an account when the login starts automatically', async () => {
  const { ModelAccount, ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
  const account = ModelAccount.getUserInfo();
  const roles = ModelServer.tlRoleInfo;
  ModelLogin.firstLogin = true;
  vi.spyOn(ModelPublicData, 'autoLogin', 'get').mockReturnValue(true);
  // The channel never answers, so the login stays pending all the time and a second request for an
  // account would be counted.
  const login = vi.spyOn(DI.SDKMgr.getSDK(), 'login').mockReturnValue(new Promise(() => {}));
  // The login screen has to be closed first, so that it opens anew and starts the automatic login.
  DI.CtrlMgr.CtrlLogin.login.unload();
  void DI.GameStateMgr.switchToLoginByMyself();
  await client.pass(3000);
  expect(login).toHaveBeenCalledOnce();
  ModelAccount.setUserInfo(account);
  ModelServer.tlRoleInfo = roles;
});

it('shows the loading view while the game loads, also when the player only opens the server list', async () => {
  const { ModelServer } = DI.ModelMgr;
  const { CtrlLoading } = DI.CtrlMgr;
  ModelServer.tlRoleInfo = null;
  let arrive!: (isThere: boolean) => void;
  // Keeps the download pending until `arrive` is called. The loading view can thus be observed
  // before and after, without a race.
  vi.spyOn(GameFile, 'load').mockReturnValueOnce(new Promise(resolve => (arrive = resolve)));
  await client.tap('Login.btn_server');
  await client.until(() => CtrlLoading.isLoading(), 'the mask');
  arrive(true);
  await client.sees('Server.list');
  expect(CtrlLoading.isLoading()).toBe(false);
  UIMgr.instance.getProxyByName('Server')?.unload();
});

it("shows the player's role on a server, and selects that or another server", async () => {
  const { ModelServer } = DI.ModelMgr;
  const role = { cmdBasePlayer: { name: '刘备', level: 7 }, serverId: 1, lastLoginTime: 1 };
  const roles = ModelServer.tlRoleInfo;
  ModelServer.tlRoleInfo = [role] as never;
  await client.tap('Login.btn_server');
  await client.sees('Server.list');
  const list = findObject('Server.list') as List;
  const tabs = findObject('Server.list_tab') as List;
  // Touches a point 8 units inside the object's corner. Rows and tabs are found as objects here,
  // so they need no path as for `client.tap`.
  const tapOn = async (object: { localToGlobal(x: number, y: number): { x: number; y: number } }) => {
    client.touch(object.localToGlobal(8, 8));
    await client.pass(100);
  };
  await tapOn(tabs.getChildAt(1));
  const row = list.getChildAt(0);
  // The second tab leaves one row. The role's name is there but hidden until the first button of
  // the row is tapped.
  expect([list.numItems, row.tm('lb_name').shown]).toEqual([1, false]);
  await tapOn(row.tm('com_btn1'));
  expect([row.tm('lb_name').text, row.tm('lb_name').shown]).toEqual(['刘备', true]);
  await tapOn(row.tm('com_btn2'));
  // Choosing the server also closes the list, so its place can't be found any more.
  expect([ModelServer.serverId, findPlace('Server.list')]).toEqual([1, undefined]);
  await client.until(() => readText('Login.btn_server.文本_名字') === '桃园结义', 'the chosen server');
  ModelServer.tlRoleInfo = roles;
});

it('loads the missing roles of a logged-in account only once', async () => {
  const { ModelPublicData, ModelServer } = DI.ModelMgr;
  ModelServer.tlRoleInfo = null;
  const verify = vi.spyOn(ModelPublicData, 'getDataAfterLogin');
  const { flow } = DI.CtrlMgr.CtrlLogin.login.ui as LayerLogin;
  // The second call comes while the first is still waiting for the roles. It must join in, not
  // verify again. The spy lets the real request through, which also refills the roles for the next
  // tests.
  void flow.showSdkLogin();
  void flow.showSdkLogin();
  await client.until(() => ModelServer.tlRoleInfo, 'the roles');
  expect(verify).toHaveBeenCalledOnce();
});

it('switches accounts', async () => {
  await client.tap('Login.btn_change');
  await client.sees('LoginAccount.btn_login');
  expect(DI.ModelMgr.ModelAccount.getUserInfo()).toBeNull();
  // Logs in to the same account again, because the tests below need one.
  await client.write('LoginAccount.label_account', '玄德');
  await client.write('LoginAccount.label_password', '#secret#');
  await client.tap('LoginAccount.btn_login');
  await client.sees('Login.btn_login');
});

it('updates native apps before the login, and retries after a failure', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { ...location, reload });
  // Read anew by each `StartUpdate`, so the same shell fails first and succeeds once this is true.
  let isDownloadable = false;
  const shell = {
    StartUpdate: async () => isDownloadable,
    SetOnProgressFun: vi.fn(),
    removeStorage: () => true,
  };
  const updates = HotUpdateMgr.inst();
  // An update is due because 1.0.1 differs from the local version 1.0.0.
  Object.assign(updates, { cur: shell, hotVersion: '1.0.1' });
  HotUpdateMgr.localVersion = '1.0.0';
  DI.CtrlMgr.CtrlLogin.login.addPanel(UpdateProxy);
  await client.reads('1.0.0 -> 1.0.1');
  await client.until(() => readText('UpdateProxy.text_updateNum') !== undefined, 'the panel');
  // The shell's double reports no progress by itself, so the test calls the function that the
  // client registered last. This needs the panel, hence the wait above.
  shell.SetOnProgressFun.mock.lastCall?.[0](150, '8/8');
  await client.until(() => readText('UpdateProxy.text_updateNum') === '8/8', 'the progress');
  expect(findObject('UpdateProxy.bar')?.width).toBe(620);
  await client.reads('更新失败');
  // Must change before the tap on the button, which starts the next attempt.
  isDownloadable = true;
  await client.tap('ProxyTip.按钮_确定');
  await client.until(() => reload.mock.calls.length, 'a restart');
  // Without a shell the client counts as no native app again for the remaining tests.
  updates.cur = undefined;
  UIMgr.instance.getProxyByName('UpdateProxy')?.unload();
});

// A first refusal isn't final. Two times no ends in `false`, while no and then yes leads back to
// the question, which takes another yes to end in `true`.
it.each([
  [['btn_yes'], 'true'],
  [['btn_no', 'btn_no'], 'false'],
  [['btn_no', 'btn_yes', 'btn_yes'], 'true'],
])('asks for consent: %o means %s', async (buttons, answer) => {
  const save = vi.spyOn(DI.ModelMgr.ModelLogin, 'savePrivacyState');
  DI.CtrlMgr.CtrlLogin._xiaomiTips.load();
  for (const button of buttons) await client.tap(`XiaomiPrivateTips.${button}`);
  await client.sees('Login.btn_login');
  // Compares the whole list of calls, so an answer saved too early, after the first no, would fail
  // as well.
  expect(save.mock.calls).toEqual([[answer]]);
});

it('enters only once when tapped repeatedly', async () => {
  const enter = vi.spyOn(DI.GameStateMgr, 'swtichToRunning');
  // Found once beforehand, so the second touch hits the same point even if the button is already
  // gone. Nothing is awaited between the touches.
  const place = findPlace('Login.btn_login')!;
  for (let taps = 0; taps < 2; taps++) client.touch(place);
  await client.sees('Regist.按钮_开始游戏');
  expect(enter).toHaveBeenCalledOnce();
});

it('creates one role, and only with a readable name', async () => {
  const create = vi.spyOn(DI.ModelMgr.ModelLogin, 'playerRegist');
  const refusals: [string, string][] = [
    ['', '名字不能为空'],
    ['刘 备', '只能输入中英文或数字'],
    ['刘_备', '只能输入中英文或数字'],
  ];
  for (const [name, reason] of refusals) {
    await client.write('Regist.文本_名字', name);
    await client.tap('Regist.按钮_开始游戏');
    await client.reads(reason);
  }
  // Checked after all three names, so none of them may have reached the server.
  expect(create).not.toHaveBeenCalled();
  await client.tap('Regist.btn_female');
  // Nine characters are typed, but the request below carries only the first seven.
  await client.write('Regist.文本_名字', '孙尚香孙尚香孙尚香');
  const place = findPlace('Regist.按钮_开始游戏')!;
  client.touch(place);
  client.touch(place);
  await client.sees('MainUITop.角色资源栏.btn_role');
  // The list holds a single call although the button was touched twice.
  expect(create.mock.calls).toEqual([['孙尚香孙尚香孙', CmdGenderEnum.FEMALE, 310002]]);
});
