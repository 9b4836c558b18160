/** Posture of a figure at one moment. Angles are in radians, clockwise, for a figure that faces right. */
export interface Pose {
  lean: number;
  farLeg: number;
  nearLeg: number;
  frontArm: number;
  /** Absolute angle of the weapon: 0 points up. */
  weapon: number;
  rearArm: number;
  /** Angle of loose parts: a cape, or a beast's tail, wing or jaw. */
  loose: number;
  head: number;
  /** Rotation of the whole figure about its feet. */
  fall: number;
  x: number;
  y: number;
  /** Vertical scale of the body, for breathing. */
  height: number;
  alpha: number;
  /** Opacity of the white flash after a hit. */
  flash: number;
}

const upright: Pose = {
  lean: 0,
  farLeg: 0,
  nearLeg: 0,
  frontArm: 0,
  weapon: 0,
  rearArm: 0,
  loose: 0,
  head: 0,
  fall: 0,
  x: 0,
  y: 0,
  height: 1,
  alpha: 1,
  flash: 0,
};

const channels = Object.keys(upright) as (keyof Pose)[];

/** Returns an upright pose with some changes. */
export function pose(different: Partial<Pose>): Pose {
  return { ...upright, ...different };
}

/** Interpolates between two poses and writes the result to `into`. */
export function blendPoses(from: Pose, to: Pose, share: number, into: Pose): void {
  for (const channel of channels) into[channel] = from[channel] + (to[channel] - from[channel]) * share;
}
