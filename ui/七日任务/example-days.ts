/*
 * Plays the first days of the seven-day event on an in-process server while the module loads. Time
 * passes first, then tasks are counted, claimed and paid for, and `prepareDays` logs the client in
 * to the result.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const start = Date.UTC(2027, 0, 4, 2);
/**
 * The server reads this variable through a function, so raising it moves the server's time on.
 */
let now = start;

const server = await InProcessServer.open({ rules: await rulesOf('activity/seven-days'), now: () => now });
await DI.SDKMgr.createSDK('OstraSDK');

/** After three days of battles. The player has claimed most rewards of the first days. */
now += 3.4 * 86_400_000;
const { client } = server;
const { player } = client;
player.role.level = 22;
player.role.power = 52_000;
player.role.diamond = 1280;
countAction(player, 'CmdFastMainReqMsg', 7);
countAction(player, 'CmdMonsterLevelUpReqMsg', 104);
countAction(player, 'CmdSummonTenTimesReqMsg', 3);
for (const dayRefId of [1, 2, 3]) {
  const { taskVO } = client.ask('CmdSevenDayGoalInfoReqMsg', { dayRefId });
  for (const { taskRefId, status } of taskVO) {
    // Claims only tasks with status 2 and leaves the others as they are.
    if (status === 2) client.ask('CmdSevenDayGoalFinishTaskReqMsg', { taskRefId });
  }
}
for (const dayRefId of [1, 2]) {
  // The goods number joins the day and a 1: 11 for day 1 and 21 for day 2.
  client.ask('CmdSevenDayGoalPayReqMsg', { dayRefId, goodsRefId: dayRefId * 10 + 1 });
}
client.ask('CmdSevenDayGoalPointTakeRewardReqMsg', { refId: 1 });

export function prepareDays(): void {
  server.activate();
  // The request is sent without waiting for its answer, since preparing is synchronous.
  void DI.ModelMgr.ModelAct.requestCmdSevenDayGoalInfo(1);
}
