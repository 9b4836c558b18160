import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** What the vice general beside a hero gives him, with what that one has learnt. */
export default (({ assistantMonsterUniqueId }, { record, rows }) => {
  const general = assistantMonsterUniqueId && record('CmdAssistantMonsterVO', assistantMonsterUniqueId);
  if (!general) return [];
  const { assistantMonsterRefId: refId, level } = general;
  const [row] = rows('assistantMonsterMessageRef', { refId, level });
  return row ? [...row.effect, ...(row.skillEffect ?? [])] : [];
}) satisfies HeroBonus;
