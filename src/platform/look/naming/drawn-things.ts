import { drawingsIn } from '../drawings/art-folders';
import { hasDrawing } from '../drawings/drawing';
import { synonyms } from './synonyms';

/** The folders of `art/` for kinds of names that mean other things by the same words. */
const folders = new Map<string, readonly string[]>([
  ['活动', ['entry', 'key']],
  ['属性', ['attribute']],
  ['职业', ['job']],
  ['状态', ['state']],
]);
const others = ['goods', 'key', 'mark', 'attribute', 'entry'];

/** How the small pictures within texts are called: `公用_图标_元宝_小`. */
const withinTexts = /^公用_图标_(.+)_小$/;

/**
 * The drawing of what a picture's name speaks of, if there is one. It has the name of the thing itself:
 * `道具_突破丹` shows `art/goods/突破丹.svg`, `属性_攻击` shows `art/attribute/攻击.svg`.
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
 * For what nobody drew: the drawing of the longest word in the last part of its name that holds one, so
 * `道具_蓝色宝箱` shows `art/goods/宝箱.svg`. A synonym counts when it is longer, as 商城 in `图标_竞技商城`, or when
 * nothing else is found: `图标_皇家马场`.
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

/** The longest word of a name that has a synonym. */
function synonymIn(name: string): string | undefined {
  const words = Object.keys(synonyms).filter(word => name.includes(word));
  return words.sort((one, other) => weightIn(name, other) - weightIn(name, one))[0];
}

function foldersOf(kind: string): readonly string[] {
  return folders.get(kind) ?? others;
}

/** The longest word counts, and the matter stands at the end of a Chinese name: 武将碎片 is a fragment. */
function weightIn(name: string, word: string): number {
  return 100 * word.length + name.lastIndexOf(word);
}

/** `战阵_文字_方圆阵` is lettering. */
const skillKinds = /^(技能|战法|奇策|兵书|战阵|绝技)_(?!文字)/;

/**
 * The drawing of the skill, stratagem or array that a picture's name speaks of: the longest word in it that has one.
 * `技能_铁壁之盾` shows `art/skill/铁壁之盾.svg`, a shield that nobody drew `art/skill/盾.svg`.
 */
export function skillDrawingOf(name: string): string | undefined {
  if (!skillKinds.test(name)) return undefined;
  const matter = name.slice(name.indexOf('_'));
  const words = drawingsIn('skill').filter(word => matter.includes(word));
  const [best = '攻击'] = words.sort((one, other) => weightIn(matter, other) - weightIn(matter, one));
  return `skill/${best}`;
}
