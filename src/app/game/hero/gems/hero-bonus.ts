/*
 * Concatenates the effects of four sources: mount levels, gems, fulfilled combinations and the
 * skills of these. Effects of the same type stay separate entries.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { combinationsIn, isMet, wornFamilies } from './gem-effects';

/** Attributes from the levels of a hero's gem mount, his gems and their combinations. */
export default (({ monsterRefId, gemstone }, { rows }) => {
  // Without a mount, or at level 0, even recorded gems and combinations give nothing.
  if (!gemstone?.level) return [];
  const [hero] = rows('monsterRef', { refId: monsterRefId });
  // Levels add up: at level 3, the rows of levels 1, 2 and 3 all count.
  const levels = rows('gemstoneSystemRef', { type: hero?.type }).filter(
    ({ level }) => level <= gemstone.level,
  );
  const gems = gemstone.tlCmdGemstoneInfo.filter(({ gemstoneUniqueId }) => gemstoneUniqueId);
  const worn = wornFamilies(rows, gemstone);
  // A listed combination counts only while the worn gems meet its requirements.
  const combinations = Object.values(combinationsIn(rows, gemstone.tlCmdAttributeInfo)).filter(
    combination => combination && isMet(combination.required, worn),
  );
  return [
    ...levels.flatMap(({ extraEffect }) => extraEffect),
    ...gems.flatMap(
      ({ gemstoneRefId }) => rows('gemstoneRef', { refId: gemstoneRefId })[0]?.extraEffect ?? [],
    ),
    ...combinations.flatMap(combination => combination!.row.extraEffect),
    ...combinations.flatMap(
      combination => rows('skillRef', { id: combination!.row.skillRefId })[0]?.propertyEffect ?? [],
    ),
  ];
}) satisfies HeroBonus;
