/** In whose large drawings something is written: they are never mirrored. */
export const written: ReadonlySet<string> = new Set(['程远志', '张梁', '张角', '孔秀', '王植', '秦琪']);

/**
 * What the small copy of a large drawing shows of it, in its units: the face in the middle, so far below the upper
 * edge. The build makes the copies: often dozens of heroes are shown at once, and drawings take ten times as long.
 */
export const headCopy = { width: 270, height: 430, face: 156 };
