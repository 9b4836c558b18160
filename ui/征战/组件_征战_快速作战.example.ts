/*
 * Opens the quick battle window for the sample campaign player, without parameters.
 */
import { StageQuickFight } from '#app/game/stage/income/stage-quick-fight';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageQuickFight, { prepare: prepareCampaign, typical: undefined });
