import { describe, expect, it } from 'vitest';
import { readName, type Subject } from './read-name';

const cases: readonly (readonly [name: string, subject: Subject])[] = [
  ['res/uiIcon/道具_元宝.png', { shows: 'drawing', path: 'goods/元宝' }],
  ['ui://公用0/公用_图标_元宝_小', { shows: 'drawing', path: 'goods/元宝' }],
  ['背包', { shows: 'drawing', path: 'key/背包' }],
  ['活动_元宝', { shows: 'drawing', path: 'entry/元宝' }],
  ['状态_攻击_红', { shows: 'drawing', path: 'state/攻击_红' }],
  // The longest word counts; of equally long ones the last.
  ['蓝色宝箱钥匙', { shows: 'drawing', path: 'goods/宝箱钥匙' }],
  ['武将碎片', { shows: 'drawing', path: 'key/碎片' }],
  ['图标_皇家马场', { shows: 'drawing', path: 'key/战马' }],
  ['图标_竞技商城', { shows: 'drawing', path: 'key/商店' }],
  // The package's name is ignored if a later part matches.
  ['背包_图标_粮草.png', { shows: 'drawing', path: 'goods/粮草' }],
  ['灵饰_玉佩', { shows: 'drawing', path: 'goods/玉佩' }],
  ['灵饰_穿透玉佩', { shows: 'drawing', path: 'goods/玉佩', stone: { hue: 210, strength: 0.12 } }],
  // One word can mean different things in different kinds.
  ['活动_联盟', { shows: 'drawing', path: 'entry/联盟' }],
  ['战法_火烧连营', { shows: 'skill', path: 'skill/火烧连营' }],
  ['兵书_箭', { shows: 'drawing', path: 'skill/箭' }],
  ['技能_攻_红', { shows: 'skill', path: 'skill/攻', quality: 'red' }],
  // A picture without its own drawing shows a word of its name.
  ['技能_烈火铁盾', { shows: 'skill', path: 'skill/盾' }],
  ['技能_谁也不认识', { shows: 'skill', path: 'skill/攻击' }],
  ['战阵_文字_方圆阵', { shows: 'words', words: '方圆阵' }],
  ['道具_谁也不认识', { shows: 'drawing', path: 'key/道具' }],
  ['谁也不认识', { shows: 'drawing', path: 'key/背包' }],
  ['emoji81', { shows: 'face', number: 81 }],
  ['公用_阵营_魏', { shows: 'camp', camp: '魏' }],
  ['剪影_蜀_赵云', { shows: 'stranger', name: '赵云', camp: '蜀' }],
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
});
