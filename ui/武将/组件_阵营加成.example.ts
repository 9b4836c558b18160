/*
 * Shows the CampRestraint screen for a team made of the player's first five heroes.
 */
import { CampRestraint } from '#app/game/hero/formation/camp-restraint';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(CampRestraint, {
  prepare: prepareVeteran,
  typical: [{ vo: ownHeroes.slice(0, 5) }, -1],
});
