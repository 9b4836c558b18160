/*
 * Builds a shared player in the middle of the fortune event while the module loads; prepareFortune
 * then makes that server the current one.
 */
import { DI } from '#app/controller/di';
import { CaishenlingqianRefName, fortuneEvent } from '#features/caishenlingqian/table-names';
import { fortuneLot } from '#ref/shared/caishenlingqian-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
/**
 * Months count from zero in Date.UTC, so 1 means February.
 */
let now = Date.UTC(2027, 1, 3, 4);

const server = await InProcessServer.open({
  rules: await rulesOf('caishenlingqian', 'people', 'summon', 'rank'),
  // Reads the variable on every call, so advancing it below moves the server's clock.
  now: () => now,
});
const { client } = server;
const { player, world } = client;

/** On the third day of the event. The player and others have drawn some lots. */
openActivity(world, 'wealthGod');
// Must follow the opening: two days later is the event's third day.
now += 2 * day;
player.gain({ refId: fortuneLot, number: 42 });
const [{ id: activityId }] = player.records.CmdActivitySimpleVO.all();
// Three requests for ten make 30 draws, fewer than the 42 lots granted.
for (let draws = 0; draws < 3; draws++) {
  client.send('CmdActivityWealthGodLotteryReqMsg', { activityId, num: 10 });
}
world.flush();

export function prepareFortune(): void {
  server.activate();
  // Called for its effect alone; nothing waits for the result.
  void DI.ModelMgr.ModelAct.tableOf(fortuneEvent, CaishenlingqianRefName.wealthGodActConfigRef);
}
