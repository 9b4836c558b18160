/*
 * Opens the choice for site 1; `heroId` takes the unique id, not the reference id.
 */
import { HeroTalentChange } from '#app/game/hero/talents/hero-talent-change';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroTalentChange, {
  prepare: prepareArts,
  typical: { monsterRefId: scholar.monsterRefId, site: 1, heroId: scholar.monsterUniqueId },
});
