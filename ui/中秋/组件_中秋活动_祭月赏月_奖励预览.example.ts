/*
 * Previews the Mid-Autumn lottery's prize window within the feast's main view, filled with example
 * prizes.
 */
import { MidAutumnLottery } from '#features/midAutumn/lottery';
import { MidAutumnMain } from '#features/midAutumn/main';
import { feastExamples, prizesOf } from '../样板/festivals/example-feast';

export default feastExamples(MidAutumnMain).window(MidAutumnLottery.windows.prizes, prizesOf('midAutumn'));
