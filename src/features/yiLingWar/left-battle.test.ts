/*
 * Plays one path through the Yiling screens with a headless client and a sandbox world: open the
 * shop and return, start a battle, leave it, and find its result on coming back. The result must
 * appear without the battle being watched to its end.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { campsOf, starsIn, takeCamp } from '#sandbox/yi-ling-war/camps';
import { leaveKey } from '#test/headless/battle-keys';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { trainHeroes } from '#test/net/strengthen';

it('the shop opens above the chapters, and left battles show their result later', async () => {
  const client = await Client.startInCity('yi-ling-war');
  // Registers the controller, which the taps below depend on.
  await import('.');
  const [player] = client.world.allPlayers();
  player.role.level = 60;
  trainHeroes(player, { level: 200, star: 15, caste: 6 });
  // Takes the first nine camps, so that the battle below is for the last one and completes the
  // chapter.
  for (const camp of campsOf(1).slice(0, 9)) takeCamp(player, camp, [1]);
  client.world.flush();

  const goToCamps = async () => {
    DI.CtrlMgr.CtrlThreeWar.ThreeWarMain.load();
    await client.tap('ThreeWarMain.list_mid#2.ld_bg');
    await client.tap('YiLingWarChapter.list#0.bg');
  };
  await goToCamps();
  await client.tap('YiLingWarMain.btn_close');
  await client.tap('YiLingWarChapter.btnShop');
  await client.tap('HeroDecorationShop.btn_close');
  await client.tap('YiLingWarChapter.list#0.bg');
  await client.tap('YiLingWarMain.btnFight');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(leaveKey);
  await client.reads('重返战场便知结果');
  // Moves the time on so that the left battle is over when the screens are opened again.
  clock.now += 300_000;
  await goToCamps();
  await client.reads('攻破敌营');
  await client.tap('BattleTowerWin.btn_confirm2');
  await client.reads('通关上一章');
  // Holds only if the left battle was also counted as a victory for the player.
  expect(campsOf(1).every(camp => starsIn(player, camp))).toBe(true);
});
