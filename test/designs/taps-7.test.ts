/*
 * Calls `checkTaps` with 7 and waits until it has finished.
 */
import { checkTaps } from './check-taps';

await checkTaps(7);
