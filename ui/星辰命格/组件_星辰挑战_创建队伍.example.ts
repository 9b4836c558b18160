import { StarCreateGroup } from '#features/starHoroscope/hall/star-create-group';
import { screenExample } from '../../design/example';
import { takeOver } from './example-stars';

export default screenExample(StarCreateGroup, { prepare: takeOver, typical: undefined });
