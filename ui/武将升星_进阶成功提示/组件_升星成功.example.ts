/*
 * Shows the star-up result for one of the player's heroes, set to star 4 and caste 0.
 */
import { screenExample } from '#design/example';
import { UpStarStarUpTip } from '#features/upStar/up-star-star-up-tip';
import { ownHeroes, prepareVeteran } from '../武将/example-player';

export default screenExample(UpStarStarUpTip, {
  prepare: prepareVeteran,
  typical: { ...ownHeroes[4], star: 4, caste: 0 },
});
