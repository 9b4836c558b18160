/*
 * Looks up the row for the vice general's kind and level and joins his own effects with those of
 * his skill.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes from a hero's vice general and his skill. */
export default (({ assistantMonsterUniqueId }, { record, rows }) => {
  // A hero without a vice general has the id 0, which skips the lookup and ends in the empty list
  // below.
  const general = assistantMonsterUniqueId && record('CmdAssistantMonsterVO', assistantMonsterUniqueId);
  if (!general) return [];
  const { assistantMonsterRefId: refId, level } = general;
  const [row] = rows('assistantMonsterMessageRef', { refId, level });
  return row ? [...row.effect, ...(row.skillEffect ?? [])] : [];
}) satisfies HeroBonus;
