import type { NormalInfoType } from '#app/enum/help-text';
import { helpText } from './help-text';

/** Help texts of an event about a divine beast. */
export const beastHelp = (
  beast: string,
  keys: Readonly<Record<'spirit' | 'hunt' | 'board' | 'array', NormalInfoType>>,
) => [
  helpText(
    keys.spirit,
    '神兽真灵',
    '消耗真灵玉激活真灵，每次激活皆有所得，累计次数可开启宝箱。',
    `开满最后一个宝箱所需的次数时，${beast}真灵苏醒，可在神兽幻化中使用。`,
    '真灵玉可从探宝、迷踪、阵法与宝藏中获得，活动结束后仍会保留。',
  ),
  helpText(
    keys.hunt,
    '神兽探宝',
    '每次探宝消耗寻兽罗盘一个，从宝洞中随机取得一件宝物，取走的宝物不会再次出现。',
    '可挑选一件心仪奖励放入宝洞。重置宝洞后，所有宝物重新出现，心仪奖励需重新挑选。',
    '每件心仪奖励在活动期间的获得次数有限。',
  ),
  helpText(
    keys.board,
    '神兽迷踪',
    '掷出几点便前进几步，停在哪一格便获得该格的奖励。金骰子的点数由主公决定。',
    '普通骰子每两小时恢复一颗，最多存有十颗。',
    '停在五岳山脚时可向守将挑战。五岳皆胜后圣地开启，胜者得其重宝。',
  ),
  helpText(
    keys.array,
    '神兽之阵',
    '完成阵中任务可点亮阵石。每点亮一行或一列，可开启其尽头的宝箱。',
    '点亮的阵石越多，下方的宝箱越丰厚；九石全亮可得终极大奖。',
    '活动结束时已达成而未领取的奖励，将以邮件送达。',
  ),
];
