import type { CmdPreciousBeadAttribute, CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';

type AttributeRow = RefRow<'preciousBeadAttributeRef'>;

/** Finds a row of `preciousBeadAttributeRef`. Client and stand-in server each bring their own way to it. */
type FindAttribute = (refId: number) => AttributeRow | undefined;

/** What an attribute of a bead is, beside its value: the column `type`. */
export enum Aptitude {
  /** It comes with the kind, and grows with it. */
  fixed = 1,
  extra = 2,
}

/** The settings that say what unlocks each of the four places for beads. */
export const guardConditions = [
  'firstSlotCondition',
  'secondSlotCondition',
  'thirdSlotCondition',
  'fourSlotCondition',
] as const;

/** The highest `attributeOrder`. */
export const perfectGrade = 5;

/** Attributes of this class serve every hero. */
export const everyClass = -1;

/** What beads give a hero of a class. What is meant for another one does nothing for him. */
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
