import type { CmdMonsterStarMaterial } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** Heroes that are selected as material, by slot: 0 for the main one, 1 for the first of the others. */
export class MaterialPicks extends Map<number, CmdMonsterStarMaterial> {
  /** Returns whether the hero is selected for another slot. */
  isElsewhere(heroId: Int64, slot: number): boolean {
    return [...this].some(
      ([other, { monsterUniqueId }]) => other !== slot && monsterUniqueId.includes(heroId),
    );
  }
}
