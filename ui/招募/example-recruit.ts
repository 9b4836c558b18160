import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const { liaoHua, diaoChan, yueJin, huangYueying, zhouTai, ganNing, dianWei, huangGai, guanYu, daQiao } =
  HeroId;

export const server = await InProcessServer.open({ rules: await rulesOf('summon') });
const { player, world } = server.client;
player.gain([
  { refId: Item.commonVoucher, number: 16 },
  { refId: Currency.summonPoints, number: 350 },
  { refId: Currency.friendshipPoints, number: 3260 },
]);
world.flush();

/** Logs the client in as a player who has used today's free draw of the best pool. */
export function prepareRecruiter(): void {
  server.activate();
}

/** Also skips the animation, so that the cards are revealed at once. */
export function prepareOpenCards(): void {
  prepareRecruiter();
  DI.ModelMgr.ModelSummon.PASS_MOVIE = true;
}

server.client.send('CmdSummonOnceReqMsg', { poolRefId: 1001 });

const heroes = [liaoHua, diaoChan, yueJin, huangYueying, zhouTai, ganNing, dianWei, huangGai, guanYu, daQiao];
/** Result of ten draws, with heroes of all qualities. */
export const tenDrawn = heroes.map(itemRefId => ({ itemRefId, amount: 1 }));
