import { HeroMain } from '#app/game/hero/hub/hero-main';
import { screenExample } from '#design/example';
import { prepareScholar } from './example-scholar';

/** Reading page of a new player, before the first chapter. */
export default screenExample(HeroMain, { prepare: () => prepareScholar({ isReading: false }), typical: 4 });
