import { screenExample } from '../../design/example';
import { ChangePet } from '../../src/app/game/formation/change-pet';
import { prepareVeteran } from './example-player';

export default screenExample(ChangePet, { prepare: prepareVeteran, typical: [0, 1100001] });
