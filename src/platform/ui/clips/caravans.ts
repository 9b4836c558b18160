import { Sprite, type Texture } from 'pixi.js';
import { boxOf, markupOf } from '../../look/drawings/art-folders';
import { hasDrawing } from '../../look/drawings/drawing';
import { drawingHost } from '../../look/drawings/drawing-host';
import type { SheetPlan } from '../../look/drawings/drawn-sheet';
import { release, useSheet } from '../../look/drawings/shared-sheets';
import { svgDocument } from '../../look/drawings/svg';
import { type ClipFrames, defineClips } from '../clip';

/** Positions of the legs during a step: 1 as drawn, −1 mirrored. `steps` plays them back and forth. */
const strides = [1, 0.7, 0, -0.7, -1];
const steps = [0, 1, 2, 3, 4, 3, 2, 1];
const stepRate = 9;
const breathRate = 30;
/** Seconds of a breath. */
const breath = 2.4;
/** How much higher the load stands while the legs pass each other, in units of the drawing. */
const rise = 2;
/** Pixels per UI unit, for the dense displays of phones. */
const density = 2;

/** Finds the legs in the SVG: the camels' legs rotate about their hips, the drivers' legs about their upper end. */
const legs = /rotate\((-?[\d.]+)( -?\d+ -?\d+)\)|(translate\((?:6|-7) 0\)) rotate\((-?[\d.]+)\)/g;

const withStride = (markup: string, stride: number): string =>
  markup.replace(legs, (_leg, turn?: string, hip?: string, place?: string, swing?: string) =>
    place ? `${place} rotate(${Number(swing) * stride})` : `rotate(${Number(turn) * stride}${hip})`,
  );

/** Draws a caravan in several poses side by side in one texture. */
function planPoses(drawing: string, poses: readonly number[], scale: number): SheetPlan {
  const [x, y, width, height] = boxOf(drawing);
  const box = { x: 0, y: 0, width: width * poses.length, height };
  const resolution = density * scale;
  const anchor = { x: -x / width, y: -y / height };
  return {
    resolution,
    cuts: poses.map((_pose, at) => ({ frame: { x: at * width, y: 0, width, height }, anchor })),
    prepare: async () => {
      const markup = await markupOf(drawing);
      const drawn = poses.map((pose, at) => {
        const lift = rise * (1 - Math.abs(pose));
        return `<g transform="translate(${at * width - x} ${-y - lift})">${withStride(markup, pose)}</g>`;
      });
      return () => drawingHost().draw(svgDocument(drawn.join(''), box, resolution));
    },
  };
}

let made = 0;

/** A caravan that walks, or stands and breathes. */
class CaravanFrames implements ClipFrames {
  readonly view: Sprite;
  readonly frameCount: number;
  readonly frameRate: number;
  readonly anchor = [0.5, 1] as const;

  private readonly poses: readonly Texture[];
  /** Offset in frames, so that neighbours don't walk in step. */
  private readonly lead = 3 * made++;

  constructor(
    drawing: string,
    private readonly walks: boolean,
    private readonly scale: number,
  ) {
    const strideList = walks ? strides : strides.slice(0, 1);
    this.poses = useSheet(`caravan ${drawing} ${walks} ${scale}`, () =>
      planPoses(drawing, strideList, scale),
    );
    this.frameRate = walks ? stepRate : breathRate;
    this.frameCount = walks ? steps.length : breath * breathRate;
    this.view = new Sprite(this.poses[0]);
    this.view.once('destroyed', () => release(this.poses[0]));
    this.view.scale.set(-scale, scale);
  }

  show(frame: number): void {
    if (this.walks) {
      const pose = this.poses[steps[Math.floor(frame + this.lead) % steps.length]];
      if (this.view.texture !== pose) this.view.texture = pose;
    } else {
      this.view.scale.y = this.scale * (1 + 0.006 * Math.sin((2 * Math.PI * frame) / this.frameCount));
    }
  }
}

/** `caravan/map/caravan-3/walk/1.08`: drawing, action (`walk` or `stand`) and scale. */
defineClips('caravan', name => {
  const [folder, file, action, scale] = name.split('/');
  const drawing = `${folder}/${file}`;
  return hasDrawing(drawing) ? new CaravanFrames(drawing, action === 'walk', Number(scale)) : undefined;
});
