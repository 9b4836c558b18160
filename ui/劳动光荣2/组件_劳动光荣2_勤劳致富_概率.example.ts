/*
 * Shows the window with the lottery's chances through the shared festival examples, filled with
 * the `labour` prizes.
 */
import { MayDayLabor } from '#features/mayDay/lottery';
import { MayDayMain } from '#features/mayDay/main';
import { feastExamples, prizesOf } from '../样板/festivals/example-feast';

export default feastExamples(MayDayMain).window(MayDayLabor.windows.chances, prizesOf('labour'));
