import { screenExample } from '../../design/example';
import { DI } from '../../src/app/controller/di';
import { Stage } from '../../src/app/game/march/stage';
import { prepareVeteran } from '../武将/example-player';

/** The player stands before the fourth stage of the third chapter. */
function prepare(): void {
  prepareVeteran();
  const { ModelStage } = DI.ModelMgr;
  ModelStage.battleStageId = ModelStage.getStageMainRefIdWithIndex(23)!;
}

export default screenExample(Stage, { prepare, typical: undefined });
