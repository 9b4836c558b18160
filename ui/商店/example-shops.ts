import { DI } from '#app/controller/di';
import { rulesOf } from '../../sandbox/rules-of';
import { DirectLine } from '../../test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('shop'), now: () => 1_800_000_000_000 });
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = line;
const { player, world } = client;

const itemShop = 1;
const bookShop = 3;

/** A player with a purse for every shop, who has been here before. */
Object.assign(player.role, { level: 36, vipLevel: 4 });
for (const refId of [100001, 100002, 100003, 100019, 100020, 100023, 100025]) {
  player.gain({ refId, number: refId === 100001 ? 98_765_432 : 36_800 });
}
for (const refId of [1500001, 1500002, 1500003, 1500010, 1500011, 1500012, 1500013, 1500014, 1500015]) {
  player.gain({ refId, number: 12_860 });
}
world.settle();
client.ask('CmdShopPurchaseReqMsg', { type: itemShop, shopRefId: 1001, number: 3 });
client.ask('CmdShopPurchaseReqMsg', { type: itemShop, shopRefId: 1003, number: 10 });
client.ask('CmdShopBuyAutoStatusReqMsg', { shopType: bookShop, auto: true });

/** Lets the client know of him, and the server answer what screens ask for. */
export function prepareShops(): void {
  DI.CacheMgr.clearAll();
  DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(world.now);
  DI.Net.send = async request => line.answer(request);
  client.send('CmdPlayerDataReqMsg');
  line.receive();
}
