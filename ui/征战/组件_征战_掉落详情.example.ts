/*
 * Describes an example of the StageDropInfo screen, which gets no parameters.
 */
import { StageDropInfo } from '#app/game/stage/income/stage-drop-info';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';

export default screenExample(StageDropInfo, { prepare: prepareCampaign, typical: undefined });
