import type { CmdAttributeInfo, CmdGemstoneSystemInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

// Combined bonuses of a hero's gems, for the client and the stand-in server.

/** Number of gems by family: 火系, 水系, 木系. */
export type FamilyCounts = Readonly<Record<number, number | undefined>>;

/** Bonus for wearing enough gems of certain families. */
interface Combination {
  row: RefRow<'gemstoneAttributeRef'>;
  required: FamilyCounts;
}

/** Number of gems in each kind of combination. */
export const [pair, four] = [2, 4];

export const families = [1, 2, 3];

/** Returns the combinations by number of gems. The one for four gems also requires the families of the one for two. */
export function combinationsIn(
  rows: BonusSources['rows'],
  list: readonly CmdAttributeInfo[],
): Readonly<Record<number, Combination | undefined>> {
  const ofPair = list.find(({ number }) => number === pair);
  const [first] = ofPair ? rows('gemstoneConditionRef', { refId: ofPair.conditionUniqueId }) : [];
  return Object.fromEntries(
    list.flatMap(({ number, attributeRefId, conditionUniqueId }) => {
      const [row] = rows('gemstoneAttributeRef', { refId: attributeRefId });
      const [own] = rows('gemstoneConditionRef', { refId: conditionUniqueId });
      if (!row || !own) return [];
      const required = number === four ? joined(first?.condition, own.condition) : own.condition;
      return [[number, { row, required }]];
    }),
  );
}

function joined(left: FamilyCounts = {}, right: FamilyCounts = {}): Record<number, number> {
  return Object.fromEntries(families.map(family => [family, (left[family] ?? 0) + (right[family] ?? 0)]));
}

/** Returns how many gems of each family a hero wears. */
export function wornFamilies(
  rows: BonusSources['rows'],
  { tlCmdGemstoneInfo }: CmdGemstoneSystemInfo,
): FamilyCounts {
  const worn = tlCmdGemstoneInfo
    .filter(({ gemstoneUniqueId }) => gemstoneUniqueId)
    .flatMap(({ gemstoneRefId }) => rows('gemstoneRef', { refId: gemstoneRefId }));
  return Object.fromEntries(
    families.map(family => [family, worn.filter(({ gemstoneType }) => gemstoneType === family).length]),
  );
}

export function isMet(required: FamilyCounts, worn: FamilyCounts): boolean {
  return families.every(family => (worn[family] ?? 0) >= (required[family] ?? 0));
}
