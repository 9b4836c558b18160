import { SageNotice } from '#features/Sage/sage-notice';
import { screenExample } from '../../design/example';
import { prepareHall } from './example-hall';

export default screenExample(SageNotice, { prepare: prepareHall, typical: undefined });
