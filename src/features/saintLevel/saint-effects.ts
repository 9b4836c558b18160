import type { CmdSaintInfoVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { AttributeSum } from '#app/utils/attributes/attribute-sums';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

// Attributes from saints, for the client and the stand-in server.

/** Returns the number of prayers on the current level. */
export function prayersWithin(
  { currExp }: Pick<CmdSaintInfoVO, 'currExp'>,
  { rewardExp }: Pick<RefRow<'saintLevelRef'>, 'rewardExp'>,
): number {
  return rewardExp > 0 ? Math.ceil(currExp / rewardExp) : 0;
}

export function prayerBonuses(saint: CmdSaintInfoVO, rows: BonusSources['rows']): AttributeSum[] {
  const [row] = rows('saintLevelRef', { level: saint.level, refId: saint.refId });
  if (!row) return [];
  const prayers = Array.from({ length: prayersWithin(saint, row) }, () => row.expBasicEffect);
  return sumEffects([...row.basicEffect, ...prayers.flat()]);
}

export function sublimationBonuses(
  { refId, caste }: CmdSaintInfoVO,
  rows: BonusSources['rows'],
): AttributeSum[] {
  const reached = rows('saintCasteRef', { refId }).filter(row => row.caste <= caste);
  return sumEffects(reached.flatMap(({ effect }) => effect));
}

/** Sums the effects. Amounts and percentages of an attribute stay separate, since each fills a row. */
export function sumEffects(effects: readonly AttributeEffect[]): AttributeSum[] {
  const merged: AttributeSum[] = [];
  for (const { type, incValue = 0, addValue = 0 } of effects) {
    const same = merged.find(
      sum => sum.type === type && ((!sum.incValue && !incValue) || (!sum.addValue && !addValue)),
    );
    if (same) {
      same.incValue += incValue;
      same.addValue += addValue;
    } else {
      merged.push({ type, incValue, addValue });
    }
  }
  return merged;
}
