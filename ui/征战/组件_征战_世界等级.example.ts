/*
 * Opens the world level window for the sample campaign player, without parameters.
 */
import { StageWorldLevel } from '#app/game/stage/stage-world-level';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageWorldLevel, { prepare: prepareCampaign, typical: undefined });
