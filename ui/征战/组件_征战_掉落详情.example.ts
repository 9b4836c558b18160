import { StageDropInfo } from '#app/game/stage/stage-drop-info';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageDropInfo, { prepare: prepareCampaign, typical: undefined });
