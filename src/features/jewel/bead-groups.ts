import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

/** Number of beads that are combined into a better one. */
export const beadsForOne = 3;
/** Highest order that is combined automatically. Better beads have to be chosen by the player. */
const highestOrder = 3;

/**
 * Returns the beads to combine when the player wants to combine all: groups of three of the same kind. Leaves out beads
 * that are worn, locked, enhanced or excellent.
 */
export function groupsToCompound(
  beads: readonly CmdPreciousBeadVO[],
  kindOf: (bead: CmdPreciousBeadVO) => RefRow<'preciousBeadRef'> | undefined,
): CmdPreciousBeadVO[][] {
  const plain = beads.filter(bead => {
    const { beadOrder = highestOrder + 1, enhanceStage = 0 } = kindOf(bead) ?? {};
    return !bead.slot && !bead.lock && !bead.excellent && !enhanceStage && beadOrder <= highestOrder;
  });
  return [...new Set(plain.map(({ beadRefId }) => beadRefId))].flatMap(kind => {
    const alike = plain.filter(({ beadRefId }) => beadRefId === kind);
    return Array.from({ length: Math.floor(alike.length / beadsForOne) }, (_, at) =>
      alike.slice(at * beadsForOne, (at + 1) * beadsForOne),
    );
  });
}
