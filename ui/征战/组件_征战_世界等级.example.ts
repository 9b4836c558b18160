import { screenExample } from '../../design/example';
import { StageWorldLevel } from '../../src/app/game/stage/stage-world-level';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageWorldLevel, { prepare: prepareCampaign, typical: undefined });
