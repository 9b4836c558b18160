/*
 * Plays the silk road from end to end with a headless client in a sandbox world. The player goes
 * from the war hub to the road, sends a caravan, robs another one, finds the robbery in the log
 * and returns to the hub. The steps build on each other, so their order can't be changed freely.
 */
import { beforeAll, it } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { hostAt } from '#sandbox/contests/groups';
import type { Player } from '#sandbox/core/player';
import { readText } from '#test/flows/in-page';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import { strengthen } from '#test/net/strengthen';

let client: Client;
let player: Player;

beforeAll(async () => {
  // A set time keeps the opening hours and countdowns independent of when the test runs.
  clock.now = Date.parse('2027-01-15T19:00:00+08:00');
  client = await Client.startInCity('silk-road', 'people', 'rank', 'war', 'friend');
  await Promise.all([import('./index'), import('#features/war/index'), import('#features/rank/index')]);
  player = client.world.allPlayers().find(({ connection }) => connection)!;
  player.role.level = 60;
  strengthen(player, 1e4);
  // Another server hosts the silk road.
  hostAt(client.world, ServerGroupType.silk, player.serverId === 2 ? 1 : 2);
  await client.pass(200);
});

it('a player enters from the hub, sends a caravan and robs another one', async () => {
  void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load(1));
  // The road's place among the banners isn't fixed, so the first four are searched by name.
  const banners = [0, 1, 2, 3].map(at => `WarMain.list#${at}`);
  const isRoad = (banner: string) => readText(`${banner}.lb_name`) === '丝绸之路';
  await client.tap(await client.until(() => banners.find(isRoad), 'the banner of the road'));
  await client.tap('SilkRoadMain.btn_go');
  await client.tap('SRselectCamel.btn_go');
  await client.tap('ProxyTip.按钮_确定');
  // Shows `walkTimes` and `walkTimesLimit`; waiting for it makes sure that the departure has been
  // answered.
  await client.until(() => readText('SilkRoadMain.lb_roadNum') === '2/3', 'a caravan on its way');

  await client.tap('SilkRoadMain.btn_list');
  await client.tap('SilkRoadAtkList.list#0.btn_atk');
  await client.tap('SilkRoadCamelInfo.btn_atk');
  await client.tap('HeroFormation.btn_auto');
  await client.tap('HeroFormation.btn_fight');
  await client.sees('SceneBattleNew');
  await client.reads('点击任意处继续');
  await client.pass(1000);
  // The prompt accepts a touch anywhere, so a bare point will do instead of a named button.
  client.touch({ x: 360, y: 1200 });
  await client.tap('SilkRoadMain.btn_record');
  await client.reads('满载而归');
  await client.tap('SilkRecord.btn_close');
  await client.tap('SilkRoadMain.btn_close');
  await client.sees('WarMain.list');
});
