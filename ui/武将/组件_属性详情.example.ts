/*
 * Shows the attribute dialog in two states: the first own hero as he is, and the same
 * `monsterRefId` at level 200 with 15 stars.
 */
import { HeroDetailsAttribute } from '#app/game/hero/detail/hero-details-attribute';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

const [hero] = ownHeroes;
/**
 * `ownHeroes` needs at least one entry, or this throws while the module loads.
 */
const { monsterRefId, level, star, skill, caste } = hero;

export default screenExample(HeroDetailsAttribute, {
  prepare: prepareVeteran,
  typical: { monsterVo: new MonsterVO(monsterRefId, level, star, skill, hero, caste), concrete: true },
  fullest: { monsterVo: new MonsterVO(monsterRefId, 200, 15), concrete: false },
});
