/*
 * Shows the road of stages for the sample campaign player.
 */
import { Stage } from '#app/game/stage/march/stage';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(Stage, { prepare: prepareCampaign, typical: undefined });
