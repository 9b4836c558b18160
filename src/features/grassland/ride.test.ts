/*
 * Plays longer ways through the game by tapping the buttons of a client without a display, and
 * waits for texts and screens to appear. One client with a strong player serves both tests. The
 * first one ends in the city, where it began, and the second opens its screen from there.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { readText } from '#test/flows/in-page';
import { endKey } from '#test/headless/battle-keys';
import { Client } from '#test/headless/client';
import { isOpen, openFunction } from '#test/headless/open';
import { trainHeroes } from '#test/net/strengthen';

/**
 * Label with the number of the next stage: 1 at first, and 3 after two victories.
 */
const stageKey = 'GrasslandMain.按钮_挑战.title';

let client: Client;

beforeAll(async () => {
  client = await Client.startInCity('grassland', 'qqqz', 'tianminghundian', 'rank', 'people', 'friend');
  // The controllers have to be registered before the tests use them.
  await Promise.all([
    import('.'),
    import('#features/qqqz/index'),
    import('#features/tianminghundian/index'),
    import('#features/rank/index'),
  ]);
  const [player] = client.world.allPlayers();
  player.role.level = 60;
  trainHeroes(player, { level: 180, star: 12 });
  // The player was changed directly in the world, so the changes are flushed before the client
  // goes on.
  client.world.flush();
  await client.pass(500);
});

it('the player goes from the campaign to the grassland, fights two stages in a row, and returns to the city', async () => {
  await client.tap('MainUIBottom.btn_war');
  await client.tap('StageTopRight.btn_caoyuantiaozhan');
  await client.until(() => readText(stageKey) === '1', 'the first stage');
  await client.tap('GrasslandMain.按钮_挑战');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(endKey);
  // Leads straight into the second battle, without choosing a team again.
  await client.tap('BattleGrasslandWin.btn_next');
  await client.tap(endKey);
  await client.tap('BattleGrasslandWin.btn_confirm');
  await client.until(() => readText(stageKey) === '3', 'the third stage');

  // The underground palace and the grassland are never open at the same time.
  const { grasslandMain } = DI.CtrlMgr.CtrlGrassland!;
  await openFunction(eCARD_FUNCTION_TYPE.DG);
  // Waits for both halves of the switch, as one screen may open before the other is gone.
  await client.until(() => isOpen('StageMJ') && !grasslandMain.isLoad, 'the tomb');
  await openFunction(eCARD_FUNCTION_TYPE.caoyuantiaozhan);
  await client.until(() => grasslandMain.isLoad && !isOpen('StageMJ'), 'the grassland');

  await client.tap('MainUIBottom.btn_main_city');
  await client.until(() => !DI.CtrlMgr.CtrlGrassland?.grasslandMain.isLoad, 'the city');
});

it('a battle of the seven captures ends with its damage, which the main screen shows, too', async () => {
  await DI.CtrlMgr.getCtrlQQQZ(captures => captures.showQQQZMain());
  await client.tap('QQQZMain.btn_attack');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(endKey);
  await client.reads('总伤害:');
  await client.tap('BattleQiQinQiZongWin.btn_confirm');
  await client.until(() => readText('QQQZMain.lb_count') === '2', 'two attempts');
  // The exact damage depends on the course of the battle, so the test only asks for some.
  expect(Number(readText('QQQZMain.lb_today_max_harm'))).toBeGreaterThan(0);
});
