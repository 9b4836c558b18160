import { type Camp, camps, type Quality } from '../colours';
import type { Dye } from '../hue';
import { closestDrawingOf, drawingOf, skillDrawingOf } from './drawn-things';
import { lettering } from './lettering';
import { stoneOf, suitName } from './stones';

/** What a picture shows, according to its name. */
export type Subject =
  | { shows: 'nothing' }
  | { shows: 'drawing'; path: string; stone?: Dye }
  /** A drawing with a frame. */
  | { shows: 'skill'; path: string; quality?: Quality }
  | { shows: 'quality'; quality: Quality }
  /** The frame around a player's avatar. */
  | { shows: 'frame'; quality: Quality }
  | { shows: 'camp'; camp: Camp }
  /** Background behind a hero of the camp. */
  | { shows: 'stage'; camp: Camp }
  /** Background behind a large picture of a hero of the camp. */
  | { shows: 'sky'; camp: Camp }
  /** A portrait or, with `bare`, the hero's large drawing without a background. */
  | { shows: 'person'; name: string; bare?: boolean }
  /** A dark silhouette in front of a camp's light: a hero whom the player doesn't know yet. */
  | { shows: 'stranger'; name: string; camp: Camp }
  | { shows: 'face'; number: number }
  | { shows: 'words'; words: string }
  /** A background for text: a pale landscape on silk. */
  | { shows: 'ground'; name: string }
  | { shows: 'scene'; name: string };

/** Fallback if no word of the name has a drawing. */
const anything = 'key/背包';

/**
 * Derives from a picture's name, path or address what it shows. The parts of a name get more specific from left to
 * right, as in `res/uiIcon/背包_道具_虎符.png`.
 *
 * ```ts
 * readName('res/uiIcon/道具_突破丹'); // { shows: 'drawing', path: 'goods/突破丹' }
 * readName('沙漏'); // { shows: 'drawing', path: 'mark/沙漏' }
 * ```
 */
export function readName(address: string): Subject {
  const name = address.replace(/^.*\//, '').replace(/\.(png|jpg)$/, '');
  if (!name || name === 'img_lucency') return { shows: 'nothing' };
  const [kind, home, person] = name.split('_');
  if (kind === '剪影') return { shows: 'stranger', name: person, camp: home as Camp };
  const skill = skillDrawingOf(name);
  // Stratagems and books of war are shown in item cells, which have a frame already.
  if (skill && /^(奇策|兵书)/.test(name)) return { shows: 'drawing', path: skill };
  if (skill) return { shows: 'skill', path: skill, quality: qualityIn(name) };
  const stone = stoneOf(name);
  const path = drawingOf(stone ? name.replace(suitName, '$1') : name);
  if (path) return { shows: 'drawing', path, ...(stone && { stone }) };
  if (Object.hasOwn(lettering, name)) return { shows: 'words', words: lettering[name] };
  const number = /^(?:emoji|表情_?)(\d+)$/.exec(name)?.[1];
  if (number) return { shows: 'face', number: Number(number) };

  const parts = name.split('_');
  const has = (...words: string[]): boolean => words.some(word => name.includes(word));
  if (has('展示底', '底图', '底板', '底框背景')) return { shows: 'ground', name };
  const camp = has('阵营') && (Object.keys(camps) as Camp[]).find(camp => parts.at(-1)!.includes(camp));
  if (camp && has('立绘背景')) return { shows: 'sky', camp };
  if (camp && has('背景')) return { shows: 'stage', camp };
  if (has('背景', '地图', '场景')) return { shows: 'scene', name };
  if (has('文字', '标题')) return { shows: 'words', words: parts.at(-1)!.replace(/\d+$/, '') };
  if (has('头像框')) return { shows: 'frame', quality: qualityIn(name) ?? 'green' };
  if (has('品质', '道具框')) return { shows: 'quality', quality: qualityIn(name) ?? 'white' };
  if (camp) return { shows: 'camp', camp };
  if (has('半身像', '立绘')) return { shows: 'person', name: parts.at(-1)!, bare: true };
  if (has('人物', '头像_')) return { shows: 'person', name: parts.at(-1)! };
  return { shows: 'drawing', path: closestDrawingOf(name) ?? anything };
}

const qualityWords: Record<Quality, string> = {
  white: '白',
  green: '绿',
  blue: '蓝',
  purple: '紫',
  orange: '橙',
  red: '红',
};

/** Returns the quality in a name, written as `红色`, `红装` or a last part `红`. */
function qualityIn(name: string): Quality | undefined {
  if (name.includes('金色')) return 'orange';
  return (Object.keys(qualityWords) as Quality[]).find(quality =>
    new RegExp(`${qualityWords[quality]}(色|装|$)`).test(name),
  );
}
