/*
 * Prepares one player in the middle of the terrace event while the module loads, then offers
 * examples that open the main screen on a chosen page. The goods are granted before the draws and
 * tiles are requested. Every example from terraceAt shares this server and its state.
 */
import { DI } from '#app/controller/di';
import { type OpenedExample, screenExample } from '#design/example';
import { TongQueXunFangMain } from '#features/tongquexunfang/main';
import type { eTongQueXunFangActivityType } from '#features/tongquexunfang/pages';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({
  rules: await rulesOf('tongquexunfang', 'summon', 'shop', 'wife'),
  // The clock stands still, so times on the screens don't depend on when the example runs.
  now: () => Date.UTC(2027, 0, 14, 4),
});
// Awaited during loading, so it is done before any example is prepared.
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 60, vipLevel: 6, diamond: 36_800 });

/** The player has drawn some lots and turned some tiles. */
openActivity(world, 'tongQue');
player.gain([
  { refId: 202660, number: 126 },
  { refId: 202662, number: 28 },
]);
// Six requests for ten make 60 draws.
for (let draws = 0; draws < 6; draws++) client.send('CmdTongQueDrawReqMsg', { num: 10 });
// Opens five tiles by index, so the puzzle appears partly uncovered.
for (const gridIndex of [2, 3, 5, 7, 8]) client.send('CmdTongQuePuzzleOpenGridReqMsg', { gridIndex });
client.send('CmdTaskTakeRewardReqMsg', { taskRefId: 37_001, taskType: 37 });
world.flush();

/**
 * Only switches to this server; the state was already built when the module loaded.
 */
export const prepareTerrace = (): void => server.activate();

/** Example of the event with one of its pages. */
export const terraceAt = (page: eTongQueXunFangActivityType): OpenedExample =>
  screenExample(TongQueXunFangMain, { prepare: prepareTerrace, typical: page });
