/*
 * Shows the sign-up hint for the player of example-threes, without any data.
 */
import { screenExample } from '#design/example';
import { Proxy3v3SignUpTip } from '#features/threePVP/hall/sign-up-tip';
import { prepareThrees } from './example-threes';

export default screenExample(Proxy3v3SignUpTip, { prepare: prepareThrees, typical: undefined });
