/** How a figure holds itself at one moment. Angles are radians, clockwise, for a figure that faces right. */
export interface Pose {
  lean: number;
  farLeg: number;
  nearLeg: number;
  frontArm: number;
  /** The weapon's angle on the screen: 0 points up. */
  weapon: number;
  rearArm: number;
  /** What hangs loose: the cape, a beast's tail, wing or jaw. */
  loose: number;
  head: number;
  /** The whole figure about its feet. */
  fall: number;
  x: number;
  y: number;
  /** The body's height while it breathes. */
  height: number;
  alpha: number;
  /** How white a hit makes it. */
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

/** Upright but for what is named. */
export function pose(different: Partial<Pose>): Pose {
  return { ...upright, ...different };
}

/** Sets `into` to what lies between two poses: `share` 0 is the first, 1 the second. */
export function blendPoses(from: Pose, to: Pose, share: number, into: Pose): void {
  for (const channel of channels) into[channel] = from[channel] + (to[channel] - from[channel]) * share;
}
