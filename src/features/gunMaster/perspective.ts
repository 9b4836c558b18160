/** Where the horizon of all scenes lies, as a share of their height. */
const horizon = 0.375;
/** How far the wall that the shamblers must not reach stands above the lower edge. */
export const wall = 232;
/** How large things are far away and at the wall. */
const sizes = { far: 0.42, near: 1.05 } as const;

/** The field in perspective: what is far away is small, and comes slowly. */
export const GunMasterUtil = {
  horizonIn: (height: number): number => height * horizon,

  /** How large things are whose feet stand at this height. */
  sizeAt(y: number, height: number): number {
    const far = height * horizon;
    const share = (y - far) / (height - wall - far);
    return sizes.far + (sizes.near - sizes.far) * Math.max(share, 0);
  },
};
