import { Matrix } from 'pixi.js';
import type { Pose } from './pose';

type Recolour = (markup: string) => string;

/** A drawing, by folder and name, and its position in a piece. */
export interface Part {
  name: string;
  matrix: Matrix;
  /** Changes the drawing's colours. */
  recolour?: Recolour;
}

/** Parts that never move relative to each other. They are drawn into one texture. */
export type Piece = readonly Part[];

/** A piece and the joint that it rotates about: an angle of the {@link Pose}, or `fist` for the weapon. */
export interface Limb {
  piece: string;
  x: number;
  y: number;
  joint?: 'farLeg' | 'nearLeg' | 'rearArm' | 'frontArm' | 'head' | 'loose' | 'fist';
}

/**
 * The pieces of a figure and how they are connected, from back to front. The origin is on the ground between the feet.
 */
export interface Anatomy {
  pieces: Readonly<Record<string, Piece>>;
  /** Scale of the shadow, compared to that of a man. */
  shadow: readonly [length: number, height: number];
  /** Limbs that carry the body and don't lean with it: those of the horse. */
  mount: readonly Limb[];
  /** Position of the hips, which the body leans about, and their height above what they rest on. */
  body: { x: number; y: number; above: number };
  /** Limbs of the body, relative to the hips. */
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

/** @param name - a drawing in `art/figure/`. In other folders: with the folder's name. */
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

/** Position of the fist relative to the shoulder, while the arm hangs down. */
export const fist = { x: 10, y: 16 };

/** Sets position and rotation of a limb for a pose. */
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

/** Combines all parts of a figure in one pose into a single piece. */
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
