import type { Goods } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { runState } from './run-state';
import type { Run } from './runs';

/** A player's part in one table of an activity's run. */
export class EventContext {
  constructor(
    readonly player: Player,
    readonly run: Run,
    /** The table's name. */
    readonly table: string,
  ) {}

  /** Returns data that is stored for the player in this run. */
  state<State extends object>(name: string, initial: () => State): State {
    return runState(this.player, this.run, `${this.table}.${name}`, initial);
  }

  /** Returns the context of another player for the same table. */
  of(player: Player): EventContext {
    return new EventContext(player, this.run, this.table);
  }
}

/**
 * An activity's table with rules: its rows are sent to clients, and the server handles requests for it. Activities
 * create them with `tasks`, `tiers`, `packs`, `shopItems` or `eventRanking`.
 */
export abstract class EventTable<Row extends object = object> {
  constructor(readonly rows: readonly Row[]) {}

  /** Called when the player's progress may have changed. */
  update(_context: EventContext): void {}

  /** Returns the number for the table's badge. */
  unclaimedCount(_context: EventContext): number {
    return 0;
  }

  /** Returns unclaimed rewards, which are sent by mail when the activity is over. */
  unclaimedRewards(_context: EventContext): readonly Goods[] {
    return [];
  }
}
