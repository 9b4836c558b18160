/*
 * Prepares a player deep in the palace. The server, the SDK and the player's progress are set up
 * once on load; preparePalace then activates the server and asks for the palace data.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('stage/palace') });
await DI.SDKMgr.createSDK('OstraSDK');
const { player, world } = server.client;

/** A player who has passed enough floors for the pass to be on sale. */
Object.assign(player.role, { level: 78, vipLevel: 6 });
// The fallback supplies an empty record if the player has no palace data yet.
Object.assign(
  player.featureData.get('palace', () => ({})),
  { passed: 204 },
);
world.flush();
// Claimed while loading, so the example starts with this reward already taken.
server.client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 7001 });

export function preparePalace(): void {
  server.activate();
  // Replaces the method on the SDK object created above, so payment counts as available whatever
  // the SDK itself would say.
  DI.SDKMgr.getSDK().isCanPay = () => true;
  DI.ModelMgr.ModelStage.getDgTmStageMain(true);
  // Neither request is awaited: the function returns without waiting for the replies.
  void DI.ModelMgr.ModelStage.cmdCommonTrialInfoReqMsg();
  void DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.DG_1, TaskType.DG_2]);
}
