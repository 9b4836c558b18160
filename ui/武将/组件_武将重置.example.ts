/*
 * Shows the HeroReset screen with the bare hero from the gear example.
 */
import { HeroReset } from '#app/game/hero/detail/hero-reset';
import { screenExample } from '#design/example';
import { bare, prepareGear } from './example-gear';

export default screenExample(HeroReset, { prepare: prepareGear, typical: bare });
