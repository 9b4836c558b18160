import type { BLEND_MODES } from 'pixi.js';

/**
 * The blend mode of what is greyed: it covers what lies below it as usual, but without colour. All that it holds inherits
 * that, and costs no more than with colour. A filter would draw each greyed key three times a frame.
 */
export const greyBlending = 'grey' as BLEND_MODES;
