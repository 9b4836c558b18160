import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Bonus from the guild: skills help the heroes of their class, the player's activity level helps all heroes. */
export default (({ monsterRefId, playerId }, { record, rows }) => {
  const type = rows('monsterRef', { refId: monsterRefId })[0]?.type;
  const skills = rows('guildStarRef', { type }).flatMap(({ refId: starRefId }) => {
    const starLevel = record('CmdSundriesVO', starRefId)?.number;
    return starLevel ? rows('guildStarLevelRef', { starRefId, starLevel }) : [];
  });
  const activity = playerId ? record('CmdPlayerVO', playerId)?.guildPlayerActiveLevel : 0;
  const levels = activity ? rows('guildActiveRef', { refId: activity }) : [];
  return [...skills, ...levels].flatMap(({ effect }) => effect);
}) satisfies HeroBonus;
