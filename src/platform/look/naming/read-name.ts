import { type Camp, camps, type Quality } from '../colours';
import { type Tint, tints } from '../icons/tints';
import { drawingOf, skillDrawingOf } from './drawn-things';
import { type Emblem, emblems, type Kind } from './keywords';
import { lettering } from './lettering';

/** What a picture shows, as far as its name tells. */
export type Subject =
  | { shows: 'nothing' }
  /** In its own colours. */
  | { shows: 'drawing'; path: string }
  | { shows: 'icon'; icon: string; tint: Tint }
  /** In one colour, for small keys. */
  | { shows: 'flatIcon'; icon: string }
  /** A drawing that fills a frame. */
  | { shows: 'skill'; path: string; quality?: Quality }
  | { shows: 'quality'; quality: Quality }
  /** Around a player's head. */
  | { shows: 'frame'; quality: Quality }
  | { shows: 'camp'; camp: Camp }
  /** Behind a hero of the camp. */
  | { shows: 'stage'; camp: Camp }
  /** Behind a large picture of a hero of the camp. */
  | { shows: 'sky'; camp: Camp }
  /** A portrait, or he alone, as large as he is drawn. */
  | { shows: 'person'; name: string; bare?: boolean }
  | { shows: 'face'; number: number }
  | { shows: 'words'; words: string }
  /** Something to read on: a landscape as pale as a wash on silk. */
  | { shows: 'ground'; name: string }
  | { shows: 'scene'; name: string };

/**
 * Reads a picture's name, path or address. Names are made of parts that get closer to the matter from left to
 * right, as in `res/uiIcon/背包_道具_虎符.png`.
 *
 * ```ts
 * readName('res/uiIcon/道具_突破丹'); // { shows: 'drawing', path: 'goods/突破丹' }
 * readName('res/uiIcon/道具_金币'); // { shows: 'icon', icon: 'two-coins', tint: 'gold' }
 * readName('crossed-swords steel'); // an icon by its own name, with a tint
 * ```
 */
export function readName(address: string): Subject {
  const name = address.replace(/^.*\//, '').replace(/\.(png|jpg)$/, '');
  if (!name || name === 'img_lucency') return { shows: 'nothing' };
  const skill = skillDrawingOf(name);
  // Stratagems are kept like goods, in cells that have a frame.
  if (skill && name.startsWith('奇策')) return { shows: 'drawing', path: skill };
  if (skill) return { shows: 'skill', path: skill, quality: qualityIn(name) };
  const path = drawingOf(name);
  if (path) return { shows: 'drawing', path };
  if (Object.hasOwn(lettering, name)) return { shows: 'words', words: lettering[name] };
  const number = /^(?:emoji|表情_?)(\d+)$/.exec(name)?.[1];
  if (number) return { shows: 'face', number: Number(number) };
  if (/^[a-z][a-z0-9-]*( [a-z]+)?$/.test(name)) return iconByItsName(name);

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
  return emblemOf(name, parts);
}

/** Words that tell a picture's kind, where its own words would suit several. */
const kindWords: Record<Kind, readonly string[]> = {
  goods: ['道具', '物品', '材料', '货币'],
  gear: ['装备', '武器', '防具'],
  attribute: ['属性'],
  building: ['建筑', '城池'],
  feature: ['图标', '按钮', '功能', '入口'],
};

function emblemOf(name: string, parts: readonly string[]): Subject {
  const kind = kindOf(name);
  const [icon, ownTint] = findEmblem(parts, kind) ?? emblems[kind ?? 'goods'].else;
  const quality = qualityIn(name);
  return { shows: 'icon', icon, tint: quality ? qualityTints[quality] : ownTint };
}

function kindOf(name: string): Kind | undefined {
  return (Object.keys(kindWords) as Kind[]).find(kind => kindWords[kind].some(word => name.includes(word)));
}

/** Looks through the parts from the last to the first, until one holds a word that is known. */
function findEmblem(parts: readonly string[], kind: Kind | undefined): Emblem | undefined {
  for (const part of parts.toReversed()) {
    const found = words.filter(({ word }) => part.includes(word));
    if (!found.length) continue;
    // The matter stands at the end of a Chinese name: 武将碎片 is a fragment.
    const weight = ({ word, of }: Word): number =>
      word.length * 10_000 + part.lastIndexOf(word) * 10 + (of === kind ? 1 : 0);
    return found.reduce((best, other) => (weight(other) > weight(best) ? other : best)).emblem;
  }
  return undefined;
}

interface Word {
  word: string;
  of: Kind;
  emblem: Emblem;
}

const words: readonly Word[] = (Object.keys(emblems) as Kind[]).flatMap(of =>
  Object.entries<Emblem>(emblems[of])
    .filter(([word]) => word !== 'else')
    .map(([word, emblem]) => ({ word, of, emblem })),
);

const qualityWords: Record<Quality, string> = {
  white: '白',
  green: '绿',
  blue: '蓝',
  purple: '紫',
  orange: '橙',
  red: '红',
};

const qualityTints: Record<Quality, Tint> = {
  white: 'silk',
  green: 'jade',
  blue: 'azurite',
  purple: 'violet',
  orange: 'gold',
  red: 'red',
};

/** A quality named as `红色`, `红装` or by a last part that is only `红`. */
function qualityIn(name: string): Quality | undefined {
  if (name.includes('金色')) return 'orange';
  return (Object.keys(qualityWords) as Quality[]).find(quality =>
    new RegExp(`${qualityWords[quality]}(色|装|$)`).test(name),
  );
}

function iconByItsName(name: string): Subject {
  const [icon, tint] = name.split(' ');
  if (tint === 'flat') return { shows: 'flatIcon', icon };
  if (tint in tints) return { shows: 'icon', icon, tint: tint as Tint };
  const known = words.find(({ emblem }) => emblem[0] === icon);
  return { shows: 'icon', icon, tint: known?.emblem[1] ?? 'gold' };
}
