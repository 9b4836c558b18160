import { screenExample } from '../../design/example';
import { ChangeWife } from '../../src/app/game/formation/change-wife';
import { prepareVeteran } from './example-player';

export default screenExample(ChangeWife, { prepare: prepareVeteran, typical: [0, 1600001] });
