/*
 * Plays one story in a single browser page: a new player registers, chats, uses the back button,
 * reloads, loses the connection and finally switches accounts. The tests share `player` and
 * `nickname`, and a later test starts on the screen where the one before it ended. They therefore
 * depend on their order and can't run alone. Page errors gather in `player.errors` during the
 * whole story and are checked once at the end.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { Player } from './player';

let player: Player;
let nickname: string;

beforeAll(async () => {
  player = await Player.start();
});

afterAll(async () => {
  await player.stop();
  // Checked after `stop`, so that a failure here doesn't leave the browser and the server running.
  expect(player.errors).toEqual([]);
});

it('a new player registers, views the server list, creates a role and enters the city', async () => {
  await player.agree();
  await player.register('xuande');
  await player.tap('LoginServerNotice.确定');
  await player.tap('Login.btn_server');
  await player.reads('桃园结义');
  await player.tap('Server.btn_close');

  await player.tap('Login.btn_login');
  await player.tap('Regist.btn_female');
  await player.tap('Regist.按钮_随机');
  // The name is random, so it has to be read before the next tap closes this screen. The returning
  // player is compared with it too.
  nickname = await player.textOf('Regist.文本_名字');
  await player.tap('Regist.按钮_开始游戏');
  expect(await player.textOf('MainUITop.角色资源栏.lb_name')).toBe(nickname);
  expect(await player.countColours()).toBeGreaterThan(10_000);
});

it('sends a chat message with Enter, but not with the Enter that confirms pinyin', async () => {
  await player.tap('MainUIChat.按钮_功能_聊天');
  await player.tap('ChatMainNew.tabPage.TabChatWorldNew#0.input_send');
  await player.page.keyboard.type('你好');
  // Safari reports the Enter after a composition like this.
  await player.page.evaluate(() => {
    const enter = new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229 });
    document.activeElement!.dispatchEvent(enter);
  });
  await player.page.keyboard.type('，将军');
  await player.page.keyboard.press('Enter');
  // The two typed parts appear as one message only if the simulated Enter sent nothing. Otherwise
  // '你好' would have gone out alone.
  await player.reads('你好，将军');
});

it("closes the top screen with the browser's back button, and asks before leaving", async () => {
  const role = 'MainUITop.角色资源栏.btn_role';
  // Closes the chat that the previous test left open.
  await player.page.goBack();
  await player.tap(role);
  await player.sees('PlayerMain.按钮_设置');
  await player.page.goBack();
  await player.sees(role);
  // No screen is left to close, so this step back brings up the question instead.
  await player.page.goBack();
  await player.reads('确定离开游戏？');
  await player.tap('ProxyTip.按钮_取消');
  await player.sees(role);
});

it('a returning player is in the city after two taps', async () => {
  await player.comeBack();
  await player.tap('LoginAccount.btn_login');
  await player.tap('Login.btn_login');
  expect(await player.textOf('MainUITop.角色资源栏.lb_name')).toBe(nickname);
});

it('continues after a lost connection', async () => {
  await player.loseConnection();
  await player.tap('MainUIBottom.btn_war');
  await player.reads('推荐战力');
  await player.tap('MainUIBottom.btn_main_city');
  await player.sees('MainUITopRight.btn_scale');
});

it('logs out in the settings and registers another account', async () => {
  await player.tap('MainUITop.角色资源栏.btn_role');
  await player.tap('PlayerMain.按钮_设置');
  await player.tap('PlayerGameSetting.按钮_切换账号');
  await player.register('yunchang');
  await player.tap('Login.btn_login');
  // Role creation appears because the new account has no role yet.
  await player.sees('Regist.按钮_开始游戏');
});
