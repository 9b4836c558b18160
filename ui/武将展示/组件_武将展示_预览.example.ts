/*
 * Shows the ActHeroShowPreview screen for one hero, on the server shared by the showcase examples.
 */
import { HeroId } from '#app/enum/hero-id';
import { screenExample } from '#design/example';
import { ActHeroShowPreview } from '#features/heroShow/act-hero-show-preview';
import { prepareShowcase } from './example-showcase';

export default screenExample(ActHeroShowPreview, { prepare: prepareShowcase, typical: HeroId.diaoChan });
