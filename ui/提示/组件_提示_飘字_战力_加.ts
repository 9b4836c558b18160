import { floating } from './floating';

export default floating('攻击+120', { width: 420, color: '#8FE0A5' });
