import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { DirectLine } from '#test/net/direct-line';

export const line = await DirectLine.open({ rules: await rulesOf('summon') });
const { player, world } = line.client;
player.gain([
  { refId: Item.commonVoucher, number: 16 },
  { refId: Currency.summonPoints, number: 350 },
  { refId: Currency.friendshipPoints, number: 3260 },
]);
world.settle();

/** A player who has used up today's free draw of the best heroes. The server answers what screens ask for. */
export function prepareRecruiter(): void {
  line.takeOver();
}

/** The same, and cards lie there with their faces up. */
export function prepareOpenCards(): void {
  prepareRecruiter();
  DI.ModelMgr.ModelSummon.PASS_MOVIE = true;
}

line.client.send('CmdSummonOnceReqMsg', { poolRefId: 1001 });

const heroes = [800206, 800504, 800105, 800204, 800301, 800302, 800101, 800306, 800205, 800304];
/** Ten heroes of all ranks. */
export const tenDrawn = heroes.map(itemRefId => ({ itemRefId, amount: 1 }));
