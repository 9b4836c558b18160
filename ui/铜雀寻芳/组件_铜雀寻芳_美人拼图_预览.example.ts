import { TongQueXunFangGrilPreview } from '#features/tongquexunfang/picture';
import { screenExample } from '../../design/example';
import { prepareTerrace } from './example-terrace';

export default screenExample(TongQueXunFangGrilPreview, { prepare: prepareTerrace, typical: undefined });
