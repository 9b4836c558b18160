/*
 * Makes the shared `cell` with its level switched on and other options left out.
 */
import { cell } from './cell';

export default cell({ hasLevel: true });
