/*
 * Shows a plain arrow, with no scaling, turning or offset of its own.
 */
import { effect } from '../普攻/effect';

export default effect({ art: 'arrow', time: 1, stays: true });
