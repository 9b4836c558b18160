import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { Random } from '#sandbox/core/random';
import { refuse } from '#sandbox/core/refusal';
import { type EventContext, EventTable } from '#sandbox/events/event-table';

interface Tiles {
  /** The prize under each tile: ids of rows. */
  prizes: number[];
  isOpen: boolean[];
  /** Number of completed pictures. */
  completed: number;
}

/** A puzzle whose tiles cover a picture, with a random prize under each. */
export class Puzzle extends EventTable<RefRow<'tongQuePuzzleRef'>> {
  /** The tiles for the client: numbers from 1 for open ones, negative numbers for covered ones. */
  grid(context: EventContext): number[] {
    return this.tiles(context).isOpen.map((isOpen, index) => (isOpen ? index + 1 : -index - 1));
  }

  completed(context: EventContext): number {
    return this.tiles(context).completed;
  }

  /** The covered tile with a number, or all covered tiles for −1. Refuses open ones. */
  closed(context: EventContext, tile: number): number[] {
    const closed = this.grid(context).flatMap(piece => (piece < 0 ? -piece : []));
    const wanted = tile === -1 ? closed : closed.filter(number => number === tile);
    return wanted.length ? wanted : refuse('铜砖已翻开');
  }

  turn(context: EventContext, numbers: readonly number[]): Goods[] {
    const { prizes, isOpen } = this.tiles(context);
    return numbers.flatMap(number => {
      isOpen[number - 1] = true;
      return this.rows.find(({ refId }) => refId === prizes[number - 1])!.reward;
    });
  }

  /** Covers the picture again and shuffles the prizes. */
  deal(context: EventContext): void {
    const tiles = this.tiles(context);
    if (tiles.isOpen.every(isOpen => isOpen)) tiles.completed++;
    Object.assign(tiles, this.shuffled(context.player.world.random));
  }

  private tiles(context: EventContext): Tiles {
    return context.state('tiles', () => ({ ...this.shuffled(context.player.world.random), completed: 0 }));
  }

  private shuffled(random: Random): Pick<Tiles, 'prizes' | 'isOpen'> {
    const prizes = random.pickSome(this.rows).map(({ refId }) => refId);
    return { prizes, isOpen: prizes.map(() => false) };
  }
}
