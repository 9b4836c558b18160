import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** The skills that the player has learnt in his guild help the heroes of their class, his activity there helps all. */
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
