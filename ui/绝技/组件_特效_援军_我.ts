/*
 * Builds the reinforcements effect for 'ours' and exports it as default.
 */
import { reinforcements } from './reinforcements';

export default reinforcements('ours');
