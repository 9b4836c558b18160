/*
 * Shows the challenge bar with the stage data of the sample campaign player.
 */
import { StageBottom } from '#app/game/stage/stage-bottom';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageBottom, { prepare: prepareCampaign, typical: undefined });
