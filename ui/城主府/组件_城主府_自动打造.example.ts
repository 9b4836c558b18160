import { screenExample } from '#design/example';
import { LordAutoForge } from '#features/lord/lord-auto-forge';
import { prepareMansion } from './example-mansion';

export default screenExample(LordAutoForge, { prepare: prepareMansion, typical: undefined });
