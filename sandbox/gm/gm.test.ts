/*
 * Runs the game master commands against a world without a client screen. One test shows that a
 * second account is refused on each of the three requests it sends, the other that a command takes
 * effect or is refused as a whole.
 */
import { expect, it } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, TestClient } from '#sandbox/core/test-client';

it('only accepts commands from the first account', async () => {
  const master = enterAsNewRole({ rules: await rulesOf('gm') });
  expect(master.ask('CmdSystemGmInfoReqMsg').msg).toContain('add');
  // Joins the same world, where the master already holds the first account.
  const guest = new TestClient(master.world).enterAsNewRole('翼德', { accountId: 2 });
  const before = guest.player.count(Item.commonVoucher);
  expect(() => guest.ask('CmdSystemGmInfoReqMsg')).toThrow('没有权限');
  expect(() => guest.ask('CmdSystemGmSubmitReqMsg', { cmd: 'add 200001 5' })).toThrow('没有权限');
  expect(() => guest.ask('CmdBattleTestReqMsg', { cmd: 'battle 802510' })).toThrow('没有权限');
  expect(guest.player.count(Item.commonVoucher)).toBe(before);
});

it("sets the player's level", async () => {
  const client = enterAsNewRole({ rules: await rulesOf('gm') });
  const run = (cmd: string) => client.ask('CmdSystemGmSubmitReqMsg', { cmd });
  // Gives experience first, because `levelExp: 0` would prove little for a role that never had
  // any.
  client.player.gain({ refId: Currency.lordExperience, number: 100 });
  run('level 60');
  expect(client.player.role).toMatchObject({ level: 60, levelExp: 0 });
  expect(() => run('level 9999')).toThrow('没有这个等级');
  // The refused command must leave the earlier level in place.
  expect(client.player.role.level).toBe(60);
});
