/*
 * Holds the looks of players, the kinds of looks and the experience for 150 player levels. Fixed
 * looks are written out, while each hero adds one avatar and one figure whose ids follow its
 * position in heroes, so reordering that list changes them. The constants for the kinds link each
 * look to its row in ornamentTypeRef.
 */
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './heroes';

/** Kinds of what players wear. */
const avatar = 1;
/**
 * Like the other kinds, used both as type in ornamentRef and as refId in ornamentTypeRef, so the
 * two can't drift apart.
 */
const frame = 2;
const figure = 3;
const title = 4;
const bubble = 5;

/**
 * Experience is rounded to two significant digits: level 2 comes to about 298.6 and is stored as
 * 300. toPrecision returns a string, so Number must turn it back.
 */
export default {
  // The first two are the avatars of new players: a man's and a woman's.
  ornamentRef: [
    { refId: 310001, type: avatar, name: '少年君主', icon: '头像_少年', desc: '初入乱世', sort: 1 },
    { refId: 310002, type: avatar, name: '巾帼君主', icon: '头像_女君主', desc: '初入乱世', sort: 2 },
    { refId: 320001, type: frame, name: '青铜头像框', icon: '头像框_绿色', desc: '初入乱世', sort: 1 },
    { refId: 320002, type: frame, name: '鎏金头像框', icon: '头像框_金色', desc: '贵族之选', sort: 2 },
    { refId: 330001, type: figure, name: '少年君主', icon: '少年', desc: '初入乱世', sort: 1 },
    { refId: 330004, type: figure, name: '巾帼君主', icon: '女君主', desc: '初入乱世', sort: 2 },
    {
      ...{
        refId: 340001,
        type: title,
        name: '初露锋芒',
        icon: '称号_文字_初露锋芒',
        desc: '通关第一章',
        sort: 1,
      },
      ...{ noActiveShow: 1, getAwayId: 101, effect: [{ type: 2, incValue: 500 }] },
    },
    {
      ...{
        refId: 340002,
        type: title,
        name: '擂台魁首',
        icon: '称号_文字_擂台魁首',
        desc: '擂台第一',
        sort: 2,
      },
      ...{ noActiveShow: 1, getAwayId: 404, effect: [{ type: 3, addValue: 200 }] },
    },
    {
      ...{ refId: 350001, type: bubble, name: '素笺', key: 'qipao_mo_ren_qi_pao', icon: '素笺.png' },
      ...{ desc: '人人皆有', sort: 1 },
    },

    ...heroes.flatMap(([hero, name], index) => {
      // One object serves both looks, so they share the condition. Their sort starts at 11, above
      // the values of the fixed looks.
      const obtainMethod = { condition: hero };
      const desc = `获得武将${name}`;
      return [
        {
          refId: 311001 + index,
          type: avatar,
          name,
          icon: `头像_${name}`,
          desc,
          sort: 11 + index,
          obtainMethod,
        },
        { refId: 331001 + index, type: figure, name, icon: name, desc, sort: 11 + index, obtainMethod },
      ];
    }),
  ],

  ornamentTypeRef: [
    { refId: avatar, key: 'avatar', name: '头像' },
    { refId: frame, key: 'avatarFrame', name: '头像框' },
    { refId: figure, key: 'body', name: '君主形象' },
    { refId: title, key: 'title', name: '君主称谓' },
    { refId: bubble, key: 'chatBubble', name: '聊天气泡' },
  ],

  playerLevelRef: Array.from({ length: 150 }, (_, index) => ({
    playerLevelRefId: index + 1,
    experience: Number((80 * (index + 1) ** 1.9).toPrecision(2)),
  })),
} satisfies Tables;
