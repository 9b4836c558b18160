/*
 * Plays through the arena's bracket screen with a headless client while a different server hosts
 * the contest. The setup runs once. The test then goes through a refused connection, a successful
 * one, a lost one, and a main screen that is closed while the bracket is still opening.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { hostAt } from '#sandbox/contests/groups';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import type { CtrlCampArena } from './index';

let client: Client;
let arena: CtrlCampArena;

beforeAll(async () => {
  // The second day of the first contest.
  clock.now = Date.parse('2027-02-02T12:00:00+08:00');
  client = await Client.startInCity('camp-arena', 'war', 'people', 'rank');
  await Promise.all([import('./index'), import('#features/war/index')]);
  arena = (await DI.CtrlMgr.getCtrlCampArena())!;
  const [player] = client.world.allPlayers().filter(({ connection }) => connection);
  player.role.level = 60;
  // Another server hosts the contest.
  hostAt(client.world, ServerGroupType.sports, player.serverId === 2 ? 1 : 2);
  await client.pass(200);
});

it('opens the final on another server, unless the player has left the arena by then', async () => {
  arena.openMain();
  await client.reads('魏国王者赛');

  // Only the first attempt is refused. The second tap reaches the real method again.
  vi.spyOn(DI.Net_Across, 'connectServer').mockResolvedValueOnce(false);
  await client.tap('CampArenaMain.按钮_决赛');
  await client.reads('连接失败，请稍后重试');
  await client.pass(600);
  await client.tap('CampArenaMain.按钮_决赛');
  await client.reads('1组');
  client.loseConnection();
  await client.pass(600);
  await client.tap('CampArenaBattleInfo.按钮_竞猜记录');
  await client.reads('支持');
  // The guess screen could show its rows only after the lost connection was restored.
  expect(DI.Net_Across.isConnected()).toBe(true);

  arena.campArenaGuess.unload();
  arena.campArenaBattleInfo.unload();
  await client.pass(600);
  await client.tap('CampArenaMain.按钮_决赛');
  // Unloads right after the tap, before any time passes, so the bracket must not appear later.
  arena.campArenaMain.unload();
  await client.pass(2000);
  expect(arena.campArenaBattleInfo.isLoad).toBe(false);
});
