/*
 * Describes an example of the BattleEpicFail screen, using the data of wonBattle with an empty
 * list.
 */
import { screenExample } from '#design/example';
import { BattleEpicFail } from '#features/expedition/results/battle-epic-fail';
import { prepareVeteran } from '../武将/example-player';
import { wonBattle } from './example-battles';

export default screenExample(BattleEpicFail, { prepare: prepareVeteran, typical: wonBattle([]) });
