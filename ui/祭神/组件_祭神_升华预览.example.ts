/*
 * Shows the ascension preview with the value 1 for the prepared player.
 */
import { screenExample } from '#design/example';
import { SaintUpPreview } from '#features/saintLevel/saint-up-preview';
import { prepareSaints } from './example-saints';

export default screenExample(SaintUpPreview, { prepare: prepareSaints, typical: 1 });
