/*
 * Pairs the GM console with the player of example-console and gives the screen no data.
 */
import { ProxyGM } from '#app/game/gm/proxy-gm';
import { screenExample } from '#design/example';
import { prepareConsole } from './example-console';

export default screenExample(ProxyGM, { prepare: prepareConsole, typical: undefined });
