/*
 * Plays one daily copy challenge through the headless client: it starts a battle, leaves it,
 * returns from the hall, leaves again and waits in the city for the victory notice.
 */
import { expect, it } from 'vitest';
import { leaveKey } from '#test/headless/battle-keys';
import { Client } from '#test/headless/client';
import { trainHeroes } from '#test/net/strengthen';

it('a battle goes on after the player has left it: the hall leads back to it, and its result is announced', async () => {
  const client = await Client.startInCity('game-copy', 'friend', 'rank');
  await import('.');
  const [player] = client.world.allPlayers();
  player.role.level = 40;
  trainHeroes(player, { level: 60, star: 6 });
  client.world.flush();

  await client.tap('MainUIBottom.按钮_功能_副本');
  await client.tap('GameCopyMain.list_mid#0');
  // Read before the challenge, so that the last check measures what the battle has paid.
  const { gold } = player.role;
  await client.tap('GameCopyDailyInstance.list_instance#0.btn_challenge');
  await client.tap(leaveKey);
  await client.tap('GameCopyMain.list_mid#0');
  // There is a leave key to tap only if the hall has reopened the battle.
  await client.tap(leaveKey);
  await client.tap('MainUIBottom.btn_main_city');
  await client.reads('战斗胜利');
  expect(player.role.gold).toBeGreaterThan(gold);
});
