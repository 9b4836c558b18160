import { CaishenlingqianGift } from '#features/caishenlingqian/windows';
import { screenExample } from '../../design/example';
import { prepareFortune } from './example-fortune';

export default screenExample(CaishenlingqianGift, { prepare: prepareFortune, typical: undefined });
