/*
 * Shows StageTip over the prepared campaign state; it has no typical data of its own.
 */
import { StageTip } from '#app/game/stage/stage-tip';
import { screenExample } from '#design/example';
import { prepareCampaign } from '../征战/example-campaign';

export default screenExample(StageTip, { prepare: prepareCampaign, typical: undefined });
