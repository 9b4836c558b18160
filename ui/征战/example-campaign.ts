import { DI } from '#app/controller/di';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open();
await DI.SDKMgr.createSDK('OstraSDK');
DI.SDKMgr.getSDK().isCanPay = () => true;
const { player, world } = server.client;

const hours = 3600;

/** A player in the second chapter, whose team has earned rewards for some hours. */
Object.assign(player.role, { level: 21, levelExp: 9000, avatarId: '310001', avatarFrameId: 320001 });
Object.assign(player.records.CmdMainStageVO.get(), {
  currentStageId: 10010203,
  battleStageId: 10010204,
  startTimestamp: world.seconds - 7.6 * hours,
});
world.flush();

/** Logs the client in as this player. */
export function prepareCampaign(): void {
  server.activate();
  void DI.ModelMgr.ModelStage.requestCmdMainInfo();
}
