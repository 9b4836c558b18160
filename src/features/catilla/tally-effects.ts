import type { CmdCatillaVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

// Attributes of tallies, for the client and the stand-in server.

/** Attributes of a kind at a level, without the random ones. */
export function baseEffects(
  rows: BonusSources['rows'],
  { baseEffect, quality }: RefRow<'catillaRef'>,
  intensify: number,
): AttributeEffect[] {
  const [level] = rows('catillaIntensifyRef', { intensify, quality });
  return [...baseEffect, ...(level?.baseEffect ?? [])];
}

export function randomEffects({ refine }: Pick<CmdCatillaVO, 'refine'>): AttributeEffect[] {
  return (refine?.item ?? []).map(({ refId: type, value }) => ({ type, incValue: value, addValue: 0 }));
}
