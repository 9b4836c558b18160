import { expect, it } from 'vitest';
import { Item } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, TestClient } from '#sandbox/core/test-client';

it('obeys only the master of the world', async () => {
  const master = enterAsNewRole({ rules: await rulesOf('gm') });
  expect(master.ask('CmdSystemGmInfoReqMsg').msg).toContain('add');
  const guest = new TestClient(master.world).enterAsNewRole('翼德', { accountId: 2 });
  const before = guest.player.count(Item.commonVoucher);
  expect(() => guest.ask('CmdSystemGmInfoReqMsg')).toThrow('没有权限');
  expect(() => guest.ask('CmdSystemGmSubmitReqMsg', { cmd: 'add 200001 5' })).toThrow('没有权限');
  expect(() => guest.ask('CmdBattleTestReqMsg', { cmd: 'battle 802510' })).toThrow('没有权限');
  expect(guest.player.count(Item.commonVoucher)).toBe(before);
});
