import { screenExample } from '../../design/example';
import { MainUIRight } from '../../src/app/game/main-ui/main-ui-right';
import { prepareHome } from './example-home';

export default screenExample(MainUIRight, { prepare: prepareHome, typical: undefined });
