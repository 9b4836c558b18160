/*
 * Builds one server at module load: its clock moves on by a day, two orders are placed and paid
 * for, a few actions are counted and the world is flushed. prepareMarkets then only activates this
 * finished server.
 */
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow } from '#sandbox/core/tables';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

/** Day two of a new player. */
let now = Date.UTC(2027, 0, 4, 4);
const server = await InProcessServer.open({
  rules: await rulesOf('recharge-preference', 'summon', 'dian-jin'),
  // Reads the variable on each call, so adding 86,400,000 ms below moves the server's clock by
  // exactly one day.
  now: () => now,
});
await DI.Ref.preload('rechargeRef');
now += 86_400_000;
const { player, world } = server.client;

const { id: goodsId } = getRow('payChannelRef', 'pay_6', 'key');
const orders = [
  [RechargeType.ServerOpenPreference, 901_021],
  [RechargeType.ServerOpenSeckill, 10_010_101],
] as const;
for (const [kind, refId] of orders) {
  const extend = { rechargeType: kind, id: String(refId) };
  payOrder(player, placeOrder(player, { goodsId, linkId: '', extend }));
}
countAction(player, 'CmdMainTakeRewardReqMsg', 12);
countAction(player, 'CmdFastMainReqMsg', 2);
countAction(player, 'CmdSummonTenTimesReqMsg', 2);
world.flush();

export const prepareMarkets = (): void => server.activate();
