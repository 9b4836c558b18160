import type { CmdDecorationVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

// Attributes of ornaments, for the client and the stand-in server.

type Kind = RefRow<'decorationRef'>;
type FindRows = BonusSources['rows'];

/** A refined attribute with its maximum values. */
export interface RefinedEffect extends Required<AttributeEffect> {
  maxIncValue: number;
  maxAddValue: number;
}

/** Returns the basic attributes of an ornament and those of its level. */
export function baseEffects(rows: FindRows, kind: Kind, level: number): AttributeEffect[] {
  const { type, star, quality, baseEffect } = kind;
  const [raised] = level ? rows('decorationIntensifyRef', { type, star, quality, level }) : [];
  return [...baseEffect, ...(raised?.effect ?? [])];
}

/**
 * Returns the refined attributes. They grow with each refining, up to a limit.
 *
 * @param star - that of the piece, or the next one for a preview
 */
export function refinedEffects(
  rows: FindRows,
  { refine }: CmdDecorationVO,
  { type: slot }: Kind,
  star: number,
): RefinedEffect[] {
  const { item = [], times = 0 } = refine ?? {};
  const sums = new Map<number, RefinedEffect>();
  for (const { refId } of item) {
    const [{ attributeType } = { attributeType: 0 }] = rows('decorationRefineRef', { refId });
    const [row] = rows('decorationRefineRef', { type: slot, star, attributeType });
    if (!row) continue;
    const [{ type, incValue = 0, addValue = 0 }] = row.baseAttribute;
    const [{ incValue: maxInc = 0, addValue: maxAdd = 0 }] = row.limitValue;
    const sum = sums.get(type) ?? { type, incValue: 0, addValue: 0, maxIncValue: 0, maxAddValue: 0 };
    const growth = times * row.incAttribute;
    sum.maxIncValue += maxInc;
    sum.maxAddValue += maxAdd;
    sum.incValue = Math.min(sum.incValue + (incValue && incValue + growth), sum.maxIncValue);
    sum.addValue = Math.min(sum.addValue + (addValue && addValue + growth), sum.maxAddValue);
    sums.set(type, sum);
  }
  return [...sums.values()];
}

/** Suits with at least two pieces, by id. */
export interface SuitSummary {
  suitRefIds: number[];
  suitNum: Record<number, number>;
  /** Lowest star of the pieces, which determines the bonuses of the suit. */
  suitStar: Record<number, number>;
  suitNames: Record<number, string>;
}

export function suitsAmong(kinds: readonly Kind[]): SuitSummary {
  const summary: SuitSummary = { suitRefIds: [], suitNum: {}, suitStar: {}, suitNames: {} };
  for (const id of new Set(kinds.map(({ suitRefId }) => suitRefId))) {
    const pieces = kinds.filter(({ suitRefId }) => suitRefId === id);
    if (pieces.length < 2) continue;
    summary.suitRefIds.push(id);
    summary.suitNum[id] = pieces.length;
    summary.suitStar[id] = Math.min(...pieces.map(({ star }) => star));
    summary.suitNames[id] = pieces[0].suitTip;
  }
  return summary;
}
