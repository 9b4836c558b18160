/*
 * Exports a coin of size 48 − 3 × 2 = 42.
 */
import { coin } from './coin';

export default coin(2);
