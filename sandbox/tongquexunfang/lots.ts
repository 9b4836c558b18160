import type { RefRow } from '#app/ref/ref-rows';
import { pickByWeight } from '#sandbox/economy/draws';
import { type EventContext, EventTable } from '#sandbox/events/event-table';

type Lot = RefRow<'tongQueDrawRef'>;

/** A table of prizes that are drawn by weight. */
export class Lots extends EventTable<Lot> {
  /** How often the player has drawn each prize, by id. */
  drawn(context: EventContext): Record<number, number> {
    return context.state('drawn', () => ({}));
  }

  draw(context: EventContext, count: number): Lot[] {
    const drawn = this.drawn(context);
    return Array.from({ length: count }, () => {
      const lot = pickByWeight(context.player.world.random, this.rows);
      drawn[lot.refId] = (drawn[lot.refId] ?? 0) + 1;
      return lot;
    });
  }
}
