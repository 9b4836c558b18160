/**
 * Rounds an SVG path's coordinates to whole numbers without accumulating errors.
 */
export function shortenPath(path: string): string;
