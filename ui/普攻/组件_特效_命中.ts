import { effect } from './effect';

/** A blow that meets a body. */
export default effect({ art: 'hit', y: -62, time: 0.28, scale: [0.55, 1.15], turn: [-12, 8] });
