/*
 * Sets up the formation example with `refId` 1, typically with `lockType`, at its fullest with
 * `banner`.
 */
import { HeroFormation } from '#app/game/hero/formation/hero-formation';
import { screenExample } from '#design/example';
import { prepareVeteran } from './example-player';

export default screenExample(HeroFormation, {
  prepare: prepareVeteran,
  typical: { refId: 1, lockType: true },
  fullest: { refId: 1, banner: 1 },
});
