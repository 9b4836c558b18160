/*
 * Shows the prize window of the lottery through the shared festival examples, filled with the
 * `labour` prizes.
 */
import { MayDayLabor } from '#features/mayDay/lottery';
import { MayDayMain } from '#features/mayDay/main';
import { feastExamples, prizesOf } from '../节庆/example-feast';

export default feastExamples(MayDayMain).window(MayDayLabor.windows.prizes, prizesOf('labour'));
