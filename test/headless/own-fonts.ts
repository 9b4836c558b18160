/**
 * Imported before the canvas: looking through the machine's fonts takes a tenth of a second, and texts would
 * measure differently from one machine to the next.
 */
process.env.DISABLE_SYSTEM_FONTS_LOAD ??= '1';
