import { hasDrawing } from '../drawings/drawing';

/** The folders of `art/` for kinds of names that mean other things by the same words. */
const folders = new Map<string, readonly string[]>([
  ['活动', ['entry', 'key']],
  ['属性', ['attribute']],
  ['职业', ['job']],
  ['状态', ['state']],
  // Skills are glyphs on a ground of their own.
  ['技能', []],
]);
const others = ['goods', 'key'];

/**
 * The drawing of what a picture's name speaks of, if there is one. It has the name of the thing itself:
 * `道具_突破丹` shows `art/goods/突破丹.svg`, `属性_攻击` shows `art/attribute/攻击.svg`.
 */
export function drawingOf(name: string): string | undefined {
  const [, kind = '', thing] = /^(?:([^_]*)_)?(.*)$/.exec(name)!;
  return (folders.get(kind) ?? others).map(folder => `${folder}/${thing}`).find(hasDrawing);
}
