/**
 * The paths use `/` and include the folders themselves.
 */
export function filesBelow(folder: string): string[];
