/*
 * Prepares one player on the third day of the soul event while the module loads, then offers
 * examples of the main screen by page number. The order matters: the event opens, goods arrive,
 * the days pass, and the draws and counted actions come before the claims and purchases. Every
 * example from soulsAt shares this state.
 */
import { DI } from '#app/controller/di';
import { type OpenedExample, screenExample } from '#design/example';
import { SoulRecruitMain } from '#features/soulRecruit/main';
import { SoulRecruitRefName, soulEvent } from '#features/soulRecruit/table-names';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
let now = Date.UTC(2027, 0, 14, 4);

const server = await InProcessServer.open({
  rules: await rulesOf('soul-recruit', 'summon'),
  // Reads the variable on every call, so the loop below can move the server's clock.
  now: () => now,
});
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 60, vipLevel: 6, diamond: 36_800 });

/** On the third day the player has drawn some heroes, filled two boxes and unlocked the first tiers of the exchange. */
openActivity(world, 'summon');
player.gain([
  { refId: soulGoods.banner, number: 86 },
  { refId: soulGoods.jade, number: 1860 },
]);
// Moves on one day at a time with a heartbeat after each, so the server hears from the player on
// the second and the third day.
for (let visit = 0; visit < 2; visit++) {
  now += day;
  client.send('CmdHeartBeatReqMsg');
}
/**
 * Takes the first activity the player knows. Without one the destructuring throws, so the event
 * must be open by now.
 */
const [{ id: activityId }] = player.records.CmdActivitySimpleVO.all();
// Four requests for ten make 40 draws, fewer than the 86 banners granted.
for (let draws = 0; draws < 4; draws++) client.send('CmdActivitySummonReqMsg', { activityId, num: 10 });
// Adds 280 to the count directly and ahead of the claims below.
countAction(player, 'soul fire', 280);
/**
 * The three claims share one request and differ just in the table's name and the row.
 */
const take = (jsonName: string, refId: number) =>
  client.send('CmdActivityTaskTakeRewardReqMsg', { activityId, jsonName, refId });
take(SoulRecruitRefName.SoulRecruitBoxTaskRef, 1);
take(SoulRecruitRefName.SoulRecruitTaskRef, 101);
take(SoulRecruitRefName.SoulRecruitGiftRef, 201);
// Buys two of each of these offers.
for (const shopRefId of [730_010, 730_020]) {
  const jsonName = SoulRecruitRefName.SoulRecruitChangeRef;
  client.send('CmdActivityShopPurchaseReqMsg', { activityId, jsonName, shopRefId, number: 2 });
}
world.flush();

export function prepareSouls(): void {
  server.activate();
  // Starts after the switch to this server, and nothing waits for its result.
  void DI.ModelMgr.ModelAct.tableOf(soulEvent, SoulRecruitRefName.SoulRecruitConfigRef);
}

/** Example of the event with one of its pages. */
export const soulsAt = (page: number): OpenedExample =>
  screenExample(SoulRecruitMain, { prepare: prepareSouls, typical: page });
