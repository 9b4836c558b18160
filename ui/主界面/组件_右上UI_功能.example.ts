import { screenExample } from '../../design/example';
import { MainUITopRight } from '../../src/app/game/main-ui/main-ui-top-right';
import { prepareHome } from './example-home';

export default screenExample(MainUITopRight, { prepare: prepareHome, typical: undefined });
