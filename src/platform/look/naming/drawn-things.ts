import { drawingsIn } from '../drawings/art-folders';
import { hasDrawing } from '../drawings/drawing';
import { synonyms } from './synonyms';

/** Folders of `art/` by the first part of a name, where the same word means something else. */
const folders = new Map<string, readonly string[]>([
  ['活动', ['entry', 'key']],
  ['属性', ['attribute']],
  ['职业', ['job']],
  ['状态', ['state']],
]);
const others = ['goods', 'key', 'mark', 'attribute', 'entry'];

/** Pattern for names of small pictures in texts, such as `公用_图标_元宝_小`. */
const withinTexts = /^公用_图标_(.+)_小$/;

/**
 * Returns the drawing with the name of the thing that a picture shows, if there is one: `art/goods/突破丹.svg` for
 * `道具_突破丹`, `art/attribute/攻击.svg` for `属性_攻击`.
 */
export function drawingOf(name: string): string | undefined {
  const [, kind = '', thing] = /^(?:([^_]*)_)?(.*)$/.exec(name.replace(withinTexts, '$1'))!;
  const find = (thing: string) =>
    foldersOf(kind)
      .map(folder => `${folder}/${thing}`)
      .find(hasDrawing);
  return find(thing) ?? (Object.hasOwn(synonyms, thing) ? find(synonyms[thing]) : undefined);
}

/**
 * Fallback for pictures without a drawing of their own: returns the drawing of the longest known word in the name,
 * searching from its last part. `道具_蓝色宝箱` shows `art/goods/宝箱.svg`. A synonym counts if it is longer, such as 商城 in
 * `图标_竞技商城`, or if there is no other match: `图标_皇家马场`.
 */
export function closestDrawingOf(name: string): string | undefined {
  const parts = name.split('_');
  const drawn = foldersOf(parts[0]).flatMap(folder => drawingsIn(folder).map(word => ({ folder, word })));
  for (const part of parts.toReversed()) {
    const found = drawn.filter(({ word }) => part.includes(word));
    if (!found.length) continue;
    const { folder, word } = found.reduce((best, other) =>
      weightIn(part, other.word) > weightIn(part, best.word) ? other : best,
    );
    const synonym = synonymIn(part);
    const other = synonym && synonym.length > word.length && drawingOf(`${parts[0]}_${synonym}`);
    return other || `${folder}/${word}`;
  }
  const synonym = synonymIn(parts.at(-1)!);
  return synonym && drawingOf(`${parts[0]}_${synonym}`);
}

/** Returns the longest word of a name that has a synonym. */
function synonymIn(name: string): string | undefined {
  const words = Object.keys(synonyms).filter(word => name.includes(word));
  return words.sort((one, other) => weightIn(name, other) - weightIn(name, one))[0];
}

function foldersOf(kind: string): readonly string[] {
  return folders.get(kind) ?? others;
}

/**
 * Ranks the matches: longer words first, then later ones, because a Chinese name ends with its main word: 武将碎片 is a
 * fragment.
 */
function weightIn(name: string, word: string): number {
  return 100 * word.length + name.lastIndexOf(word);
}

/** Prefixes of skill pictures. Excludes lettering, such as `战阵_文字_方圆阵`. */
const skillKinds = /^(技能|战法|奇策|兵书|战阵|绝技)_(?!文字)/;

/**
 * Returns the drawing for a skill's, stratagem's or array's picture: that of the longest known word in the name.
 * `技能_铁壁之盾` shows `art/skill/铁壁之盾.svg`, a shield without its own drawing `art/skill/盾.svg`.
 */
export function skillDrawingOf(name: string): string | undefined {
  if (!skillKinds.test(name)) return undefined;
  const matter = name.slice(name.indexOf('_'));
  const words = drawingsIn('skill').filter(word => matter.includes(word));
  const [best = '攻击'] = words.sort((one, other) => weightIn(matter, other) - weightIn(matter, one));
  return `skill/${best}`;
}
