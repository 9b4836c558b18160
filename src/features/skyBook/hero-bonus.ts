/*
 * Collects the attributes that the sky book gives to a player's heroes as one flat list. Equal
 * types aren't merged here, so a type can occur several times.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { baseEffects } from './base-effects';

/** Attributes from the book's level, the constellation, and the stratagems in its slots. */
export default (({ playerId }, { record, rows }) => {
  const book = record('CmdSkyBookVO', playerId);
  if (!book) return [];
  const [magic] = rows('skyBookMagicLevelRef', { level: book.magicLevel });
  // Each slot adds the effects for its stratagem's star. An empty slot, an unknown id or a star
  // without effects adds nothing.
  const shining = book.magicPloyInfo.flatMap(({ ployUniqueId }) => {
    const ploy = record('CmdSkyBookPloyVO', ployUniqueId);
    return ploy ? (rows('skyBookPloyRef', { refId: ploy.refId })[0]?.magicEffect[ploy.star] ?? []) : [];
  });
  return [
    ...book.skyBookPanelConfigInfo.map(({ refId: type, value: incValue }) => ({ type, incValue })),
    ...(magic ? [...magic.effect, ...baseEffects(magic)] : []),
    ...shining,
  ];
}) satisfies HeroBonus;
