import { screenExample } from '../../design/example';
import { BattleCount } from '../../src/app/game/battle/results/battle-count';
import { sampleReport } from '../../test/battle/sample-reports';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(BattleCount, { prepare: prepareVeteran, typical: { report: sampleReport() } });
