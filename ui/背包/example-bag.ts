/*
 * Fills the bag of a player on an in-process server with fixed amounts and marks a few goods as
 * new. This happens once, when the module loads, while prepareCollector runs for each screen and
 * reloads the client's data from that server.
 */
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { fragmentsOf } from '#ref/shared/fragments';
import { callingCharm, qiongqi } from '#ref/shared/pet-goods';
import { portraits } from '#ref/shared/wife-goods';
import { InProcessServer } from '#test/net/in-process-server';

const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  campaignChest,
  renameCard,
} = Item;

const server = await InProcessServer.open();
const { player, world } = server.client;

/** Amount of each item. */
const items: Readonly<Record<number, number>> = {
  [commonVoucher]: 128,
  [rareVoucher]: 12,
  [ascensionPill]: 25_600,
  [shardsOf4Stars]: 64,
  [shardsOf5Stars]: 18,
  [rebirthStone]: 3,
  [renameCard]: 1,
  900202: 50,
  900205: 32,
  900301: 8,
  900105: 41,
  900502: 5,
  900602: 70,
  3000001: 36,
  [fragmentsOf(qiongqi)]: 13,
  [portraits]: 50,
  [callingCharm]: 1,
};
/**
 * campaignChest has no amount above, so its record isn't among those that the loop below puts.
 */
const newItems = [rareVoucher, campaignChest, 900202, renameCard];

/** A player who has collected items for a while. */
const { CmdItemVO } = player.records;
player.role.level = 99;
// Clears the marks of the goods already there first, as doing so after the last loop would remove
// the chosen ones too.
for (const item of CmdItemVO.all()) item.new = false;
for (const [itemRefId, count] of Object.entries(items)) {
  // Object.entries turns the numeric keys into strings, hence the conversion back.
  CmdItemVO.put({ itemRefId: Number(itemRefId), count });
}
for (const itemRefId of newItems) CmdItemVO.get(itemRefId).new = true;
world.flush();

/** Makes this player the client's current one. */
export function prepareCollector(): void {
  // Has to precede the request, so that the new answer isn't cleared with the old data.
  DI.CacheMgr.clearAll();
  server.client.send('CmdPlayerDataReqMsg');
  server.receive();
}
