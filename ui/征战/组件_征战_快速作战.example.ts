import { screenExample } from '../../design/example';
import { StageQuickFight } from '../../src/app/game/stage/stage-quick-fight';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageQuickFight, { prepare: prepareCampaign, typical: undefined });
