import { screenExample } from '../../design/example';
import { Stage } from '../../src/app/game/march/stage';
import { prepareCampaign } from './example-campaign';

export default screenExample(Stage, { prepare: prepareCampaign, typical: undefined });
