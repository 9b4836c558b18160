import { screenExample } from '../../design/example';
import { StageTip } from '../../src/app/game/stage/stage-tip';
import { prepareCampaign } from '../征战/example-campaign';

export default screenExample(StageTip, { prepare: prepareCampaign, typical: undefined });
