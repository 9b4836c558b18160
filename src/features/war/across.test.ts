/*
 * Plays the ladder in a headless client while another server hosts it, and checks a connection
 * that drops and one that can't be made. Both tests share one client, one controller and one
 * clock, which is set before the client starts so that it logs in on a Saturday, during a season.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { hostAt } from '#sandbox/contests/groups';
import { Client } from '#test/headless/client';
import { clock } from '#test/headless/clock';
import type { CtrlWar } from './index';

const saturday = Date.parse('2027-01-16T10:00:00+08:00');

let client: Client;
let war: CtrlWar;

beforeAll(async () => {
  clock.now = saturday;
  client = await Client.startInCity('war', 'people', 'rank');
  await import('./index');
  war = (await DI.CtrlMgr.getCtrlWar())!;
  const [player] = client.world.allPlayers().filter(({ connection }) => connection);
  player.role.level = 60;
  // Another server hosts the ladder.
  hostAt(client.world, ServerGroupType.ladder, player.serverId === 2 ? 1 : 2);
  await client.pass(200);
});

it('the ladder of another server uses its own connection, which recovers after a loss', async () => {
  const { Net_Ladder, ModelMgr } = DI;
  const { ModelSky } = ModelMgr;
  void war.openSkyRank();
  await client.until(() => ModelSky.tlPlayer.length === 5, 'five opponents');
  expect(Net_Ladder.isConnected()).toBe(true);

  // A refresh stores a new array in the model, so comparing references is enough to see that an
  // answer has arrived.
  const before = ModelSky.tlPlayer;
  client.loseConnection();
  void ModelSky.cmdLadderTargetRefreshCSReqMsg();
  await client.until(() => ModelSky.tlPlayer !== before, 'other opponents');

  war.skyRankMain.unload();
  await client.until(() => Net_Ladder.isClosed, 'the end of the connection');
  // Leaving the ladder ends only its own connection; the role stays logged in on the main one.
  expect(DI.Net.isRoleLogin()).toBe(true);
});

it('a failed connection shows a tip and keeps the hub open', async () => {
  war.warMain.load(undefined);
  await client.until(() => war.warMain.ui?.isValid, 'the hub');
  // Only the next attempt fails.
  vi.spyOn(DI.Net_Ladder, 'connectServer').mockResolvedValueOnce(false);
  const entering = war.openSkyRank();
  await client.reads('连接失败，请稍后重试');
  expect(await entering).toBe(false);
  expect([war.warMain.isLoad, war.skyRankMain.isLoad]).toEqual([true, false]);
});
