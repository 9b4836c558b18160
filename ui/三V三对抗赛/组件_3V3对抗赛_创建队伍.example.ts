/*
 * Shows the team panel in its `Create` form, for the player of example-threes.
 */
import { screenExample } from '#design/example';
import { ePanelCreateType, Proxy3v3CreateTeam } from '#features/threePVP/hall/create-team';
import { prepareThrees } from './example-threes';

export default screenExample(Proxy3v3CreateTeam, {
  prepare: prepareThrees,
  typical: ePanelCreateType.Create,
});
