/*
 * Adds the button of the cross-server ranking and its help text, a title followed by three lines
 * on ranking, minimum payments and rewards.
 */
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { helpText } from './shared/help-text';

export default {
  functionActOpenRef: [eventButton('CrossRechargeRank', '排行', 550)],

  systemDescRef: [
    helpText(
      NormalInfoType.crossServerRecharge,
      '跨服冲榜',
      '活动期间，各服主公按累计充值金额一同排名。',
      '每个名次都有最低充值金额，无人达到时名次空缺。',
      '名次在倒计时结束时定下，次日活动落幕，奖励随信送达。',
    ),
  ],
} satisfies Tables;
