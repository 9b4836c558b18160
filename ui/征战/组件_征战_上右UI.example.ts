import { screenExample } from '../../design/example';
import { StageTopRight } from '../../src/app/game/stage/stage-top-right';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageTopRight, { prepare: prepareCampaign, typical: undefined });
