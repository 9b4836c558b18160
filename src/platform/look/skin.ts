import type { Texture } from 'pixi.js';
import { type Quality, qualities } from './colours';
import { drawingHost } from './drawings/drawing-host';
import { bake, bakeSheets } from './paint/bake';
import type { Layer } from './paint/layer';
import { TextureStore } from './paint/texture-store';
import { commonStyles } from './styles/common-styles';
import { type FeatureStyles, featureStyle } from './styles/feature-styles';
import type { Piece, Place, Style, StyleOptions } from './styles/style';
import { teal, toneOf } from './tone';

/** One texture of a style, ready for a sprite. */
export interface SkinPiece {
  texture: Texture;
  /** The edges that keep their size: left, top, right, bottom, without the margin. */
  slices?: readonly [left: number, top: number, right: number, bottom: number];
  /** Room around the box that the texture needs for shadows: it is drawn this much larger on every side. */
  margin: number;
  /** Repeated instead of stretched. */
  tiled?: boolean;
  /** Where the piece lies in a box of this size; over the whole box without it. */
  place?: Place;
}

export type SkinName = keyof typeof commonStyles | keyof FeatureStyles;

interface SkinOptions {
  /** The height of the box: buttons, tabs and keys are drawn for it. */
  height?: number;
  /** For goods, heads, cards and titles; white without it. */
  quality?: Quality;
  /** An event's own colour in place of teal, 0 to 359. */
  hue?: number;
}

/**
 * The pieces that draw a style, from back to front. What is in common use was drawn into one texture; the rest
 * is drawn when it is first asked for.
 *
 * ```ts
 * for (const { texture, margin } of skinPieces('cell', { height: 104, quality: 'purple' })) …
 * ```
 */
export function skinPieces(name: SkinName, options: SkinOptions = {}): readonly SkinPiece[] {
  const style = styleOf(name);
  const height = style.heights ? Math.round(options.height || style.heights[0]) : 0;
  const quality = (style.inQualities && options.quality) || 'white';
  const hue = style.toned ? options.hue : undefined;
  const key = keyOf(name, height, quality, hue);
  sheet ??= drawSheet();
  return sheet.get(key) ?? others.get(key, () => drawAlone(style, { height, quality, tone: toneOf(hue) }));
}

/**
 * Draws what is in common use and hands it to the graphics card. Called while the game loads, when the fonts are
 * there, so that no screen waits for it.
 */
export function prepareSkin(): void {
  sheet ??= drawSheet();
  const pieces = [...sheet.values()].flat();
  for (const source of new Set(pieces.map(({ texture }) => texture.source))) drawingHost().upload?.(source);
}

function styleOf(name: SkinName): Style {
  return name in commonStyles ? commonStyles[name as keyof typeof commonStyles] : featureStyle(name);
}

type Pieces = readonly SkinPiece[];

let sheet: ReadonlyMap<string, Pieces> | undefined;

/** As much as 20 buttons across the screen in heights of their own, or the frames of a few events. */
const others = new TextureStore<Pieces>(4_000_000, pieces => pieces.map(piece => piece.texture));

function keyOf(name: string, height: number, quality: Quality, hue?: number): string {
  return `${name} ${height} ${quality} ${hue}`;
}

function drawSheet(): ReadonlyMap<string, Pieces> {
  const drawn = new Map<string, readonly Piece[]>();
  for (const [name, style] of Object.entries<Style>(commonStyles)) {
    if (style.late) continue;
    for (const options of commonOptions(style)) {
      drawn.set(keyOf(name, options.height, options.quality), piecesOf(style, options));
    }
  }
  const textures = texturesOf([...drawn.values()].flat());
  return new Map([...drawn].map(([key, pieces]) => [key, pieces.map(piece => finish(piece, textures))]));
}

function commonOptions({ heights = [0], inQualities }: Style): readonly StyleOptions[] {
  const drawnQualities = inQualities ? (Object.keys(qualities) as Quality[]) : (['white'] as const);
  return heights.flatMap(height => drawnQualities.map(quality => ({ height, quality, tone: teal })));
}

function drawAlone(style: Style, options: StyleOptions): Pieces {
  const pieces = piecesOf(style, options);
  const textures = new Map(pieces.map(piece => [piece.layers, bake(piece)]));
  return pieces.map(piece => finish(piece, textures));
}

function piecesOf(style: Style, options: StyleOptions): readonly Piece[] {
  return [style.draw(options)].flat();
}

type Textures = ReadonlyMap<readonly Layer[], Texture>;

/** Pieces with the same layers share a texture. What is tiled needs one to itself. */
function texturesOf(pieces: readonly Piece[]): Textures {
  const distinct = [...new Map(pieces.map(piece => [piece.layers, piece])).values()];
  const tiles = distinct.filter(piece => piece.tiled);
  const rest = distinct.filter(piece => !piece.tiled);
  const baked = bakeSheets(rest);
  return new Map([
    ...tiles.map(piece => [piece.layers, bake(piece)] as const),
    ...rest.map((piece, index) => [piece.layers, baked[index]] as const),
  ]);
}

function finish({ layers, slices, margin = 0, tiled, place }: Piece, textures: Textures): SkinPiece {
  return { texture: textures.get(layers)!, slices, margin, tiled, place };
}
