import type { CmdPreciousBeadAttribute, CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

type AttributeRow = RefRow<'preciousBeadAttributeRef'>;

/** Finds a row of `preciousBeadAttributeRef`. The client and the stand-in server each pass their own function. */
type FindAttribute = (refId: number) => AttributeRow | undefined;

/** Kind of an attribute: the column `type`. */
export enum Aptitude {
  /** Every bead of a kind has it. Grows with the bead. */
  fixed = 1,
  extra = 2,
}

/** Settings with the conditions that unlock the four slots for beads. */
export const guardConditions = [
  'firstSlotCondition',
  'secondSlotCondition',
  'thirdSlotCondition',
  'fourSlotCondition',
] as const;

/** The highest `attributeOrder`. */
export const perfectGrade = 5;

/** Attributes of this class help every hero. */
export const everyClass = -1;

/** Returns the attributes that help a hero of this class. Those for other classes have no effect. */
export function attributesFor(
  heroClass: number | undefined,
  beads: readonly Pick<CmdPreciousBeadVO, 'attribute'>[],
  find: FindAttribute,
): CmdPreciousBeadAttribute[] {
  return beads
    .flatMap(({ attribute }) => attribute)
    .filter(({ attributeRefId }) => {
      const row = find(attributeRefId);
      return !!row?.attributeType && [everyClass, heroClass].includes(row.monsterType);
    });
}
