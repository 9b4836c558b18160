import { screenExample } from '#design/example';
import { ActHeroShowPreview } from '#features/heroShow/act-hero-show-preview';
import { prepareShowcase } from './example-showcase';

export default screenExample(ActHeroShowPreview, { prepare: prepareShowcase, typical: 800_504 });
