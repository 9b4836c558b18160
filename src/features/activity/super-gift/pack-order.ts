import type { CmdDisplayItem } from '#app/generated/messages';

/** Sorts packs by their end, the earliest first. */
export const sortPacks = (packs: readonly CmdDisplayItem[]): CmdDisplayItem[] =>
  packs.toSorted((a, b) => a.endTime - b.endTime || a.refId - b.refId);

/** Index of the pack that ends last; the first one if several do. `packs` has to be sorted. */
export const topPack = (packs: readonly CmdDisplayItem[]): number =>
  packs.findIndex(({ endTime }) => endTime === packs.at(-1)?.endTime);
