/*
 * Floating text for a loss in attack, narrow and in light red.
 */
import { floating } from './floating';

export default floating('攻击-120', { width: 420, color: '#FF8A75' });
