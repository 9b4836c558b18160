/*
 * Shows the popup for two weapons, the `lance` and a spare one, both with `showBtn` on.
 */
import { BagImmortalsDetails } from '#app/game/hero/weapons/bag-immortals-details';
import { screenExample } from '#design/example';
import { lance, prepareArts, spareWeapon } from './example-arts';

export default screenExample(BagImmortalsDetails, {
  prepare: prepareArts,
  typical: { refId: 2_900_003, vo: { immortalsUniqueId: lance }, showBtn: true },
  fullest: { refId: 2_900_012, vo: { immortalsUniqueId: spareWeapon }, showBtn: true },
});
