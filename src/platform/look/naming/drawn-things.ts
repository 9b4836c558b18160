import { drawingsIn } from '../drawings/art-folders';
import { hasDrawing } from '../drawings/drawing';

/** The folders of `art/` for kinds of names that mean other things by the same words. */
const folders = new Map<string, readonly string[]>([
  ['活动', ['entry', 'key']],
  ['属性', ['attribute']],
  ['职业', ['job']],
  ['状态', ['state']],
]);
const others = ['goods', 'key'];

/** How the small pictures within texts are called: `公用_图标_元宝_小`. */
const withinTexts = /^公用_图标_(.+)_小$/;

/**
 * The drawing of what a picture's name speaks of, if there is one. It has the name of the thing itself:
 * `道具_突破丹` shows `art/goods/突破丹.svg`, `属性_攻击` shows `art/attribute/攻击.svg`.
 */
export function drawingOf(name: string): string | undefined {
  const [, kind = '', thing] = /^(?:([^_]*)_)?(.*)$/.exec(name.replace(withinTexts, '$1'))!;
  return (folders.get(kind) ?? others).map(folder => `${folder}/${thing}`).find(hasDrawing);
}

/** `战阵_文字_方圆阵` is lettering. */
const skillKinds = /^(技能|战法|奇策|战阵|绝技)_(?!文字)/;

/**
 * The drawing of the skill, stratagem or array that a picture's name speaks of: the longest word in it that has one.
 * `技能_铁壁之盾` shows `art/skill/铁壁之盾.svg`, a shield that nobody drew `art/skill/盾.svg`.
 */
export function skillDrawingOf(name: string): string | undefined {
  if (!skillKinds.test(name)) return undefined;
  const words = drawingsIn('skill').filter(word => name.includes(word));
  // The matter stands at the end of a Chinese name.
  const weight = (word: string): number => 100 * word.length + name.lastIndexOf(word);
  const [best = '攻击'] = words.sort((one, other) => weight(other) - weight(one));
  return `skill/${best}`;
}
