import { screenExample } from '#design/example';
import { DecorationtSelect } from '#features/compose/ornaments/decorationt-select';
import { prepareWorkshop } from './example-workshop';

export default screenExample(DecorationtSelect, { prepare: prepareWorkshop, typical: 1 });
