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

/** One texture of a style, for a sprite. */
export interface SkinPiece {
  texture: Texture;
  /** Width of the edges that keep their size, without the margin: left, top, right, bottom. */
  slices?: readonly [left: number, top: number, right: number, bottom: number];
  /** Space that the texture needs around the box for shadows. The sprite is this much larger on every side. */
  margin: number;
  /** Whether the texture is repeated instead of stretched. */
  tiled?: boolean;
  /** Returns the piece's position in a box of a given size. Default: the whole box. */
  place?: Place;
}

export type SkinName = keyof typeof commonStyles | keyof FeatureStyles;

interface SkinOptions {
  /** Height of the box. Styles such as buttons and tabs are drawn for one height. */
  height?: number;
  /** For styles of items, portraits, cards and titles. Default: white. */
  quality?: Quality;
  /** Hue of an event's own colour in place of teal, from 0 to 359. */
  hue?: number;
}

/**
 * Returns the pieces of a style, from back to front. Common styles share one texture; others are drawn on first use.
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
 * Draws the common styles and uploads them to the graphics card. Called while the game loads, once the fonts are
 * available, so that no screen has to wait for it.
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

/** Enough for 20 buttons across the screen with different heights, or for the frames of a few events. */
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

/** Paints the textures by layers: pieces with the same layers share one. Tiled pieces need a canvas of their own. */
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
