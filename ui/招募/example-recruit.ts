import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { rulesOf } from '#sandbox/core/rules-of';
import { DirectLine } from '#test/net/direct-line';

const { liaoHua, diaoChan, yueJin, huangYueying, zhouTai, ganNing, dianWei, huangGai, guanYu, daQiao } =
  HeroId;

export const line = await DirectLine.open({ rules: await rulesOf('summon') });
const { player, world } = line.client;
player.gain([
  { refId: Item.commonVoucher, number: 16 },
  { refId: Currency.summonPoints, number: 350 },
  { refId: Currency.friendshipPoints, number: 3260 },
]);
world.flush();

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

const heroes = [liaoHua, diaoChan, yueJin, huangYueying, zhouTai, ganNing, dianWei, huangGai, guanYu, daQiao];
/** Ten heroes of all ranks. */
export const tenDrawn = heroes.map(itemRefId => ({ itemRefId, amount: 1 }));
