/*
 * Toast for a gain in attack, in green; 420 wide instead of the default 640.
 */
import { toast } from './toast';

export default toast('攻击+120', { width: 420, color: '#8FE0A5' });
