/*
 * Previews the Mid-Autumn lottery window of chances, filled with the feast's example prizes.
 */
import { MidAutumnLottery } from '#features/midAutumn/lottery';
import { MidAutumnMain } from '#features/midAutumn/main';
import { feastExamples, prizesOf } from '../节庆/example-feast';

export default feastExamples(MidAutumnMain).window(MidAutumnLottery.windows.chances, prizesOf('midAutumn'));
