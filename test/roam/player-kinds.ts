import { goodsTables } from '#app/ref/goods-ranges';
import type { Player } from '#sandbox/core/player';
import { Refusal } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { findGoods } from '#sandbox/economy/goods';
import { growPlayer } from '#sandbox/grown/grow-player';

/** Prepares the player before the first tap. Most formations stay unset, so that setting them is tested, too. */
export const playerKinds = {
  /** A player who has just entered the city for the first time. */
  new: () => {},

  grown: (player: Player) => growPlayer(player, 60),

  /** A player with some of every item. */
  rich(player: Player) {
    growPlayer(player, 120);
    player.role.maxMonsterCount = 1000;
    const tables = goodsTables().filter(table => table !== 'monsterRef');
    for (const table of tables) {
      for (const { refId } of rows(table).rows as readonly { refId: number }[]) {
        if (findGoods(refId)) gainIfPossible(player, refId, table.startsWith('itemRef') ? 500 : 3);
      }
    }
  },
} satisfies Record<string, (player: Player) => void>;

export type PlayerKind = keyof typeof playerKinds;

/** Skips items that can't be added this way or are at their limit. */
function gainIfPossible(player: Player, refId: number, number: number): void {
  try {
    player.gain({ refId, number });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}
