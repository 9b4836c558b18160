/*
 * Shows the campaign's upper buttons after the sample campaign player is prepared.
 */
import { StageTopRight } from '#app/game/stage/stage-top-right';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageTopRight, { prepare: prepareCampaign, typical: undefined });
