import type { CmdCatillaVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { BonusSources } from '#app/utils/attributes/fight-power-bonuses';

// What tallies give, for the client and the stand-in server.

/** What a kind gives by itself at a level. */
export function baseEffects(
  rows: BonusSources['rows'],
  { baseEffect, quality }: RefRow<'catillaRef'>,
  intensify: number,
): AttributeEffect[] {
  const [level] = rows('catillaIntensifyRef', { intensify, quality });
  return [...baseEffect, ...(level?.baseEffect ?? [])];
}

/** What washing has brought. */
export function randomEffects({ refine }: Pick<CmdCatillaVO, 'refine'>): AttributeEffect[] {
  return (refine?.item ?? []).map(({ refId: type, value }) => ({ type, incValue: value, addValue: 0 }));
}
