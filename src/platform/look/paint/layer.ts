import { type Box, type Inset, insetBox } from './box';
import { type Fill, fillStyle } from './fill';

/** Properties of a layer's paint: fill, stroke and shadow. */
export interface Paint {
  /** Distance from the edges of the drawing's box. Default: 0. */
  inset?: Inset;
  fill?: Fill;
  line?: Fill;
  /** Default: 1.5. */
  lineWidth?: number;
  /** Lengths of a dashed line's dashes and gaps. */
  dashes?: number[];
  alpha?: number;
  /** `true` for the usual soft shadow below an object, or a glow in a colour of its own. */
  shadow?: boolean | { colour: string; blur: number };
  /** Share of the height that is painted, from the top, for example for light on a face. Default: everything. */
  upper?: number;
}

/**
 * One layer of a drawing. Drawings are lists of layers from back to front.
 *
 * ```ts
 * const panel = [
 *   round(14, { fill: silk[5], shadow: true }),
 *   round(12, { inset: 2, fill: down(silk[1], silk[2]) }),
 *   notched(9, { inset: 8, line: silk[4] }),
 * ];
 * ```
 */
export type Layer = (context: CanvasRenderingContext2D, place: LayerPlace) => void;

/** The area that a layer is painted in. */
interface LayerPlace {
  box: Box;
  /** The part of the height that will be stretched. Vertical gradients change only there. */
  stretch?: { from: number; to: number };
}

type Trace = (path: Path2D, box: Box) => void;

/**
 * A rectangle with round corners.
 *
 * @param radius - one for all, or a list: upper left, upper right, lower right, lower left
 */
export const round = (radius: number | number[], coat: Paint): Layer =>
  shape((path, { x, y, width, height }) => path.roundRect(x, y, width, height, radius), coat);

/** A rectangle with a quarter circle cut out of each corner: the typical ornament of the game's style. */
export const notched = (radius: number, coat: Paint): Layer =>
  shape((path, { x, y, width, height }) => {
    const right = x + width;
    const bottom = y + height;
    const quarter = Math.PI / 2;
    path.moveTo(x + radius, y);
    path.arc(right, y, radius, 2 * quarter, quarter, true);
    path.arc(right, bottom, radius, -quarter, -2 * quarter, true);
    path.arc(x, bottom, radius, 0, -quarter, true);
    path.arc(x, y, radius, quarter, 0, true);
    path.closePath();
  }, coat);

/** An ellipse that fills the box. */
export const oval = (coat: Paint): Layer =>
  shape((path, { x, y, width, height }) => {
    path.ellipse(x + width / 2, y + height / 2, width / 2, height / 2, 0, 0, 2 * Math.PI);
  }, coat);

/** A star in the centre of the box. `reach` is the radius of its tips, `waist` that of the inner corners. */
export const star = (rays: number, reach: number, waist: number, coat: Paint): Layer =>
  shape((path, { x, y, width, height }) => {
    for (let corner = 0; corner < 2 * rays; corner++) {
      const distance = corner % 2 ? waist : reach;
      const angle = (corner * Math.PI) / rays;
      const end = [
        x + width / 2 + distance * Math.sin(angle),
        y + height / 2 - distance * Math.cos(angle),
      ] as const;
      if (corner) path.lineTo(...end);
      else path.moveTo(...end);
    }
    path.closePath();
  }, coat);

/** An SVG path, in the coordinates of the whole drawing. */
export const outline = (svgPath: string, coat: Paint): Layer =>
  shape(path => path.addPath(new Path2D(svgPath)), coat);

/** A layer with any outline, which `trace` adds to a path. */
export function shape(trace: Trace, coat: Paint): Layer {
  return (context, place) => {
    const box = insetBox(place.box, coat.inset ?? 0);
    context.save();
    context.globalAlpha = coat.alpha ?? 1;
    if (coat.shadow) castShadow(context, coat.shadow);
    const painted = coat.upper ? { ...box, height: box.height * coat.upper } : box;
    if (coat.upper) clipTo(context, painted);
    const path = new Path2D();
    trace(path, box);
    const colours = stretchedPart(painted, place);
    if (coat.fill) {
      context.fillStyle = fillStyle(context, coat.fill, colours);
      context.fill(path);
    }
    if (coat.line) {
      context.strokeStyle = fillStyle(context, coat.line, colours);
      context.lineWidth = coat.lineWidth ?? 1.5;
      context.lineCap = 'round';
      context.lineJoin = 'round';
      context.setLineDash(coat.dashes ?? []);
      context.stroke(path);
    }
    context.restore();
  };
}

/** Scales layers that were made for a box of `width` × `height` into a part of another box. */
export const fitted = (width: number, height: number, into: Box, layers: readonly Layer[]): Layer => {
  return (context, place) => {
    context.save();
    context.translate(place.box.x + into.x, place.box.y + into.y);
    context.scale(into.width / width, into.height / height);
    for (const layer of layers) layer(context, { box: { x: 0, y: 0, width, height } });
    context.restore();
  };
};

/** An icon: an SVG path for a square of 100 × 100, scaled to `size`. */
export const sign = (svgPath: string, size: number, coat: Paint): Layer =>
  fitted(100, 100, { x: 0, y: 0, width: size, height: size }, [outline(svgPath, coat)]);

/** Text in the centre of the box. */
export const letter = (text: string, font: string, size: number, coat: Paint): Layer => {
  return (context, place) => {
    const box = insetBox(place.box, coat.inset ?? 0);
    context.save();
    context.font = `${size}px ${font}`;
    context.textAlign = 'center';
    context.textBaseline = 'alphabetic';
    context.lineJoin = 'round';
    const { actualBoundingBoxAscent: ascent, actualBoundingBoxDescent: descent } = context.measureText(text);
    const x = box.x + box.width / 2;
    const y = box.y + (box.height + ascent - descent) / 2;
    if (coat.line) {
      context.strokeStyle = fillStyle(context, coat.line, box);
      context.lineWidth = coat.lineWidth ?? size / 6;
      context.strokeText(text, x, y);
    }
    if (coat.fill) {
      context.fillStyle = fillStyle(context, coat.fill, box);
      context.fillText(text, x, y);
    }
    context.restore();
  };
};

/** Canvas shadows ignore the transform, so they are scaled here. */
function castShadow(context: CanvasRenderingContext2D, shadow: NonNullable<Paint['shadow']>): void {
  const scale = context.getTransform().a;
  const { colour, blur, drop } =
    typeof shadow === 'object'
      ? { ...shadow, drop: 0 }
      : { colour: 'rgba(8, 14, 18, 0.4)', blur: 8, drop: 4 };
  context.shadowColor = colour;
  context.shadowBlur = blur * scale;
  context.shadowOffsetY = drop * scale;
}

function clipTo(context: CanvasRenderingContext2D, { x, y, width, height }: Box): void {
  context.beginPath();
  context.rect(x, y, width, height);
  context.clip();
}

function stretchedPart(box: Box, { stretch }: LayerPlace): Box {
  if (!stretch) return box;
  const from = Math.max(box.y, stretch.from);
  const to = Math.min(box.y + box.height, stretch.to);
  return to - from < 1 ? box : { ...box, y: from, height: to - from };
}
