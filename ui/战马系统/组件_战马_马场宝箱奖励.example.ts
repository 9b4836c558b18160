/*
 * Shows the racecourse's chest rewards for the prepared player, opened with the value 60.
 */
import { BattleHorseCardPoolReward } from '#app/game/battle-horse/racecourse/racecourse-chest';
import { screenExample } from '#design/example';
import { prepareStable } from './example-stable';

export default screenExample(BattleHorseCardPoolReward, { prepare: prepareStable, typical: 60 });
