import { DI } from '#app/controller/di';
import type { Rune } from '#app/game/rune/rune';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** How many runes can be fused at once. */
export const mostRunes = 5;
const slots = Array.from({ length: mostRunes }, (_, at) => at + 1);
const red = 6;

/** Whether a rune can be fused: golden ones come from refining, not from red ones. */
export function canFuse({ hadPutOn, order }: Rune): boolean {
  return !hadPutOn && order < red;
}

/** The runes that lie on the star, each in its slot. What is gone or worn by now lies there no more. */
export class RuneSlots {
  /** In the order in which they were laid down. */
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

  /** Takes away what is not among these runes, and lays down the others, the first one in this slot if it is free. */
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

  /** What they become and how likely, by the first rune. */
  get recipe(): RefRow<'runeComposeRef'> | undefined {
    const { runes } = this;
    return runes.length ? recipeFor(runes[0].order, runes.length) : undefined;
  }
}

export function recipeFor(order: number, count: number): RefRow<'runeComposeRef'> | undefined {
  return DI.Ref.RefMgrruneComposeRef.getRef(['costOrder', 'composeCostCount'], order, count);
}
