/*
 * Pairs the GM information window with the GM console's player, without any data.
 */
import { HeroInfoGM } from '#app/game/gm/fact-lists';
import { screenExample } from '#design/example';
import { prepareConsole } from './example-console';

export default screenExample(HeroInfoGM, { prepare: prepareConsole, typical: undefined });
