/*
 * Plays fights through the whole client, with taps on named elements instead of calls to the
 * model. The first fight is played to its end and must lead back to the map with one beaten stage;
 * the second is left early, and after that another fight must still open. The steps share one
 * client and depend on their order.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { HeroId } from '#app/enum/hero-id';
import { createHero } from '#sandbox/hero/heroes';
import { countPassed, xuZhouOf } from '#sandbox/xu-zhou-battle/run';
import { endKey, leaveKey } from '#test/headless/battle-keys';
import { Client } from '#test/headless/client';
import { trainHeroes } from '#test/net/strengthen';

const { zhaoYun, zhugeLiang, guanYu, sunShangxiang, luBu } = HeroId;

it('a fight returns to the map, and can be watched again after leaving it', async () => {
  const client = await Client.startInCity('xu-zhou-battle');
  // Registers the controller, which the steps below need.
  await import('.');
  const [player] = client.world.allPlayers();
  player.role.level = 50;
  for (const refId of [zhaoYun, zhugeLiang, guanYu, sunShangxiang, luBu]) createHero(player, refId);
  trainHeroes(player, { level: 100, star: 9 });
  client.world.flush();
  // Changes on the server reach the client later, so the test waits for the new level before it
  // opens the feature.
  await client.until(() => DI.CacheMgr.getCmdPlayer()?.level === 50, 'the level for it');

  const enter = () => void DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.xuzhouzhizhan);
  enter();
  await client.tap('XuZhouFormation.btn_one_formation');
  await client.tap('XuZhouFormation.btn_go');
  await client.tap('XuZhouMain.middle.com_hero_1');
  await client.tap('XuZhouChooseLevel.btn_fight');
  await client.tap(endKey);
  await client.reads('挑战成功');
  await client.tap('XuZhouMain.middle.com_hero_2');
  expect(countPassed(xuZhouOf(player).run)).toBe(1);

  await client.tap('XuZhouChooseLevel.btn_fight');
  await client.tap(leaveKey);
  // Leaving the fight doesn't lead back to the map by itself here, so the feature is opened again.
  enter();
  await client.tap('XuZhouMain.middle.com_hero_3');
  await client.tap('XuZhouChooseLevel.btn_fight');
  await client.sees(endKey);
});
