/*
 * Runs the shop of an activity: it lists the items with their sales, lights a badge and sells
 * pieces within limits. The rows are fixed, while the purchases are kept per item in the context's
 * `sold` state. Listing, badge and sale all read that state through shopItem, so they agree on
 * when an item is sold out.
 */
import type { CmdShopVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { ShopRow } from '#app/ref/rows/shop';
import type { Body } from '#framework/proto/messages';
import { refuse } from '#sandbox/core/refusal';
import { isSamePeriod } from '#sandbox/economy/limits';
import { checkLevels } from '#sandbox/economy/shops';
import { type EventContext, EventTable } from './event-table';

/** An item that an activity's shop sells. */
export type EventShopItem = Pick<ShopRow, 'shopRefId' | 'name' | 'item' | 'price' | 'amount'> &
  Partial<ShopRow>;

/**
 * Purchases by shopRefId. The count only holds for the period that contains `time`, the moment of
 * the last purchase in seconds.
 */
type Sold = Record<number, { count: number; time: number }>;

interface EventShopRules {
  /** Returns whether the badge is lit as soon as the player can afford the item. */
  lightsBadge?(row: EventShopItem): boolean;
}

/** Creates an activity's shop: a table for `Activity.tables`. */
export const shopItems = (rows: readonly EventShopItem[], rules?: EventShopRules): EventShop =>
  new EventShop(rows, rules);

export class EventShop extends EventTable<EventShopItem> {
  constructor(
    rows: readonly EventShopItem[],
    private readonly rules: EventShopRules = {},
  ) {
    super(rows);
  }

  /**
   * Counts items that lightsBadge selects, that aren't sold out and of which the player can afford
   * one piece. Without that rule the result is 0.
   */
  override unclaimedCount(context: EventContext): number {
    const canPay = (row: EventShopItem) =>
      priceOf(row).every(({ refId, number }) => context.player.count(refId) >= number);
    const called = this.rows.filter(row => this.rules.lightsBadge?.(row) && canPay(row));
    return called.filter(({ shopRefId }) => !this.shopItem(context, shopRefId).sellOut).length;
  }

  info(context: EventContext): Body<CmdShopVO>[] {
    return this.rows.map(({ shopRefId }) => this.shopItem(context, shopRefId));
  }

  shopItem(context: EventContext, shopRefId: number): Body<CmdShopVO> & { soldNum: number } {
    const { amount, buyType = 0, discount = 100 } = this.row(shopRefId);
    const sold = context.state('sold', (): Sold => ({}))[shopRefId];
    // A count from an earlier period is read as 0 but stays stored until the next sale overwrites
    // it.
    const isCounted = sold && isSamePeriod(buyType, sold.time, context.player.world.seconds);
    const soldNum = isCounted ? sold.count : 0;
    // An amount of 0 means no limit, so such an item never sells out.
    return { shopRefId, discount, soldNum, sellOut: amount > 0 && soldNum >= amount };
  }

  /** Takes the price and returns the goods of a single piece, which the caller gives to the player. */
  sell(context: EventContext, shopRefId: number, count: number): readonly Goods[] {
    const row = this.row(shopRefId);
    const { amount, item } = row;
    const { soldNum } = this.shopItem(context, shopRefId);
    // With a limit of 5 and 3 sold, a request for 3 exceeds it and is refused as too many; with 5
    // sold, the item is reported as sold out.
    if (amount > 0 && soldNum + count > amount) refuse(soldNum < amount ? '超过限购数量' : '已售完');
    const { player } = context;
    checkLevels(player, row);
    // The discount is rounded up for a single piece before the count comes in: a price of 15 at 70
    // percent is 10.5, so 11 each.
    player.pay(priceOf(row), count);
    // Adds to soldNum rather than to the stored count, so a new period starts afresh: after 4 in
    // an earlier period, buying 2 stores 2.
    context.state('sold', (): Sold => ({}))[shopRefId] = {
      count: soldNum + count,
      time: player.world.seconds,
    };
    return item;
  }

  private row(shopRefId: number): EventShopItem {
    return this.rows.find(row => row.shopRefId === shopRefId) ?? refuse('商品已下架');
  }
}

/** Returns the discounted price of one piece. */
const priceOf = ({ price, discount = 100 }: EventShopItem): Goods[] =>
  price.map(({ refId, number }) => ({ refId, number: Math.ceil((number * discount) / 100) }));
