/*
 * Adds a gate to the event shop: whether an item can be sold is derived from the sold numbers of
 * the step below it, so no progress of its own is stored.
 */
import type { Goods } from '#app/ref/row-shapes';
import { refuse } from '#sandbox/core/refusal';
import { EventShop, type EventShopItem } from '#sandbox/events/event-shop';
import type { EventContext } from '#sandbox/events/event-table';

/** A shop item on a step, from 1. */
export interface StepShopItem extends EventShopItem {
  level: number;
}

/** A shop with steps. Buying an item unlocks the next step. */
export class Steps extends EventShop {
  constructor(private readonly wares: readonly StepShopItem[]) {
    // The last ware carries the badge, so the list must not be empty and its order matters.
    super(wares, { lightsBadge: row => row === wares.at(-1) });
  }

  override unclaimedCount(context: EventContext): number {
    return this.isOpen(context, this.wares.at(-1)!) ? super.unclaimedCount(context) : 0;
  }

  override sell(context: EventContext, shopRefId: number, count: number): readonly Goods[] {
    const ware = this.wares.find(ware => ware.shopRefId === shopRefId);
    if (ware && !this.isOpen(context, ware)) refuse('未解锁, 请先购买上一阶任一商品解锁!');
    return super.sell(context, shopRefId, count);
  }

  private isOpen(context: EventContext, { level }: StepShopItem): boolean {
    // One sold item is enough: level 3 opens once some level 2 item has a soldNum above 0. A gap
    // in the levels leaves this list empty and keeps the step above it locked.
    const below = this.wares.filter(ware => ware.level === level - 1);
    return level === 1 || below.some(({ shopRefId }) => this.shopItem(context, shopRefId).soldNum > 0);
  }
}
