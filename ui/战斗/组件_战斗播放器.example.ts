import { screenExample } from '../../design/example';
import { SceneBattleNew } from '../../src/app/game/battle/scene/scene-battle-new';
import { sampleReport } from '../../test/battle/sample-reports';
import { prepareVeteran } from '../武将/example-player';

/** `npm run look -- SceneBattleNew --at 12.5` shows what happens then. */
export default screenExample(SceneBattleNew, {
  prepare: prepareVeteran,
  typical: { report: sampleReport() },
});
