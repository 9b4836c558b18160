import { HeroMain } from '#app/game/hero/hub/hero-main';
import { screenExample } from '#design/example';
import { prepareScholar } from './example-scholar';

/** The desks while nothing is read, as a new player finds them. */
export default screenExample(HeroMain, { prepare: () => prepareScholar({ isReading: false }), typical: 4 });
