import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { numbers, rounded } from './shared/curves';

const { head: avatar, headFrame: frame, style: figure, title, talk: bubble } = ORNAMENT_TYPE;

/** What a player wears. The icon is also the name of a figure's moving body. */
function ornament(
  refId: number,
  type: number,
  name: string,
  icon: string,
  desc: string,
  more: Partial<RefRow<'ornamentRef'>> = {},
): RefRow<'ornamentRef'> {
  // Ids of one kind follow each other in the order of the lists.
  return { refId, type, name, icon, desc, sort: refId % 10_000, ...more };
}

export default {
  // The first two are the avatars of new players: a man's and a woman's.
  ornamentRef: [
    ornament(310001, avatar, '少年君主', '头像_少年', '初入乱世'),
    ornament(310002, avatar, '巾帼君主', '头像_女君主', '初入乱世'),
    ornament(320001, frame, '青铜头像框', '头像框_绿色', '初入乱世'),
    ornament(320002, frame, '鎏金头像框', '头像框_金色', '贵族之选'),
    ornament(330001, figure, '少年君主', '少年', '初入乱世'),
    ornament(330004, figure, '巾帼君主', '女君主', '初入乱世'),
    ornament(340001, title, '初露锋芒', '称号_文字_初露锋芒', '征战天下', {
      noActiveShow: 1,
      getAwayId: 101,
      effect: [{ type: 2, incValue: 500 }],
    }),
    ornament(340002, title, '擂台魁首', '称号_文字_擂台魁首', '竞技场第一名', {
      noActiveShow: 1,
      getAwayId: 404,
      effect: [{ type: 3, addValue: 200 }],
    }),
    ornament(350001, bubble, '素笺', '素笺.png', '人人皆有', { key: 'qipao_mo_ren_qi_pao' }),

    // Who owns a hero may show himself as him.
    ...heroes.flatMap(({ refId: hero, name }, index) => {
      const own = { obtainMethod: { condition: hero } };
      return [
        ornament(311001 + index, avatar, name, `头像_${name}`, `获得武将${name}`, own),
        ornament(331001 + index, figure, name, name, `获得武将${name}`, own),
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

  // The first new name is free. Later ones cost this, or a card for a new name.
  constantConfigRef: [{ key: 'change_nickname_by_diamond', value: [{ refId: 100002, number: 200 }] }],

  playerLevelRef: numbers(1, 150).map(level => ({
    playerLevelRefId: level,
    experience: rounded(80 * level ** 1.9),
  })),
} satisfies Tables;
