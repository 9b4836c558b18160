/*
 * Holds the lines that heroes speak on the idle march, numbered from 1 by position, and the
 * privileges that raise idle time and income.
 */
import { PrivilegeType } from '#app/enum/recharge';
import type { Tables } from '#app/ref/ref-rows';
import type { Privileges } from './shared/privilege';

/** Lines of heroes during the idle march. */
const words = [
  '敌军来了，列阵！',
  '跟紧主公！',
  '好酒！好酒！',
  '今日又打胜仗。',
  '谁敢与我一战？',
  '兵贵神速！',
  '看我取他首级！',
  '前面好像有埋伏。',
  '这点路算什么。',
  '主公，歇一歇吧？',
  '打完这仗回家种田。',
  '我的马呢？',
  '谁踩我披风了！',
  '军粮还够吃三天。',
  '风向变了。',
  '再来十个也不怕！',
  '刀又钝了。',
  '听，战鼓响了。',
  '天下终归一统。',
  '别抢，这个归我！',
  '夜观天象，明日大吉。',
  '昨夜谁在打鼾？',
  '投降不杀！',
  '主公英明！',
];

const hour = 3600;

/** Income bonuses of the three cards in ten-thousandths. */
const raisedBy = (first: number, step: number) => ({
  [PrivilegeType.GuaJiTeQuan]: first,
  [PrivilegeType.GuaJiTeQuan2]: first + step,
  [PrivilegeType.GuaJiTeQuan3]: first + 2 * step,
  [PrivilegeType.GuaJiTeQuan4]: first + 3 * step,
  [PrivilegeType.GuaJiTeQuan5]: first + 4 * step,
});

/**
 * `raisedBy(1000, 500)` runs from 1000 to 3000 in steps of 500 over its five keys. The experience
 * bonus spreads that result and adds an entry for `Level`.
 */
export const privileges = {
  onHookTimeBuff: {
    type: 1,
    name: '挂机时长上限',
    // Seconds, gained in whole hours at every second level: level 5 gives 2 * 3600 = 7200, which
    // `line` divides back into 2 hours.
    atVip: level => Math.floor(level / 2) * hour,
    line: seconds => `挂机时长上限增加${seconds / hour}小时`,
  },
  onHookGoldBuff: { type: 20, name: '挂机铜钱产出', isRatio: 1, byCard: raisedBy(1000, 500) },
  onHookExpBuff: {
    type: 21,
    name: '挂机武将经验',
    isRatio: 1,
    byCard: { ...raisedBy(1000, 500), [PrivilegeType.Level]: 3000 },
  },
} satisfies Privileges;

export default {
  autoTalkRef: words.map((content, index) => ({ refId: index + 1, content })),
} satisfies Tables;
