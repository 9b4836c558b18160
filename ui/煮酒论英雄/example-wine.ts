/*
 * Plays the wine event forward on an in-process server while the module loads: it opens the event,
 * moves the clock on, then pays an order, counts actions and sends claims, so that the screens
 * have progress to show. Importers only call `prepareWine`, which activates the finished server.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { openEvent } from '#sandbox/events/running-activities';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
/**
 * The server reads this variable through a closure, so adding to it later moves the server's time
 * without reopening it.
 */
let now = Date.UTC(2027, 0, 15, 4);
const rules = await rulesOf('activity/wine-hero', 'activity/gods-and-demons', 'task', 'summon');
const server = await InProcessServer.open({ rules, now: () => now });
await DI.SDKMgr.createSDK('OstraSDK');
// The event's dialogs are opened by its controller.
await import('#features/activity/index');
const { player, world } = server.client;
Object.assign(player.role, { level: 38, vipLevel: 4 });
openEvent(world, 'WineHero', 12);

/** The event has been running for three days. */
now += 10 * day;
server.client.send('CmdHeartBeatReqMsg');
player.gain({ refId: 1_500_060, number: 135 });
payOrder(player, placeOrder(player, { goodsId: 1003, linkId: '', extend: {} }));
countAction(player, 'draw 1001', 2);
for (const id of [1, 101]) server.client.send('CmdTaskBoilWineRechargeReqMsg', { id });
for (let times = 0; times < 5; times++) countAction(player, 'CmdMonsterLevelUpReqMsg');
server.client.send('CmdTaskTakeRewardReqMsg', { taskRefId: 25_004 });
world.flush();

export const prepareWine = (): void => server.activate();
