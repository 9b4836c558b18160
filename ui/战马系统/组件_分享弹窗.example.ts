/*
 * Shows the share dialog for the horse that the first team member rides.
 */
import { BattleHorseShare } from '#app/game/battle-horse/horse-share';
import { screenExample } from '#design/example';
import { horse, prepareStable } from './example-stable';

export default screenExample(BattleHorseShare, { prepare: prepareStable, typical: horse });
