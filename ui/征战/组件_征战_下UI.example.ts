import { screenExample } from '../../design/example';
import { StageBottom } from '../../src/app/game/stage/stage-bottom';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageBottom, { prepare: prepareCampaign, typical: undefined });
