/*
 * Shows the star upgrade of the `lance`, whose id is the whole data.
 */
import { HeroImmortalsUpStar } from '#app/game/hero/weapons/hero-immortals-up-star';
import { screenExample } from '#design/example';
import { lance, prepareArts } from './example-arts';

export default screenExample(HeroImmortalsUpStar, { prepare: prepareArts, typical: lance });
