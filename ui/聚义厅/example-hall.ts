/*
 * Prepares a player on an in-process server who owns spare heroes and vouchers and has a day of
 * summons and purchases behind them. The setup runs once, when the module loads: goods come first,
 * because the requests after them draw on the player's state. prepareHall then only switches to
 * this player.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const [voucher, essence, dragonVoucher] = [200011, 200012, 200021];
const [weiPool, altar] = [2001, 5001];

/**
 * The server reads the time through a closure, so the loop below moves its clock by changing this
 * variable.
 */
let now = 1_800_000_000_000;
const server = await InProcessServer.open({
  rules: await rulesOf('sage', 'summon', 'shop', 'treasure-pavilion'),
  now: () => now,
});
await DI.SDKMgr.createSDK('OstraSDK');
const { client } = server;
const { player, world } = client;

/** A regular player with spare heroes. */
Object.assign(player.role, { level: 46, vipLevel: 4, diamond: 36_800, maxMonsterCount: 200 });
player.gain([
  { refId: Currency.sageCoins, number: 1640 },
  { refId: voucher, number: 48 },
  { refId: essence, number: 260 },
  { refId: dragonVoucher, number: 57 },
]);
for (const hero of [101, 102, 103, 104, 201, 202, 203, 204, 205, 301, 302, 303, 304, 305]) {
  // The short numbers become goods ids by an offset: 101 gives 800101.
  player.gain({ refId: 800_000 + hero, number: 1 });
}
player.records.CmdMonsterVO.all().forEach((hero, index) => {
  // Levels fall in the order of the records, 80, 79, 78, so that no two heroes share one.
  hero.level = 80 - index;
});
world.flush();

const day = 86_400_000;
// Two rounds, half a day apart, ask for 2 + 1 = 3 tenfold summons from each pool. With the 8
// single ones below, the altar gets 38 draws.
for (const draws of [2, 1]) {
  for (let draw = 0; draw < draws; draw++) {
    client.send('CmdSummonTenTimesReqMsg', { poolRefId: weiPool });
    client.send('CmdSummonTenTimesReqMsg', { poolRefId: altar });
  }
  client.send('CmdShopPurchaseReqMsg', { type: 480, shopRefId: 480_001, number: 2 });
  now += day / 2;
}
for (let draw = 0; draw < 8; draw++) client.send('CmdSummonOnceReqMsg', { poolRefId: altar });
client.send('CmdSummonDragonSoulTakeRewardReqMsg', { count: 10 });

/** The player has paid for a preview of the hero who would replace this one. */
const { monsterUniqueId } = player.records.CmdMonsterVO.all().find(
  hero => hero.monsterRefId === HeroId.guanYu,
)!;
// The hero must be in the records by now, since the lookup above would throw on finding none.
client.send('CmdMonsterSwapPreviewReqMsg', { monsterUniqueId });

/** Makes this player the client's current one and lets the server answer its requests. */
export function prepareHall(): void {
  server.activate();
}
