/*
 * Shows the ActHeroSkinPreview screen for one skin, on the shared showcase server.
 */
import { screenExample } from '#design/example';
import { ActHeroSkinPreview } from '#features/heroShow/act-hero-skin-preview';
import { prepareShowcase } from './example-showcase';

export default screenExample(ActHeroSkinPreview, { prepare: prepareShowcase, typical: 2_700_003 });
