/**
 * Import this before the canvas. Without system fonts it loads 0.1 s faster, and texts have the same width on every
 * machine.
 */
process.env.DISABLE_SYSTEM_FONTS_LOAD ??= '1';
