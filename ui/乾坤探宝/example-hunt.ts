/*
 * Opens an in-process server with a fixed clock and plays the hunt on it while the module loads.
 * The examples share this one server: `prepareHunt` activates it, and `findsOf` sends further
 * draws to it.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { InProcessServer } from '#test/net/in-process-server';

/** Day two of the event, after some draws and purchases. */
const server = await InProcessServer.open({
  rules: await rulesOf('activity/hunt', 'people'),
  // Months count from 0, so this is 7 January 2027, 04:00 UTC.
  now: () => Date.UTC(2027, 0, 7, 4),
});
await DI.SDKMgr.createSDK('OstraSDK');

const { client } = server;
const { player, world } = client;
openActivity(world, 'universeTreasure');
player.role.diamond = 128_600;
player.gain([
  { refId: 201550, number: 126 },
  { refId: 280012, number: 17 },
  { refId: 280013, number: 3260 },
]);

/**
 * Needs `openActivity` to have run, since it reads the id of the first activity record.
 */
const activityId = player.records.CmdActivitySimpleVO.all()[0].id;
const site = { activityId, jsonName: 'universeTreasureSiteRef' };
client.ask('CmdActivityTreasureStartReqMsg', { ...site, type: 1, times: 50 });
client.ask('CmdActivityTreasureStartReqMsg', { ...site, type: 2, times: 50 });
// Pairs of shop entry and number: five of entry 2, two of entry 5.
for (const [shopRefId, number] of [
  [2, 5],
  [5, 2],
]) {
  const exchange = { activityId, jsonName: 'universeTreasureExchangeRef' };
  client.ask('CmdActivityShopPurchaseReqMsg', { ...exchange, shopRefId, number });
}

export const prepareHunt = (): void => server.activate();

/** Returns the result of a draw. */
export const findsOf = (type: 1 | 2, times: 10 | 50) => {
  // Sends a new draw request on each call, so a repeated call is not a mere lookup.
  const { reward } = client.ask('CmdActivityTreasureStartReqMsg', { ...site, type, times });
  return { tlCmdGoods: reward.tlCmdGoods, lastCount: times };
};
