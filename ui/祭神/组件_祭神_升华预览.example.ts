import { SaintUpPreview } from '#features/saintLevel/saint-up-preview';
import { screenExample } from '../../design/example';
import { prepareSaints } from './example-saints';

export default screenExample(SaintUpPreview, { prepare: prepareSaints, typical: 1 });
