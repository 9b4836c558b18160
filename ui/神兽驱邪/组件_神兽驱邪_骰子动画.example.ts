import { GodBeastTouziAni } from '#features/godBeast/windows';
import { screenExample } from '../../design/example';
import { prepareBeasts } from './example-beasts';

export default screenExample(GodBeastTouziAni, { prepare: prepareBeasts, typical: 4 });
