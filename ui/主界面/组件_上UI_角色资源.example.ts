import { screenExample } from '../../design/example';
import { MainUITop } from '../../src/app/game/main-ui/main-ui-top';
import { prepareHome } from './example-home';

export default screenExample(MainUITop, { prepare: prepareHome, typical: undefined });
