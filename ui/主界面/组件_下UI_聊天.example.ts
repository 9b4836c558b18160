import { screenExample } from '../../design/example';
import { MainUIChat } from '../../src/app/game/main-ui/main-ui-chat';
import { prepareHome } from './example-home';

export default screenExample(MainUIChat, { prepare: prepareHome, typical: undefined });
