import { describe, expect, it } from 'vitest';
import { icons } from '../generated/icons';
import { type Emblem, emblems, joinWords } from './keywords';
import { readName, type Subject } from './read-name';

const cases: readonly (readonly [name: string, subject: Subject])[] = [
  ['res/uiIcon/道具_元宝.png', { shows: 'drawing', path: 'goods/元宝' }],
  ['ui://公用0/公用_图标_元宝_小', { shows: 'drawing', path: 'goods/元宝' }],
  ['背包', { shows: 'drawing', path: 'key/背包' }],
  ['活动_元宝', { shows: 'drawing', path: 'entry/元宝' }],
  ['状态_攻击_红', { shows: 'drawing', path: 'state/攻击_红' }],
  ['res/uiIcon/道具_金币', { shows: 'icon', icon: 'two-coins', tint: 'gold' }],
  // The longest word counts, and the matter stands at the end.
  ['马蹄铁', { shows: 'icon', icon: 'horseshoe', tint: 'steel' }],
  ['武将碎片', { shows: 'icon', icon: 'jigsaw-piece', tint: 'azurite' }],
  // The package's own name does not count while a later part tells more.
  ['背包_图标_粮草.png', { shows: 'icon', icon: 'wheat', tint: 'gold' }],
  // The same word means another thing in another kind.
  ['属性_攻', { shows: 'icon', icon: 'broadsword', tint: 'steel' }],
  ['战法_火烧连营', { shows: 'skill', path: 'skill/火烧连营' }],
  ['技能_攻_红', { shows: 'skill', path: 'skill/攻', quality: 'red' }],
  // What nobody drew shows a word of its name.
  ['技能_烈火铁盾', { shows: 'skill', path: 'skill/盾' }],
  ['技能_谁也不认识', { shows: 'skill', path: 'skill/攻击' }],
  ['战阵_文字_方圆阵', { shows: 'words', words: '方圆阵' }],
  ['蓝色随机宝珠.png', { shows: 'icon', icon: 'prayer-beads', tint: 'azurite' }],
  ['道具_谁也不认识', { shows: 'icon', icon: 'knapsack', tint: 'wood' }],
  ['crossed-swords steel', { shows: 'icon', icon: 'crossed-swords', tint: 'steel' }],
  ['cog flat', { shows: 'flatIcon', icon: 'cog' }],
  ['emoji81', { shows: 'face', number: 81 }],
  ['公用_阵营_魏', { shows: 'camp', camp: '魏' }],
  ['头像_赵云', { shows: 'person', name: '赵云' }],
  ['头像框_金色', { shows: 'frame', quality: 'orange' }],
  ['战斗_文字_闪避.png', { shows: 'words', words: '闪避' }],
  ['武将_背景_展示底01.jpg', { shows: 'ground', name: '武将_背景_展示底01' }],
  ['战役_背景_千里单骑.jpg', { shows: 'scene', name: '战役_背景_千里单骑' }],
  ['img_lucency.png', { shows: 'nothing' }],
];

describe('readName', () => {
  it.each(cases)('%s', (name, subject) => {
    expect(readName(name)).toEqual(subject);
  });

  it('knows an icon for every word', () => {
    const named = Object.values(emblems).flatMap(words => Object.values<Emblem>(words).map(([icon]) => icon));
    expect(named.filter(icon => !(icon in icons))).toEqual([]);
  });

  it('takes each word from one file', () => {
    const files = {
      'a.ts': { goods: { 桃: ['cherry', 'red'] } },
      'b.ts': { goods: { 桃: ['rose', 'red'] } },
    } as const;
    expect(() => joinWords('goods', files)).toThrow(
      '桃 stands for a kind of goods in two files: a.ts and b.ts',
    );
  });
});
