/*
 * Prepares a player with past purchases for the activity centre's examples. The purchases are made
 * once, on import, against a clock that the code moves by hand. Each call of prepareCenter then
 * activates that server and requests the day information.
 */
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { rulesOf } from '#sandbox/core/rules-of';
import { offersOfKind } from '#sandbox/economy/offers';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;

/** A Friday. The player makes purchases on three days. */
let now = 1_800_000_000_000;
/**
 * The server reads the clock through a function, so later changes to now reach it.
 */
const server = await InProcessServer.open({ rules: await rulesOf('activity-center'), now: () => now });
await DI.SDKMgr.createSDK('OstraSDK');
const { player, world } = server.client;
Object.assign(player.role, { level: 38, vipLevel: 4, diamond: 36_800 });
// The clock moves before each payment, so the purchases fall on Saturday, Sunday and Monday, and
// it stays on Monday.
for (let days = 0; days < 3; days++) {
  now += day;
  payOrder(player, placeOrder(player, { goodsId: 1002, linkId: '', extend: {} }));
  server.client.send('CmdAccumulativeDayInfoReqMsg');
}
server.client.send('CmdAccumulativeDayRewardReqMsg', { refId: 101 });

/** The player has also bought some of the daily packs. */
const packs = offersOfKind(player, RechargeType.Daily);
const { round } = packs.info();
// With round 1, or none given, this sells 601101 twice and 601102 once.
for (const place of [1, 1, 2]) packs.sell(601_000 + (round ?? 1) * 100 + place);
world.flush();

export const prepareCenter = (): void => {
  server.activate();
  void DI.ModelMgr.ModelAct.requestCmdAccumulativeDayInfo();
};
