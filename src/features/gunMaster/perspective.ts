/** Distance of the horizon from the top, as a share of the field's height. */
const horizon = 0.375;
/** Distance of the wall from the bottom of the field, in pixels. */
export const wall = 232;
/** Scale of things at the horizon and at the wall. */
const sizes = { far: 0.42, near: 1.05 } as const;

/** Perspective of the field. Things far away are small, and move slowly. */
export const GunMasterUtil = {
  horizonIn: (height: number): number => height * horizon,

  /** Returns the scale of things whose feet are at `y`. */
  sizeAt(y: number, height: number): number {
    const far = height * horizon;
    const share = (y - far) / (height - wall - far);
    return sizes.far + (sizes.near - sizes.far) * Math.max(share, 0);
  },
};
