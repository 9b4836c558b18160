/*
 * Exports an example of the TongQueXunFangGrilPreview window, with the player from prepareTerrace.
 */
import { screenExample } from '#design/example';
import { TongQueXunFangGrilPreview } from '#features/tongquexunfang/picture';
import { prepareTerrace } from './example-terrace';

export default screenExample(TongQueXunFangGrilPreview, { prepare: prepareTerrace, typical: undefined });
