/*
 * Runs a 3v3 contest whose host is another server than the player's own. It first lets the
 * connection to the host fail, then enters, gets a team and looks for rivals twice, the second
 * time after losing the connection.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ServerGroupType } from '#app/enum/server-group';
import { enterContest } from '#app/game/contest/enter-contest';
import { hostAt } from '#sandbox/contests/groups';
import { readText } from '#test/flows/in-page';
import { Client } from '#test/headless/client';

let client: Client;

beforeAll(async () => {
  client = await Client.startInCity('three-pvp', 'war', 'people', 'rank');
  await import('./index');
  // Only a player with a connection is played by this client; the world has others too.
  const [player] = client.world.allPlayers().filter(({ connection }) => connection);
  player.role.level = 60;
  // Picks a host that differs from the player's server: 1 for a player on server 2, otherwise 2.
  hostAt(client.world, ServerGroupType.threeVthree, player.serverId === 2 ? 1 : 2);
  await client.pass(200);
});

it("a team finds rivals on another server's host, also after a lost connection", async () => {
  const { threeVThree } = eCARD_FUNCTION_TYPE;
  const threes = (await DI.CtrlMgr.getCtrl3v3())!;
  // Fails a single time. The second attempt below uses the real connection again.
  vi.spyOn(DI.Net_Across, 'connectServer').mockResolvedValueOnce(false);
  // Not awaited yet, so that the message can be looked for while the attempt is under way.
  const refused = enterContest(threeVThree);
  await client.reads('连接失败，请稍后重试');
  expect([await refused, threes.Proxy3v3Main.isLoad]).toEqual([false, false]);

  await client.pass(600);
  void enterContest(threeVThree);
  await client.tap('Proxy3v3Main.btn_auto_addTeam');
  await client.until(() => DI.ModelMgr.Model3v3.myTeam, 'a team');
  await client.until(() => readText('Proxy3v3Main.lb_count') === '挑战次数5/5', 'the attempts of his team');
  for (const isLost of [false, true]) {
    if (isLost) client.loseConnection();
    // Starts at 0 in each round, so rivals from the first round can't pass for an answer after the
    // lost connection.
    let rivals = 0;
    // Left running while `until` waits for its result. An answer without rivals would leave the
    // count at 0 and keep the test waiting.
    void DI.ModelMgr.Model3v3.cmdThreeVThreeRefreshEnemyCSReqMsg().then(answer => {
      rivals = answer?.enemies.length ?? 0;
    });
    await client.until(() => rivals, 'rivals');
  }
  expect(DI.Net_Across.isConnected()).toBe(true);
});
