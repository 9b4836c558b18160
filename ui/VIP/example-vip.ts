/*
 * Builds a VIP player on an in-process server once, while the module loads. Examples then call
 * `prepareVip`, which logs the client in and sets the options that the client reads from its own
 * model.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('vip'), now: () => 1_800_000_000_000 });
await DI.SDKMgr.createSDK('OstraSDK');
// Lets the client treat payment as available.
DI.SDKMgr.getSDK().isCanPay = () => true;
const { client } = server;
client.player.gain({ refId: Currency.vipExperience, number: 6200 });
client.player.role.diamond = 12_860;
// Runs after the experience was gained, since the gifts belong to VIP levels. It buys those of
// levels 0 to 4 and leaves out the one of level 5.
for (const vipRefId of [0, 1, 2, 3, 4]) client.ask('CmdVipBuyGiftReqMsg', { vipRefId });

const steward = 'offer/steward-code';

/** Logs the client in as a player with VIP level 5. */
export function prepareVip(): void {
  server.activate();
  const { serverGameConfig } = DI.ModelMgr.ModelPublicData.serverBackstageData;
  Object.assign(serverGameConfig, { svipOpen: steward, extraVipOpen: steward, rootChannelName: 'neiwang' });
}
