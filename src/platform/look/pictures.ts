import type { Texture } from 'pixi.js';
import { gold, onTeal } from './colours';
import { drawing, hasDrawing } from './drawings/drawing';
import { kindByName } from './figure/figure-kind';
import { portraitTexture } from './figure/portrait';
import { enamel, flatIcon } from './icons/enamel';
import { hasIcons, loadIcons } from './icons/icon-outlines';
import { placeOf } from './naming/places';
import { readName, type Subject } from './naming/read-name';
import { bake, redraw } from './paint/bake';
import { type Box, insetBox } from './paint/box';
import { down } from './paint/fill';
import { fitted, type Layer, letter } from './paint/layer';
import { TextureStore } from './paint/texture-store';
import { landscape, paintedSilk } from './painted/landscape';
import { soldierFace } from './painted/soldier-face';
import { cellGround } from './styles/cells';
import { sealLayers } from './styles/seals';
import { teal } from './tone';

export interface PictureSize {
  width: number;
  height: number;
}

/**
 * The picture of this name, path or address, for a box of this size. Where there is no drawing of that name,
 * one is made from what the name says, the same everywhere; it is never empty.
 *
 * ```ts
 * sprite.texture = pictureByName('res/uiIcon/道具_金币', { width: 64, height: 64 });
 * …
 * release(sprite.texture);
 * ```
 *
 * Handing the texture to `release` when it is no longer shown frees large drawings at once.
 */
export function pictureByName(name: string, { width, height }: PictureSize): Texture {
  if (hasDrawing(name)) return drawing(name);
  const subject = readName(name);
  if (subject.shows === 'scene' && height > width) return drawing(placeOf(subject.name));
  if (subject.shows === 'person') {
    return portraitTexture({
      id: subject.name,
      kind: kindByName(subject.name),
      size: Math.max(width, height),
    });
  }
  const size = { width: Math.ceil(width), height: Math.ceil(height) };
  const key = `${size.width} ${size.height} ${Object.values(subject).join(' ')}`;
  return pictures.get(key, () => paint(subject, size));
}

/** Some two hundred icons, or the grounds of a few screens. */
const pictures = new TextureStore<Texture>(12_000_000, texture => [texture]);

/** Above this size, less density will do. */
const largeSide = 400;

type PaintedSubject = Exclude<Subject, { shows: 'person' }>;

function paint(subject: PaintedSubject, size: PictureSize): Texture {
  const picture = { ...size, layers: [...layersOf(subject, size)] };
  const texture = bake(picture, Math.max(size.width, size.height) > largeSide ? 1.5 : 2);
  if (!hasIcons() && (subject.shows === 'icon' || subject.shows === 'skill')) {
    loadIcons().then(() => redraw(texture, picture), reportError);
  }
  return texture;
}

function layersOf(subject: PaintedSubject, { width, height }: PictureSize): readonly Layer[] {
  const side = Math.min(width, height);
  const square: Box = { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
  switch (subject.shows) {
    case 'nothing':
      return [];
    case 'icon':
      return [enamel(subject.icon, subject.tint, square)];
    case 'flatIcon':
      return [flatIcon(subject.icon, onTeal.main, square)];
    case 'skill':
      return [
        fitted(side, side, square, cellGround(side, subject.quality)),
        enamel(subject.icon, subject.tint, insetBox(square, 0.19 * side)),
      ];
    case 'quality':
      return [fitted(side, side, square, cellGround(side, subject.quality))];
    case 'camp':
      return [fitted(side, side, square, sealLayers(side, subject.camp))];
    case 'face':
      return [soldierFace(subject.number, width, height)];
    case 'words':
      return [lettering(subject.words, width, height)];
    case 'ground':
      return paintedSilk(subject.name, width, height);
    case 'scene':
      return [landscape(subject.name, width, height)];
  }
}

/** Words as large as the box allows. */
function lettering(words: string, width: number, height: number): Layer {
  const size = Math.min(0.8 * height, (0.92 * width) / words.length);
  return letter(words, 'serif900', size, { fill: down('#FFF6D6', gold[3]), line: teal[9] });
}
