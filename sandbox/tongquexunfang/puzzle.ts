import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { Random } from '#sandbox/core/random';
import { refuse } from '#sandbox/core/refusal';
import { EventTable, type Visit } from '#sandbox/events/event-table';

interface Tiles {
  /** What lies under each tile, by the ids of the rows. */
  prizes: number[];
  isOpen: boolean[];
  /** How many pictures the player has completed. */
  completed: number;
}

/** Tiles that hide a picture, with a prize under each. Nobody knows where which one lies. */
export class Puzzle extends EventTable<RefRow<'tongQuePuzzleRef'>> {
  /** As clients are told of it: the piece that shows on an open tile, and numbers below 0 for the others. */
  grid(at: Visit): number[] {
    return this.tiles(at).isOpen.map((isOpen, index) => (isOpen ? index + 1 : -index - 1));
  }

  completed(at: Visit): number {
    return this.tiles(at).completed;
  }

  /** The tiles that are turned: one by its number, or all that are left. */
  closed(at: Visit, tile: number): number[] {
    const closed = this.grid(at).flatMap(piece => (piece < 0 ? -piece : []));
    const wanted = tile === -1 ? closed : closed.filter(number => number === tile);
    return wanted.length ? wanted : refuse('铜砖已翻开');
  }

  turn(at: Visit, numbers: readonly number[]): Goods[] {
    const { prizes, isOpen } = this.tiles(at);
    return numbers.flatMap(number => {
      isOpen[number - 1] = true;
      return this.rows.find(({ refId }) => refId === prizes[number - 1])!.reward;
    });
  }

  /** Covers the picture again, with the prizes in other places. */
  deal(at: Visit): void {
    const tiles = this.tiles(at);
    if (tiles.isOpen.every(isOpen => isOpen)) tiles.completed++;
    Object.assign(tiles, this.shuffled(at.player.world.random));
  }

  private tiles(at: Visit): Tiles {
    return at.state('tiles', () => ({ ...this.shuffled(at.player.world.random), completed: 0 }));
  }

  private shuffled(random: Random): Pick<Tiles, 'prizes' | 'isOpen'> {
    const prizes = random.pickSome(this.rows).map(({ refId }) => refId);
    return { prizes, isOpen: prizes.map(() => false) };
  }
}
