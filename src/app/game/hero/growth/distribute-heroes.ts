import type { CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { StarUpSlot } from './star-up-slots';

/** A slot with all heroes who could fill it. */
interface OpenSlot extends StarUpSlot {
  candidates: readonly CmdMonsterVO[];
}

/** Counts the slots that a hero could fill. The most versatile heroes are used last. */
interface Uses {
  places: number;
  /** Slots that require one kind of hero. */
  narrow: number;
}

/**
 * Distributes heroes to slots. Prefers heroes who fit few slots, then those with low levels. Returns the selected
 * heroes by the slots' keys.
 */
export function distributeHeroes(places: readonly OpenSlot[]): Map<number, Int64[]> {
  const uses = countUses(places);
  const taken = new Set<Int64>();
  const byUse = (left: CmdMonsterVO, right: CmdMonsterVO): number => {
    const [first, second] = [uses.get(left.monsterUniqueId)!, uses.get(right.monsterUniqueId)!];
    const fitsAll = (use: Uses) => Number(use.places === places.length);
    return (
      fitsAll(first) - fitsAll(second) ||
      first.narrow - second.narrow ||
      first.places - second.places ||
      left.level - right.level
    );
  };
  return new Map(
    places.map(({ key, number, candidates }) => {
      const free = candidates.filter(({ monsterUniqueId }) => !taken.has(monsterUniqueId));
      const sorted = free.length > number ? free.sort(byUse) : free;
      const chosen = sorted.slice(0, number).map(({ monsterUniqueId }) => monsterUniqueId);
      for (const id of chosen) taken.add(id);
      return [key, chosen];
    }),
  );
}

function countUses(places: readonly OpenSlot[]): Map<Int64, Uses> {
  const uses = new Map<Int64, Uses>();
  for (const { kind, candidates } of places) {
    for (const { monsterUniqueId } of candidates) {
      const { places: all, narrow } = uses.get(monsterUniqueId) ?? { places: 0, narrow: 0 };
      uses.set(monsterUniqueId, { places: all + 1, narrow: narrow + (kind ? 1 : 0) });
    }
  }
  return uses;
}
