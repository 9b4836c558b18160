/*
 * Opens the prizes window of the panda feast, filled with the panda's prizes.
 */
import { PandaLottery } from '#features/panda/lottery';
import { PandaMain } from '#features/panda/main';
import { feastExamples, prizesOf } from '../样板/festivals/example-feast';

export default feastExamples(PandaMain).window(PandaLottery.windows.prizes, prizesOf('panda'));
