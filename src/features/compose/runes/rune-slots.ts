import { DI } from '#app/controller/di';
import type { Rune } from '#app/game/rune/rune';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** Maximum number of runes in a fusion. */
export const maxRunes = 5;
const slots = Array.from({ length: maxRunes }, (_, at) => at + 1);
const red = 6;

/** Whether a rune can be fused. Red ones can't, as golden runes only come from refining. */
export function canFuse({ hadPutOn, order }: Rune): boolean {
  return !hadPutOn && order < red;
}

/** Selected runes by slot. Leaves out runes that are worn or used up by now. */
export class RuneSlots {
  /** Rune ids by slot, in the order of their selection. */
  private readonly places = new Map<number, Int64>();

  runeIn(slot: number): Rune | undefined {
    const rune = DI.ModelMgr.ModelRune.getRuneVo(this.places.get(slot) ?? 0);
    return rune && canFuse(rune) ? rune : undefined;
  }

  get runes(): Rune[] {
    return [...this.places.keys()].flatMap(slot => this.runeIn(slot) ?? []);
  }

  get ids(): Int64[] {
    return this.runes.map(({ runeUniqueId }) => runeUniqueId);
  }

  /** Selects exactly these runes. New ones fill the free slots, beginning with `slot`. */
  take(ids: readonly Int64[], slot: number): void {
    for (const [place, id] of this.places) {
      if (!ids.includes(id) || !this.runeIn(place)) this.places.delete(place);
    }
    const lying = [...this.places.values()];
    for (const id of ids.filter(id => !lying.includes(id))) {
      const free = [slot, ...slots].find(place => !this.places.has(place));
      if (free) this.places.set(free, id);
    }
  }

  clear(): void {
    this.places.clear();
  }

  /** Result and success rate. Depends on the order of the first rune. */
  get recipe(): RefRow<'runeComposeRef'> | undefined {
    const { runes } = this;
    return runes.length ? recipeFor(runes[0].order, runes.length) : undefined;
  }
}

export function recipeFor(order: number, count: number): RefRow<'runeComposeRef'> | undefined {
  return DI.Ref.RefMgrruneComposeRef.getRef(['costOrder', 'composeCostCount'], order, count);
}
