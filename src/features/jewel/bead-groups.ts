import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

/** How many beads make a better one. */
export const beadsForOne = 3;
/** Better ones are only made of beads that the player has chosen himself. */
const highestOrder = 3;

/**
 * The beads that are made into better ones when the player wants it done with all of them: always three alike. What is
 * used, locked, enhanced or excellent stays.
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
