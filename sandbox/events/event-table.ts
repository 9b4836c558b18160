import type { Goods } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { runState } from './run-state';
import type { Run } from './runs';

/** A player at a table of an activity. */
export class EventContext {
  constructor(
    readonly player: Player,
    readonly run: Run,
    /** The name of the table. */
    readonly table: string,
  ) {}

  /** Something that is remembered of him there. It begins anew with each run. */
  state<State extends object>(name: string, initial: () => State): State {
    return runState(this.player, this.run, `${this.table}.${name}`, initial);
  }

  /** Another player at the same table. */
  of(player: Player): EventContext {
    return new EventContext(player, this.run, this.table);
  }
}

/**
 * A table of an activity that players do something with. Its rows go to the clients, and the server answers what they
 * ask of it. There are `tasks`, `tiers`, `packs`, `wares` and `places`: the file of an activity only gives their rows and
 * what is special about them.
 */
export abstract class EventTable<Row extends object = object> {
  constructor(readonly rows: readonly Row[]) {}

  /** Called when the player may have come further. */
  update(_context: EventContext): void {}

  /** How many things wait for him: the number of the table's badge. */
  unclaimedCount(_context: EventContext): number {
    return 0;
  }

  /** What he has earned and not taken. It comes in a letter when the activity is over. */
  unclaimedRewards(_context: EventContext): readonly Goods[] {
    return [];
  }
}
