/*
 * Sets up the example of the odds and values dialog, opened with argument 1.
 */
import { HeroAwakeAttrDetail } from '#app/game/hero/awakening/hero-awake-attr-detail';
import { screenExample } from '#design/example';
import { prepareArts } from './example-arts';

export default screenExample(HeroAwakeAttrDetail, { prepare: prepareArts, typical: 1 });
