/*
 * Shows the ChangeWife screen for a prepared veteran player, with 0 and 1600001.
 */
import { ChangeWife } from '#app/game/hero/formation/change-wife';
import { screenExample } from '#design/example';
import { prepareVeteran } from './example-player';

export default screenExample(ChangeWife, { prepare: prepareVeteran, typical: [0, 1600001] });
