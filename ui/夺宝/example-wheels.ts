import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const tickets = [200031, 200032, 200033];

const server = await InProcessServer.open({
  rules: await rulesOf('loot', 'rank', 'people'),
  now: () => 1_800_000_000_000,
});
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;

/** A player who has drawn many times, and who has unlocked every luck chest of the best pool. */
Object.assign(player.role, { level: 46, vipLevel: 4, diamond: 36_800 });
player.gain(tickets.map(refId => ({ refId, number: 126 })));
world.flush();
for (const [type, times] of [
  [1, 3],
  [3, 10],
]) {
  for (let time = 0; time < times; time++) client.ask('CmdTreasureStartReqMsg', { type, startType: 2 });
}
client.ask('CmdTreasureLuckyRewardTakeReqMsg', { type: 1, refId: 101 });

export const prepareWheels = () => server.activate();
