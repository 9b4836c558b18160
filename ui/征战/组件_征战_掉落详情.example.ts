import { screenExample } from '../../design/example';
import { StageDropInfo } from '../../src/app/game/stage/stage-drop-info';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageDropInfo, { prepare: prepareCampaign, typical: undefined });
