import { PandaLottery } from '#features/panda/lottery';
import { PandaMain } from '#features/panda/main';
import { feastExamples, prizesOf } from '../节庆/example-feast';

export default feastExamples(PandaMain).window(PandaLottery.windows.prizes, prizesOf('panda'));
