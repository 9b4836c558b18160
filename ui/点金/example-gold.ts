/*
 * Runs an in-process server with a fixed clock, raises the player's role and makes one Lower
 * purchase, all while the module loads. Importers share this one server: they get the answer to an
 * info request and a function that activates it.
 */
import { DI } from '#app/controller/di';
import { PurchaseGoldType } from '#app/generated/enums';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('dian-jin'), now: () => 1_800_000_000_000 });
await DI.SDKMgr.createSDK('OstraSDK');
DI.SDKMgr.getSDK().isCanPay = () => true;
const { client } = server;
Object.assign(client.player.role, { level: 150, vipLevel: 12, diamond: 36_800 });
client.world.flush();
client.send('CmdPlayerPurchaseGoldReqMsg', { type: PurchaseGoldType.Lower });

/** A max-level player who has converted gold once today. */
export const prepareGold = (): void => server.activate();

export const goldInfo = client.ask('CmdPlayerPurchaseGoldInfoReqMsg');
