import type { Texture } from 'pixi.js';
import { type Camp, camps, mix, type Quality } from '../colours';
import { type DrawnPicture, drawingHost } from '../drawings/drawing-host';
import type { SheetPlan } from '../drawings/drawn-sheet';
import { useSheet } from '../drawings/shared-sheets';
import { colour, svgDocument, thinLines } from '../drawings/svg';
import { createCanvas } from '../paint/create-canvas';
import { companions } from './companions';
import { type FigureKind, plainName } from './figure-kind';
import { drawHead, findHead } from './hero-head';
import { joinParts } from './piece-sheet';
import { type GroundOptions, paintGlow, paintGround } from './portrait-ground';
import { type PortraitSubject, type PortraitWindow, portraitSubject } from './portrait-subject';

interface PortraitOptions {
  /** A name or number, the same as for the figure: `赵云`. */
  id: string;
  /** Without it the name tells. */
  kind?: FigureKind;
  /** The inner side of a head frame, or the window of a card. A window higher than wide shows the shoulders. */
  size: number | PortraitWindow;
  /** Tints the ground. */
  quality?: Quality;
  /** The bust alone, without ground: for the band that names a skill. */
  bare?: boolean;
  /** Shows him as a dark shape before the light of his camp. */
  shaded?: Camp;
  /** Numbers the heroes of a kind, so that each wears another hat than his neighbours. */
  turn?: number;
}

const night = '#0F1B24';

/** Pixels for a UI unit at most. */
const finest = 2;

/**
 * The portrait of a hero or beast, as a texture of the size asked for. It is there at once and appears as soon as
 * it is drawn.
 *
 * ```ts
 * const texture = portraitTexture({ id: '赵云', size: 88, quality: 'red' });
 * const head = new Sprite(texture);
 * …
 * release(texture);
 * ```
 *
 * Every call counts as one user: `release` takes it back.
 */
export function portraitTexture(options: PortraitOptions): Texture {
  const resolution = Math.min(Math.max(drawingHost().density, 1), finest);
  const key = `portrait ${resolution} ${JSON.stringify(options)}`;
  return useSheet(key, () => planPortrait(options, resolution))[0];
}

function planPortrait(
  { size, quality, bare, shaded, ...who }: PortraitOptions,
  resolution: number,
): SheetPlan {
  const window = typeof size === 'number' ? { width: size, height: size } : size;
  const name = plainName(who.id);
  const subject = portraitSubject(who, window);
  const ground: GroundOptions = { accent: companions[name]?.ground ?? subject.accent, quality, shaded };
  return {
    resolution,
    cuts: [{ frame: { x: 0, y: 0, ...window } }],
    prepare: async () => {
      const openHead = bare ? undefined : await findHead(name);
      if (openHead) {
        return async () => {
          const head = await openHead();
          return frame(window, resolution, ground, context => drawHead(context, head, window));
        };
      }
      const markup = await subjectMarkup(subject);
      const svg = svgDocument(markup, { x: 0, y: 0, ...window }, resolution);
      if (bare) return () => drawingHost().draw(svg);
      const letter = window.height > window.width && !shaded ? subject.surname : undefined;
      return async () => {
        const bust = await drawingHost().draw(svg);
        return frame(window, resolution, { ...ground, letter }, context => {
          context.drawImage(bust, 0, 0, bust.width / resolution, bust.height / resolution);
        });
      };
    },
  };
}

async function subjectMarkup({ parts, colours, x, y, scale }: PortraitSubject): Promise<string> {
  const markup = colour(await joinParts(parts), colours);
  const lines = scale > 2 ? thinLines(markup) : markup;
  return `<g transform="translate(${x} ${y}) scale(${scale})">${lines}</g>`;
}

/** Paints somebody before his ground and cuts off the corners. */
function frame(
  window: PortraitWindow,
  resolution: number,
  ground: GroundOptions,
  paint: (context: CanvasRenderingContext2D) => void,
): DrawnPicture {
  const { width, height } = window;
  const [pixelWidth, pixelHeight] = [width, height].map(side => Math.ceil(side * resolution));
  const context = createCanvas(pixelWidth, pixelHeight);
  context.scale(resolution, resolution);
  context.beginPath();
  context.roundRect(0, 0, width, height, height > width ? 5 : width * 0.09);
  context.clip();
  if (ground.shaded) {
    paintGlow(context, window, ground.shaded);
    const shape = shapeOf(context.canvas, resolution, paint);
    context.shadowColor = mix(camps[ground.shaded], '#FFFFFF', 0.6);
    context.shadowBlur = 0.07 * width * resolution;
    context.drawImage(shape, 0, 0, shape.width / resolution, shape.height / resolution);
  } else {
    paintGround(context, window, ground);
    paint(context);
  }
  return context.canvas;
}

/** What is painted, as a dark shape of the same size. */
function shapeOf(
  { width, height }: HTMLCanvasElement,
  resolution: number,
  paint: (context: CanvasRenderingContext2D) => void,
): HTMLCanvasElement {
  const context = createCanvas(width, height);
  context.scale(resolution, resolution);
  paint(context);
  context.globalCompositeOperation = 'source-atop';
  context.globalAlpha = 0.88;
  context.fillStyle = night;
  context.fillRect(0, 0, width, height);
  return context.canvas;
}
