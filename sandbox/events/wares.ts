/*
 * Lists an activity's wares with what a player has bought of them, and sells them within their
 * limits. Purchases are kept in the visit's state, and both listing and selling read them through
 * the same check, so they agree on what is left.
 */
import type { Goods } from '#app/ref/row-shapes';
import type { ShopRow } from '#app/ref/rows/shop';
import type { Body, Messages } from '#framework/proto/messages';
import { countsStill } from '../limits';
import { refuse } from '../refusal';
import { EventTable, type Visit } from './event-table';

/** What an activity sells for goods. */
export type EventWare = Pick<ShopRow, 'shopRefId' | 'name' | 'item' | 'price' | 'amount'> & Partial<ShopRow>;

type Sold = Record<number, { count: number; time: number }>;

/** Wares of an activity, for its table. */
export const wares = (rows: readonly EventWare[]): Wares => new Wares(rows);

export class Wares extends EventTable<EventWare> {
  info(visit: Visit): Body<Messages['CmdShopVO']>[] {
    return this.rows.map(({ shopRefId }) => this.ware(visit, shopRefId));
  }

  ware(visit: Visit, shopRefId: number): Body<Messages['CmdShopVO']> & { soldNum: number } {
    const { amount, buyType = 0, discount = 100 } = this.row(shopRefId);
    const sold = visit.state('sold', (): Sold => ({}))[shopRefId];
    // An outdated count isn't deleted but read as 0, until the next sale overwrites it.
    const isCounted = sold && countsStill(buyType, sold.time, visit.player.world.seconds);
    const soldNum = isCounted ? sold.count : 0;
    // An amount of 0 means no limit, so such a ware never sells out.
    return { shopRefId, discount, soldNum, sellOut: amount > 0 && soldNum >= amount };
  }

  /** Sells so many, and gives what the player gets. */
  sell(visit: Visit, shopRefId: number, count: number): readonly Goods[] {
    const { amount, price, discount = 100, item } = this.row(shopRefId);
    const { soldNum } = this.ware(visit, shopRefId);
    // With an amount of 5 and 3 sold, 2 more pass but 3 are refused as too many; once 5 are sold,
    // the refusal says sold out.
    if (amount > 0 && soldNum + count > amount) refuse(soldNum < amount ? '超过限购数量' : '已售完');
    const { player } = visit;
    const [{ refId, number }] = price;
    // The discounted price is rounded up for a single piece: 15 at 50 % costs 8. Paying comes
    // before recording, so a payment that throws leaves the count unchanged.
    player.pay({ refId, number: Math.ceil((number * discount) / 100) }, count);
    visit.state('sold', (): Sold => ({}))[shopRefId] = { count: soldNum + count, time: player.world.seconds };
    return item;
  }

  private row(shopRefId: number): EventWare {
    return this.rows.find(row => row.shopRefId === shopRefId) ?? refuse('商品已下架');
  }
}
