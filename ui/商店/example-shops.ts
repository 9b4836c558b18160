/*
 * Opens an in-process server whose clock this module sets, and gives its player currency. It then
 * plays a short shopping history through client requests: purchases two days before `start`, more
 * at `start`, and finally the choices for automatic buying. The order matters, because each
 * request is made at the time the clock shows then.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const { diamonds, arenaCoins, heroSouls, honourMedals, rideCoins, treasurePoints, gold } = Currency;

const start = 1_800_000_000_000;
/**
 * Milliseconds of 24 hours, the unit of `start` as well.
 */
const day = 86_400_000;

/**
 * The server reads this variable through the closure it gets as `now`, so an assignment moves its
 * clock.
 */
let now = start - 2 * day;
const server = await InProcessServer.open({ rules: await rulesOf('shop'), now: () => now });
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;

const [itemShop, bookShop] = [1, 3];
export const bazaar = 17;

/** A player with currency for every shop, who has bought some items already. */
Object.assign(player.role, { level: 36, vipLevel: 4 });
for (const refId of [diamonds, arenaCoins, heroSouls, honourMedals, rideCoins, treasurePoints]) {
  player.gain({ refId, number: 36_800 });
}
for (const refId of [1500001, 1500002, 1500003, 1500010, 1500011, 1500012, 1500013, 1500014, 1500015]) {
  player.gain({ refId, number: 12_860 });
}
player.gain({ refId: gold, number: 98_765_432 });
world.flush();

/**
 * Asks for the current list on each call and buys its first `count` entries, or fewer if the list
 * is shorter.
 */
function buyFromMerchant(count: number): void {
  const { shops } = client.ask('CmdShopListReqMsg', { type: bazaar });
  for (const { shopRefId } of shops.slice(0, count)) {
    client.ask('CmdShopPurchaseReqMsg', { type: bazaar, shopRefId });
  }
}

buyFromMerchant(4);
// Moves the clock two days on, so the next purchases fall on a later day than the first four.
now = start;
buyFromMerchant(2);
client.ask('CmdShopPurchaseReqMsg', { type: itemShop, shopRefId: 1001, number: 3 });
client.ask('CmdShopPurchaseReqMsg', { type: itemShop, shopRefId: 1003, number: 10 });
for (const shopType of [bookShop, bazaar]) {
  client.ask('CmdShopBuyAutoStatusReqMsg', { shopType, auto: true });
  // Ware ids are built from the shop's number: ware 5 is 3005 in the book shop and 17005 in the
  // bazaar.
  const refIdList = [1, 2, 3, 5, 9].map(ware => shopType * 1000 + ware);
  client.ask('CmdShopBuyAutoSelectReqMsg', { shopType, refIdList });
}

/** Logs the client in as this player. */
export function prepareShops(): void {
  server.activate();
}
