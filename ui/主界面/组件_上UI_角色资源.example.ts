/*
 * Previews the top bar with the example player and its badges.
 */
import { MainUITop } from '#app/game/main-ui/main-ui-top';
import { screenExample } from '#design/example';
import { prepareHome } from './example-home';

export default screenExample(MainUITop, { prepare: prepareHome, typical: undefined });
