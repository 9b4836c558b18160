/*
 * Sets up the reroll dialog's example for one hero, with `type` 1 as the typical case and 2 as the
 * fullest.
 */
import { HeroAwakeRefine } from '#app/game/hero/awakening/hero-awake-refine';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

const mId = scholar.monsterUniqueId;

export default screenExample(HeroAwakeRefine, {
  prepare: prepareArts,
  typical: { mId, type: 1 },
  fullest: { mId, type: 2 },
});
