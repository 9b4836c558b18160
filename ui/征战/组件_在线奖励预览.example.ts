/*
 * Shows the online reward window for the sample campaign player, without parameters.
 */
import { StageOnlineReward } from '#app/game/stage/stage-online-reward';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageOnlineReward, { prepare: prepareCampaign, typical: undefined });
