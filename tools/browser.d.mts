/**
 * Declares lookups of local programs, whose callers must expect `undefined`.
 */
export function findBrowser(): string | undefined;
export function findFirefox(): string | undefined;
export function findWebKitDriver(): string | undefined;
export function findXvfb(): string | undefined;
