/*
 * Shows the upgrade popup for the same hero with the numbers 1 and 3.
 */
import { HeroTalentLvUp } from '#app/game/hero/talents/hero-talent-lv-up';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroTalentLvUp, {
  prepare: prepareArts,
  typical: [scholar.monsterUniqueId, 1],
  fullest: [scholar.monsterUniqueId, 3],
});
