/*
 * Shows the defeat screen using the general sample report and an empty reward list.
 */
import { BattleFail } from '#app/game/battle/results/battle-fail';
import { screenExample } from '#design/example';
import { prepareVeteran } from '../武将/example-player';
import { wonBattle } from './example-battles';

export default screenExample(BattleFail, { prepare: prepareVeteran, typical: wonBattle([]) });
