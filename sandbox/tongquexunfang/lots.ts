import type { RefRow } from '#app/ref/ref-rows';
import { pickByWeight } from '#sandbox/economy/draws';
import { EventTable, type Visit } from '#sandbox/events/event-table';

type Lot = RefRow<'tongQueDrawRef'>;

/** Lots that are drawn by their weights. */
export class Lots extends EventTable<Lot> {
  /** How often the player has drawn each, by its id. */
  drawn(at: Visit): Record<number, number> {
    return at.state('drawn', () => ({}));
  }

  draw(at: Visit, count: number): Lot[] {
    const drawn = this.drawn(at);
    return Array.from({ length: count }, () => {
      const lot = pickByWeight(at.player.world.random, this.rows);
      drawn[lot.refId] = (drawn[lot.refId] ?? 0) + 1;
      return lot;
    });
  }
}
