import type { Texture } from 'pixi.js';
import { resources } from '../host/resources';
import type { Quality } from './colours';
import { boxOf } from './drawings/art-folders';
import { drawing, drawingPieces, hasDrawing, needsPieces } from './drawings/drawing';
import { hasLargeDrawing, largeHeroTexture } from './figure/large-hero';
import { portraitTexture } from './figure/portrait';
import { placeOf } from './naming/places';
import { readName, type Subject } from './naming/read-name';
import { bake } from './paint/bake';
import { TextureStore } from './paint/texture-store';
import { type PaintedSubject, subjectLayers } from './painted/subject-layers';

export interface PictureRequest {
  width: number;
  height: number;
  /** Colours the background of a portrait. */
  quality?: Quality;
}

/**
 * Returns the texture for a picture's name, path or address, for a box of this size. If there is no drawing with that
 * name, one is derived from the words in the name, so that the result is never empty.
 *
 * ```ts
 * sprite.texture = pictureByName('res/uiIcon/道具_金币', { width: 64, height: 64 });
 * …
 * release(sprite.texture);
 * ```
 *
 * Pass the texture to `release` when it isn't shown any more: this frees large drawings immediately.
 */
export function pictureByName(name: string, { width, height, quality }: PictureRequest): Texture {
  // Pictures that were loaded from a file, such as that of the first loading screen.
  const loaded = resources.get('picture', name);
  if (loaded) return loaded;
  const subject = subjectOf(name);
  if (subject.shows === 'drawing') {
    const { path, stone } = subject;
    return drawing(path, { scale: scaleOf(path, width, height), stone });
  }
  if (subject.shows === 'skill') {
    const { path } = subject;
    return drawing(path, { scale: scaleOf(path, width, height), frame: subject.quality ?? 'gold' });
  }
  if (subject.shows === 'scene' && height > width) return drawing(placeOf(subject.name));
  if (subject.shows === 'person') {
    if (subject.bare && hasLargeDrawing(subject.name)) return largeHeroTexture(subject.name, width, height);
    return portraitTexture({ id: subject.name, size: { width, height }, quality, bare: subject.bare });
  }
  if (subject.shows === 'stranger') {
    return portraitTexture({ id: subject.name, size: { width, height }, shaded: subject.camp });
  }
  const size = { width: Math.ceil(width), height: Math.ceil(height) };
  const key = `${size.width} ${size.height} ${Object.values(subject).join(' ')}`;
  return pictures.get(key, () => paint(subject, size));
}

/** Returns all textures that show a name in a box of this size, if there is a drawing for it. */
export function drawingTextures(name: string, box: PictureRequest): Texture[] {
  if (hasDrawing(name) && needsPieces(name)) return drawingPieces(name);
  return name && subjectOf(name).shows === 'drawing' ? [pictureByName(name, box)] : [];
}

function subjectOf(name: string): Subject {
  return hasDrawing(name) ? { shows: 'drawing', path: name } : readName(name);
}

/** Returns the scale at which a drawing covers a box. Small drawings need fewer pixels and look smoother then. */
function scaleOf(path: string, width: number, height: number): number {
  const [, , ownWidth, ownHeight] = boxOf(path);
  return Math.min(Math.max(width / ownWidth, height / ownHeight), 2);
}

/** Enough for the cells and frames of some lists, or for the backgrounds of a few screens. */
const pictures = new TextureStore<Texture>(12_000_000, texture => [texture]);

/** Above this size in UI units, a lower density is enough. */
const largeSide = 400;

function paint(subject: PaintedSubject, size: PictureRequest): Texture {
  const picture = { ...size, layers: subjectLayers(subject, size.width, size.height) };
  return bake(picture, Math.max(size.width, size.height) > largeSide ? 1.5 : 2);
}
