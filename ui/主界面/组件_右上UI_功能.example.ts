import { MainUITopRight } from '#app/game/main-ui/main-ui-top-right';
import { screenExample } from '../../design/example';
import { prepareHome } from './example-home';

export default screenExample(MainUITopRight, { prepare: prepareHome, typical: undefined });
