import { DecorationtSelect } from '#features/compose/ornaments/decorationt-select';
import { screenExample } from '../../design/example';
import { prepareWorkshop } from './example-workshop';

export default screenExample(DecorationtSelect, { prepare: prepareWorkshop, typical: 1 });
