/*
 * Shows MainUIRight as an example screen, with prepareHome as its preparation.
 */
import { MainUIRight } from '#app/game/main-ui/main-ui-right';
import { screenExample } from '#design/example';
import { prepareHome } from './example-home';

export default screenExample(MainUIRight, { prepare: prepareHome, typical: undefined });
