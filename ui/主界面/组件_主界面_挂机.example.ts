/*
 * Shows WatchedMarch as an example screen, with prepareCampaign as its preparation.
 */
import { screenExample } from '#design/example';
import { WatchedMarch } from '#test/screens/watched-march';
import { prepareCampaign } from '../征战/example-campaign';

export default screenExample(WatchedMarch, { prepare: prepareCampaign, typical: undefined });
