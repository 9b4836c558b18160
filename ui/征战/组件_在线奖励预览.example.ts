import { screenExample } from '../../design/example';
import { StageOnlineReward } from '../../src/app/game/stage/stage-online-reward';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageOnlineReward, { prepare: prepareCampaign, typical: undefined });
