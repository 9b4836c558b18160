import type { CmdMonsterStarMaterial } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/**
 * The heroes that the player has picked to be used up, by the slot that they fill: 0 for the main one, then 1 for the
 * first of the others.
 */
export class MaterialPicks extends Map<number, CmdMonsterStarMaterial> {
  /** Whether the hero is picked for another slot than this one. */
  isElsewhere(heroId: Int64, slot: number): boolean {
    return [...this].some(
      ([other, { monsterUniqueId }]) => other !== slot && monsterUniqueId.includes(heroId),
    );
  }
}
