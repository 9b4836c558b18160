/*
 * Shows the hall's notice to the player from prepareHall.
 */
import { screenExample } from '#design/example';
import { SageNotice } from '#features/Sage/sage-notice';
import { prepareHall } from './example-hall';

export default screenExample(SageNotice, { prepare: prepareHall, typical: undefined });
