import { screenExample } from '#design/example';
import { Porxy3v3BattleWin } from '#features/threePVP/results/battle-end';
import { report, takeOver } from './example-threes';

export default screenExample(Porxy3v3BattleWin, { prepare: takeOver, typical: { report: report[0] } });
