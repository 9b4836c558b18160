/*
 * Plays a player who creates a star team on another server's host, loses the connection and then
 * opens the line-up of the same team again.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { hostAt } from '#sandbox/contests/groups';
import { starTeams } from '#sandbox/star-horoscope/teams';
import { Client } from '#test/headless/client';

it("a team on another server's host is still there after a lost connection", async () => {
  const client = await Client.startInCity('star-horoscope', 'people');
  await import('./index');
  const [player] = client.world.allPlayers().filter(({ connection }) => connection);
  player.role.level = 60;
  // Picks a host other than the player's own server: 1 for server 2, and 2 for the rest.
  hostAt(client.world, ServerGroupType.xingchenmingge, player.serverId === 2 ? 1 : 2);
  await client.pass(200);

  const stars = (await DI.CtrlMgr.getCtrlStarHoroscope())!;
  stars.openLayerStarBattle();
  await client.tap('StarsBattleMain.按钮_创建队伍');
  await client.tap('StarCreateGroup.btn_create');
  await client.tap('StarsBattleMain.按钮_我的队伍');
  await client.until(() => stars.starsBattleFormation.isLoad, 'the line-up');
  // Makes sure, before the connection is lost, that the team was made over the second connection
  // and has the player as captain.
  expect([DI.Net_Across.isConnected(), starTeams.findOf(player)?.captain]).toEqual([true, player.id]);

  await client.pass(600);
  client.loseConnection();
  // Both layers have to close by themselves before the team is opened again.
  await client.until(
    () => !stars.starsBattleMain.isLoad && !stars.starsBattleFormation.isLoad,
    'the way out',
  );
  await client.pass(600);
  stars.openLayerStarBattle();
  await client.tap('StarsBattleMain.按钮_我的队伍');
  await client.until(() => stars.starsBattleFormation.isLoad, 'the line-up again');
});
