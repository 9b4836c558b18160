/**
 * Rewrites the module of icon outlines; an empty list means nothing changed.
 */
export function generateIcons(): string[];
