/*
 * Plays two events for one player on an in-process server, so that their screens open with some
 * progress. This happens once, when the module loads: both events are opened, the clock moves on,
 * and the client sends its requests in turn. `unicornAt` and `kirinAt` then show a page of one or
 * the other event, both with the same server.
 */
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { type OpenedExample, screenExample } from '#design/example';
import { GodBeastMain } from '#features/godBeast/main';
import { QilinAppearMain } from '#features/qilinAppear/main';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const { xiangYu, zhangLiao, zhouYu, diaoChan } = HeroId;

const hour = 3_600_000;
let now = Date.UTC(2027, 0, 14, 4);
const [jade, compass] = [202600, 202601];

const server = await InProcessServer.open({
  rules: await rulesOf('god-beast', 'qilin-appear', 'loot', 'pet', 'arena'),
  // Reads the variable anew on each call, so raising `now` below also moves the server's time.
  now: () => now,
});
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 66, vipLevel: 6, diamond: 36_800 });
player.gain([xiangYu, zhangLiao, zhouYu, diaoChan].map(refId => ({ refId, number: 1 })));
openActivity(world, 'kylin');
openActivity(world, 'qilinAppear');
player.gain([
  { refId: jade, number: 468 },
  { refId: compass, number: 42 },
]);
/**
 * Takes the id of the first activity. The `CmdActivityKyLin…` requests below carry it, while the
 * `CmdKyLin…` ones go without.
 */
const [{ id: activityId }] = player.records.CmdActivitySimpleVO.all();

/** On the third day the player has moved around a corner, found some treasures and completed a line of the array. */
now += 50 * hour;
// Sent after the clock has moved: 50 hours from 04:00 UTC on 14 January lead to 06:00 on 16
// January, the third day.
client.send('CmdHeartBeatReqMsg');
countAction(player, 'day', 2);
countAction(player, 'CmdSummonTenTimesReqMsg', 3);
countAction(player, 'CmdTreasureStartReqMsg', 10);
// Each pass sends one request for either event, 18 for each in all.
for (let step = 0; step < 18; step++) {
  client.send('CmdActivityKyLinZhenLingActivationReqMsg', { activityId });
  client.send('CmdKyLinZhenLingActivationReqMsg');
}
client.send('CmdActivityKyLinBoxRewardReqMsg', { activityId, refId: 1, type: 1 });
client.send('CmdKyLinBoxRewardReqMsg', { refId: 1, type: 1 });
client.send('CmdActivityKyLinSelectLikeReqMsg', { activityId, refId: 21 });
for (let draws = 0; draws < 4; draws++) client.send('CmdKyLinLotteryReqMsg');
client.send('CmdKyLinSelectLikeReqMsg', { refId: 22 });
for (let die = 0; die < 3; die++) {
  client.send('CmdActivityKyLinUseDiceReqMsg', { activityId, diceType: 1 });
  client.send('CmdKyLinUseDiceReqMsg', { diceType: 1 });
}
client.send('CmdTaskTakeRewardReqMsg', { taskRefId: 41_001, taskType: 41 });
world.flush();

export const prepareBeasts = (): void => server.activate();

/** Example of an event with one of its pages. */
export const unicornAt = (page: number): OpenedExample =>
  screenExample(GodBeastMain, { prepare: prepareBeasts, typical: page });
export const kirinAt = (page: number): OpenedExample =>
  screenExample(QilinAppearMain, { prepare: prepareBeasts, typical: page });
