import type { CmdDisplayItem } from '#app/generated/messages';

/** The one that ends first comes first. */
export const sortPacks = (packs: readonly CmdDisplayItem[]): CmdDisplayItem[] =>
  packs.toSorted((a, b) => a.endTime - b.endTime || a.refId - b.refId);

/** The place of the one that stays longest among those in their order; the first one when there are several. */
export const topPack = (packs: readonly CmdDisplayItem[]): number =>
  packs.findIndex(({ endTime }) => endTime === packs.at(-1)?.endTime);
