/*
 * Shows the dialog for more hero places, which takes no data here.
 */
import { HeroBoxAdd } from '#app/game/hero/hub/hero-box-add';
import { screenExample } from '#design/example';
import { prepareCommunity } from './example-community';

export default screenExample(HeroBoxAdd, { prepare: prepareCommunity, typical: undefined });
