/*
 * Opens the aid records for the lord from the shared mansion example, without parameters.
 */
import { screenExample } from '#design/example';
import { LordHelpRecord } from '#features/lord/aid/lord-help-record';
import { prepareMansion } from './example-mansion';

export default screenExample(LordHelpRecord, { prepare: prepareMansion, typical: undefined });
