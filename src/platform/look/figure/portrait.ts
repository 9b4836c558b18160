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
  /** Name or number, as for the figure: `赵云`. */
  id: string;
  /** Default: derived from the name. */
  kind?: FigureKind;
  /** Inner size of a head frame or a card's window. A window that is higher than wide also shows the shoulders. */
  size: number | PortraitWindow;
  /** Colours the background. */
  quality?: Quality;
  /** Whether to show only the bust without a background, as in the band that names a skill. */
  bare?: boolean;
  /** Shows a dark silhouette in front of this camp's light. */
  shaded?: Camp;
  /** Number among the heroes of the same kind, so that neighbours wear different hats. Default: derived from the id. */
  turn?: number;
}

const night = '#0F1B24';

/** Maximum pixels per UI unit. */
const finest = 2;

/**
 * Returns the portrait of a hero or beast as a texture. Its size is known immediately, its content appears once it is
 * drawn.
 *
 * ```ts
 * const texture = portraitTexture({ id: '赵云', size: 88, quality: 'red' });
 * const head = new Sprite(texture);
 * …
 * release(texture);
 * ```
 *
 * Every call adds a user of the texture; `release` removes it.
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

/** Paints the subject on its background and rounds the corners. */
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

/** Returns the painted subject as a dark silhouette. */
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
