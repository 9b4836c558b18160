/*
 * Pairs the `LordAutoForge` screen with `prepareMansion`, and passes it no typical data.
 */
import { screenExample } from '#design/example';
import { LordAutoForge } from '#features/lord/smithy/lord-auto-forge';
import { prepareMansion } from './example-mansion';

export default screenExample(LordAutoForge, { prepare: prepareMansion, typical: undefined });
