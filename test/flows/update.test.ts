/*
 * Replaces the served client in the middle of a battle and follows what the player notices. The
 * battle must end normally, then opening a screen brings up a question that can be declined or
 * accepted. Accepting leads back to the login.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inject, it } from 'vitest';
import { endKey } from '#test/headless/battle-keys';
import { BuiltClient } from './built-client';
import { Player } from './player';

it("an update doesn't interrupt a battle, and the player chooses when to restart", async () => {
  // The other flows use the provided folder too, so this test updates a copy.
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  cpSync(inject('client'), folder, { recursive: true });
  let client!: BuiltClient;
  const player = await Player.start({
    // `Player` knows its client only as a `ServedClient`, which has no `update`. The assignment
    // keeps the full object, and `start` awaits it before returning.
    serve: async () => (client = await BuiltClient.serve(folder)),
  });
  try {
    await player.agree();
    await player.register('xuande');
    await player.tap('LoginServerNotice.确定');
    await player.tap('Login.btn_login');
    await player.tap('Regist.按钮_开始游戏');
    await player.tap('MainUIBottom.btn_war');
    await player.tap('StageBottom.btn_challenge');
    await player.tap('HeroFormation.btn_fight');
    // The button shows that the battle is running, so the update can't come too early.
    await player.sees(endKey);
    await client.update();
    // The battle runs to its end, and its result counts.
    await player.reads('第2关');

    const newScreen = 'MainUITop.角色资源栏.btn_role';
    // The same tap has three results here: it asks, asks again after the refusal, and opens the
    // role's screen after the restart.
    await player.tap(newScreen);
    await player.tap('ProxyTip.按钮_取消');
    await player.tap(newScreen);
    await player.tap('ProxyTip.按钮_确定');
    await player.tap('LoginAccount.btn_login');
    await player.tap('Login.btn_login');
    await player.tap(newScreen);
    await player.sees('PlayerMain.按钮_设置');
  } finally {
    // The server is stopped before its folder disappears.
    await player.stop();
    rmSync(folder, { recursive: true });
  }
});
