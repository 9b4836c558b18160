/*
 * Shows the battle result with the first report of the second battle from example-threes.
 */
import { screenExample } from '#design/example';
import { Porxy3v3BattleWin } from '#features/threePVP/results/battle-end';
import { prepareThrees, report } from './example-threes';

export default screenExample(Porxy3v3BattleWin, { prepare: prepareThrees, typical: { report: report[0] } });
