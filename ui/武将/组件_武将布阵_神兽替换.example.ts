/*
 * Shows the ChangePet screen for a prepared veteran player, with 0 and 1100001.
 */
import { ChangePet } from '#app/game/hero/formation/change-pet';
import { screenExample } from '#design/example';
import { prepareVeteran } from './example-player';

export default screenExample(ChangePet, { prepare: prepareVeteran, typical: [0, 1100001] });
