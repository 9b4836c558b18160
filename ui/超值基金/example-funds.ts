/*
 * Prepares a player with two purchased funds, some rewards claimed and others left. It orders and
 * pays for both funds first, then lets eight days pass, and claims last. The clock is a variable
 * that the server reads through a closure, so the loop can advance it.
 */
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow } from '#sandbox/core/tables';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;

let now = Date.UTC(2027, 0, 4, 4);
const server = await InProcessServer.open({ rules: await rulesOf('recharge-fund', 'tower'), now: () => now });
await DI.Ref.preload('rechargeRef');
const { client } = server;
const { player, world } = client;
player.role.level = 38;

/** The player has bought two funds and last claimed rewards the day before yesterday. */
for (const [kind, refId, price] of [
  [RechargeType.FundLogin, 503_000, 68],
  [RechargeType.FundLevel, 501_000, 98],
] as const) {
  // The price selects the payment row by its key: 68 looks up pay_68.
  const { id: goodsId } = getRow('payChannelRef', `pay_${price}`, 'key');
  const extend = { rechargeType: kind, id: String(refId) };
  // An order is placed and paid in one step, so both funds are owned before the days start to
  // count.
  payOrder(player, placeOrder(player, { goodsId, linkId: '', extend }));
}
// Counts the action before moving the clock, so it falls on eight successive days and the clock
// ends on the ninth.
for (let days = 0; days < 8; days++) {
  countAction(player, 'CmdFastMainReqMsg');
  now += day;
}
world.flush();
// Claims five rewards although eight days were counted. The type is the fund's refId without its
// last three digits: 503_000 gives 503.
client.send('CmdRechargeFundTakeRewardReqMsg', {
  type: 503,
  refId: [503_001, 503_002, 503_003, 503_004, 503_005],
});
client.send('CmdRechargeFundTakeRewardReqMsg', { type: 501, refId: [501_001, 501_002] });

export const prepareFunds = (): void => server.activate();
