import type { BLEND_MODES } from 'pixi.js';

/**
 * Blend mode of greyed objects: normal blending without colour. Children inherit it. Much cheaper than a filter, which
 * would draw each greyed button three times per frame.
 */
export const greyBlending = 'grey' as BLEND_MODES;
