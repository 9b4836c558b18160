import { Sprite, type Texture } from 'pixi.js';
import { hasDrawing } from '../../look/drawings/drawing';
import { release, useSheet } from '../../look/drawings/shared-sheets';
import { type Piece, part } from '../../look/figure/anatomy';
import { planPieceSheet } from '../../look/figure/piece-sheet';
import { frames } from '../../time/time';
import { type ClipFrames, defineClips } from '../clip';

/** Number of poses in two steps. */
const poseCount = 8;
const frameRate = 10;
/** How far the stiff legs swing and the body sways, in radians. */
const stride = 0.45;
const lurch = 0.07;
/** How much higher the body stands while the legs pass each other. */
const rise = 3;
/**
 * Milliseconds of a white flash after a hit, and the minimum between two. More than three flashes per second hurt the
 * eyes.
 */
const flashTime = 90;
const flashInterval = 260;
/** Pixels per unit. Low, because only the leaders of a swarm are shown large. */
const resolution = 1.5;

/** One pose as a single texture, so that each of hundreds needs only one sprite. */
function poseOf(drawing: string, pose: number): Piece {
  const moment = (2 * Math.PI * pose) / poseCount;
  const swing = stride * Math.sin(moment);
  const lift = -rise * Math.abs(Math.cos(moment));
  return [
    part('shadow'),
    part(`${drawing}-leg`, { x: 6, y: -26 + lift, turn: swing }),
    part(`${drawing}-leg`, { x: -7, y: -26 + lift, turn: -swing }),
    part(drawing, { y: lift, turn: lurch * Math.sin(moment) }),
  ];
}

function posesOf(drawing: string): readonly Texture[] {
  return useSheet(`shambler ${drawing}`, () => {
    const poses = Array.from({ length: poseCount }, (_, pose) => ({ parts: poseOf(drawing, pose) }));
    const flash = { parts: poseOf(drawing, 0).slice(1), white: true };
    return planPieceSheet([...poses, flash], { colours: {}, resolution });
  });
}

let made = 0;

class ShamblerFrames implements ClipFrames {
  readonly view: Sprite;
  readonly frameRate = frameRate;
  readonly frameCount = poseCount;
  readonly anchor = [0.5, 1] as const;

  private readonly poses: readonly Texture[];
  /** Offset in frames, so that neighbours don't walk in step. */
  private readonly lead = 3 * made++;
  private flashEnd = 0;

  constructor(drawing: string) {
    this.poses = posesOf(drawing);
    this.view = new Sprite(this.poses[0]);
    this.view.once('destroyed', () => release(this.poses[0]));
  }

  show(frame: number): void {
    const isWhite = frames.now < this.flashEnd;
    const pose = this.poses[isWhite ? poseCount : Math.floor(frame + this.lead) % poseCount];
    if (this.view.texture === pose) return;
    this.view.texture = pose;
    this.view.anchor.copyFrom(pose.defaultAnchor!);
  }

  flash(): void {
    if (frames.now > this.flashEnd + flashInterval) this.flashEnd = frames.now + flashTime;
  }
}

/** `shambler/1`: a walking undead. */
defineClips('shambler', kind => {
  const drawing = `field-map/shambler-${kind}`;
  return hasDrawing(drawing) ? new ShamblerFrames(drawing) : undefined;
});
