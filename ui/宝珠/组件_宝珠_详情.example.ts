/*
 * Shows bead details twice: a kind known only by refId, then an owned bead with buttons and a
 * hero's slot.
 */
import { screenExample } from '#design/example';
import { BagJewelDetails } from '#features/jewel/bag/bag-jewel-details';
import { guardedHero, prepareBeads, spareBead } from './example-guard';

export default screenExample(BagJewelDetails, {
  prepare: prepareBeads,
  typical: { refId: 2_331_000 },
  fullest: { uid: spareBead, showBtn: true, heroId: guardedHero, slot: 1 },
});
