/*
 * Sets up, once at module load, a player with heroes and five voyages, three under way and two not
 * accepted. The heroes must come first, because crew collects their unique ids and the voyages
 * take slices of crew. prepareVoyages later activates this server and requests the data.
 */
import { DI } from '#app/controller/di';
import { TaskState } from '#app/generated/enums';
import { heroes } from '#ref/hero';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('stage/voyage') });
await DI.SDKMgr.createSDK('OstraSDK');
DI.SDKMgr.getSDK().isCanPay = () => true;
const { player, world } = server.client;

/** A player who has unlocked all kinds of voyages. */
Object.assign(player.role, { level: 48, informationPoints: 86, vipLevel: 5 });
Object.assign(player.records.CmdMainStageVO.get(), { currentStageId: 10010303, battleStageId: 10010304 });
player.gain(heroes.slice(0, 24).map(({ refId }) => ({ refId, number: 1 })));
player.gain({ refId: 201200, number: 12 });
// Stars cycle from 4 to 7 by position and levels rise by one, so index 5 gets 5 stars and level
// 35.
for (const [at, hero] of player.records.CmdMonsterVO.all().entries()) {
  Object.assign(hero, { star: 4 + (at % 4), level: 30 + at });
}
server.client.ask('CmdVoyageInfoReqMsg');

const hour = 3600;
const crew = player.records.CmdMonsterVO.all().map(({ monsterUniqueId }) => monsterUniqueId);
/**
 * The slice leaves out its end, so 4 to 8 takes crew indices 4 to 7 and no hero sails twice.
 */
const atSea = (refId: number, hours: number, from: number, to: number) => ({
  refId,
  state: TaskState.TaskState_Accepted,
  startTime: world.seconds - hours * hour,
  monsterIds: crew.slice(from, to),
});
const inPort = (refId: number) => ({
  refId,
  state: TaskState.TaskState_UnAccepted,
  startTime: 0,
  monsterIds: [],
});

export const voyages = [
  atSea(501, 7, 0, 4),
  inPort(601),
  inPort(303),
  atSea(502, 2.3, 4, 8),
  atSea(401, 0.7, 8, 10),
].map(voyage => ({ id: world.newId(), ...voyage }));
Object.assign(
  player.featureData.get('voyages', () => ({})),
  { voyages },
);
world.flush();

export function prepareVoyages(): void {
  server.activate();
  void DI.ModelMgr.ModelStage.requestCmdMainInfo();
  void DI.ModelMgr.ModelStage.requestCmdVoyageInfo();
}
