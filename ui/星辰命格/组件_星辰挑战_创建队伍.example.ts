import { screenExample } from '#design/example';
import { StarCreateGroup } from '#features/starHoroscope/hall/star-create-group';
import { takeOver } from './example-stars';

export default screenExample(StarCreateGroup, { prepare: takeOver, typical: undefined });
