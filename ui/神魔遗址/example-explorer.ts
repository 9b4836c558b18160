/*
 * Prepares a player who has cleared a different number of stages at each of four sites. The
 * progress is made once, when the module loads; `prepareExplorer` activates the server and then
 * requests the challenge info.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { rulesOf } from '#sandbox/core/rules-of';
import { clear, stagesIn } from '#sandbox/element-plane/sites';
import { InProcessServer } from '#test/net/in-process-server';

const { WeiSite, ShuSite, GodSite, DevilSite } = enumBattleType;

const server = await InProcessServer.open({ rules: await rulesOf('element-plane', 'rank', 'people') });
await DI.SDKMgr.createSDK('OstraSDK');
DI.SDKMgr.getSDK().isCanPay = () => true;
await DI.Ref.preload('stageRef_19');
const { player, world } = server.client;
Object.assign(player.role, {
  level: 62,
  vipLevel: 5,
  power: 88_000,
  avatarId: '310001',
  avatarFrameId: 320001,
});

for (const [site, number] of [
  [WeiSite, 4],
  [ShuSite, 20],
  [GodSite, 9],
  [DevilSite, 0],
]) {
  // Clears the first stages in the order of `stagesIn`. For the last site `slice(0, 0)` is empty,
  // so none is cleared.
  for (const { stageRefId } of stagesIn(site).slice(0, number)) clear(player, stageRefId);
}
world.flush();

/** Makes a player who has passed some trials the client's current one. */
export function prepareExplorer(): void {
  server.activate();
  void DI.ModelMgr.ModelElementPlane.CmdElementPlaneChallengeInfoReqMsg();
}
