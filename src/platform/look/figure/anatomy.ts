import { Matrix } from 'pixi.js';
import type { Pose } from './pose';

type Recolour = (markup: string) => string;

/** A drawing with its folder, and how it lies in its piece. */
export interface Part {
  name: string;
  matrix: Matrix;
  /** Gives the drawing other colours. */
  recolour?: Recolour;
}

/** Parts that never move against each other. They are drawn into one texture. */
export type Piece = readonly Part[];

/** A piece and the joint that it hangs by: an angle of the {@link Pose}, or the fist that holds the weapon. */
export interface Limb {
  piece: string;
  x: number;
  y: number;
  joint?: 'farLeg' | 'nearLeg' | 'rearArm' | 'frontArm' | 'head' | 'loose' | 'fist';
}

/** How a figure is put together, from back to front. Its origin is on the ground between its feet. */
export interface Anatomy {
  pieces: Readonly<Record<string, Piece>>;
  /** How many times longer and higher than a man's its shadow is. */
  shadow: readonly [length: number, height: number];
  /** What carries the body and does not lean with it: the horse. */
  mount: readonly Limb[];
  /** The hips, which the body leans about, and their height above what they rest on. */
  body: { x: number; y: number; above: number };
  /** What belongs to the body, seen from the hips. */
  limbs: readonly Limb[];
}

interface Placing {
  x?: number;
  y?: number;
  turn?: number;
  scale?: number;
  mirrored?: boolean;
  recolour?: Recolour;
}

/** @param name - a drawing of `art/figure/`, or with its folder of any other */
export function part(
  name: string,
  { x = 0, y = 0, turn = 0, scale = 1, mirrored = false, recolour }: Placing = {},
): Part {
  return {
    name: name.includes('/') ? name : `figure/${name}`,
    recolour,
    matrix: new Matrix()
      .scale(mirrored ? -scale : scale, scale)
      .rotate(turn)
      .translate(x, y),
  };
}

/** Where the fist is, seen from the shoulder of an arm that hangs down. */
export const fist = { x: 10, y: 16 };

/** Puts a limb, or a sprite that shows it, where a pose wants it. */
export function placeLimb(
  placed: { x: number; y: number; rotation: number },
  { x, y, joint }: Limb,
  pose: Pose,
): void {
  if (joint === 'fist') {
    const sine = Math.sin(pose.frontArm);
    const cosine = Math.cos(pose.frontArm);
    placed.x = x + cosine * fist.x - sine * fist.y;
    placed.y = y + sine * fist.x + cosine * fist.y;
    placed.rotation = pose.weapon - pose.lean;
  } else if (joint) {
    placed.rotation = pose[joint];
  }
}

/** All parts of a figure in one pose, as one piece around the figure's origin. */
export function frozen({ pieces, mount, body, limbs }: Anatomy, pose: Pose): Piece {
  const leaning = new Matrix().rotate(pose.lean).translate(body.x, body.y);
  const inPlace = (limb: Limb, carrier?: Matrix): Piece => {
    const placed = { x: limb.x, y: limb.y, rotation: 0 };
    placeLimb(placed, limb, pose);
    const matrix = new Matrix().rotate(placed.rotation).translate(placed.x, placed.y);
    if (carrier) matrix.prepend(carrier);
    return pieces[limb.piece].map(own => ({ ...own, matrix: own.matrix.clone().prepend(matrix) }));
  };
  return [...mount.flatMap(limb => inPlace(limb)), ...limbs.flatMap(limb => inPlace(limb, leaning))];
}
