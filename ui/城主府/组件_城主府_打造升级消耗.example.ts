/*
 * Shows the `LordUpConsume` screen to the player that `prepareMansion` sets up, without arguments.
 */
import { screenExample } from '#design/example';
import { LordUpConsume } from '#features/lord/smithy/lord-up-consume';
import { prepareMansion } from './example-mansion';

export default screenExample(LordUpConsume, { prepare: prepareMansion, typical: undefined });
