import { gold } from '../colours';
import type { Subject } from '../naming/read-name';
import type { Box } from '../paint/box';
import { down } from '../paint/fill';
import { fitted, type Layer, letter } from '../paint/layer';
import { cellBackground } from '../styles/cells';
import { sealLayers } from '../styles/seals';
import { teal } from '../tone';
import { headFrame } from './head-frame';
import { landscape, paintedSilk } from './landscape';
import { soldierFace } from './soldier-face';
import { skyOfLight, stageOfLight } from './stage-of-light';

/** Subjects that are painted here. People have portraits, and some things a drawing. */
export type PaintedSubject = Exclude<Subject, { shows: 'person' | 'stranger' | 'drawing' | 'skill' }>;

const smallestCell = 56;

/** Returns the layers of a picture that fills a box of this size. */
export function subjectLayers(subject: PaintedSubject, width: number, height: number): readonly Layer[] {
  const side = Math.min(width, height);
  const square: Box = { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
  // Smaller cells are painted at this size and scaled, because their frames would cover the content otherwise.
  const drawn = Math.max(side, smallestCell);
  switch (subject.shows) {
    case 'nothing':
      return [];
    case 'quality':
      return [fitted(drawn, drawn, square, cellBackground(drawn, subject.quality, false))];
    case 'frame':
      return [fitted(side, side, square, headFrame(side, subject.quality))];
    case 'camp':
      return [fitted(side, side, square, sealLayers(side, subject.camp))];
    case 'sky':
      return skyOfLight(subject.camp, width, height);
    case 'stage':
      return stageOfLight(subject.camp, width, height);
    case 'face':
      return [soldierFace(subject.number, width, height)];
    case 'words':
      return lettering(subject.words, width, height);
    case 'ground':
      return paintedSilk(subject.name, width, height);
    case 'scene':
      return [landscape(subject.name, width, height)];
  }
}

/** Text as large as the box allows. Large titles use the brush font. */
function lettering(words: string, width: number, height: number): readonly Layer[] {
  if (words.length === 4 && width < 1.25 * height && width < 160) return seal(words, width, height);
  const size = Math.min(0.8 * height, (0.92 * width) / words.length);
  if (size < 80) return [letter(words, 'serif900', size, { fill: down('#FFF6D6', gold[3]), line: teal[9] })];
  return [
    letter(words, 'brush400', size, { line: teal[9], lineWidth: 0.16 * size }),
    letter(words, 'brush400', size, { line: '#E0A445', lineWidth: 0.04 * size }),
    letter(words, 'brush400', size, { fill: down('#FFFDF4', '#FFF0C8', '#F0BE62') }),
  ];
}

/** Four characters in two rows, as on a seal. */
function seal(words: string, width: number, height: number): readonly Layer[] {
  const size = 0.41 * Math.min(width, height);
  const gap = (height - 2.1 * size) / 2;
  const row = (text: string, inset: readonly [number, number, number, number]): Layer =>
    letter(text, 'serif900', size, { inset, fill: down('#FFF6D6', gold[3]), line: teal[9] });
  return [row(words.slice(0, 2), [gap, 0, height / 2, 0]), row(words.slice(2), [height / 2, 0, gap, 0])];
}
