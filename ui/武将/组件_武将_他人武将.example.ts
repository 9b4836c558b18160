/*
 * Shows the dialog with a hero of one's own, and with a foreign one as the fullest case.
 */
import { HeroInfoDialog } from '#app/game/hero/community/hero-info-dialog';
import { screenExample } from '#design/example';
import { foreignHero, ownHero, prepareCommunity } from './example-community';

export default screenExample(HeroInfoDialog, {
  prepare: prepareCommunity,
  typical: ownHero,
  fullest: foreignHero,
});
