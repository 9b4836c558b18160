/** Large drawings with writing in them, which must not be mirrored. */
export const drawingsWithText: ReadonlySet<string> = new Set([
  '程远志',
  '张梁',
  '张角',
  '孔秀',
  '王植',
  '秦琪',
]);

/**
 * The part of a large drawing in its small copy, in units of the drawing: the face is centred, `face` below the upper
 * edge. The copies are made by the build, because drawing dozens of heroes from the originals would take ten times as
 * long.
 */
export const headCopy = { width: 270, height: 430, face: 156 };
