/**
 * Resolves to an empty array if the existing fonts suffice.
 */
export function generateFonts(): Promise<string[]>;
