/*
 * Holds the fixed rows of the welfare center: its buttons, the gifts for certain weekdays, the
 * daily goods of two timed cards and the help texts for sign-in and the weekend carp.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton, lastingButton } from './shared/event-button';
import { helpText } from './shared/help-text';

const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;
/**
 * Has to equal the id under which the carp module defines this item, as it is repeated here and
 * not imported.
 */
const blessing = 201354;

/**
 * The key of the sign-in button is set after the spread because it replaces the one from
 * eventButton. The weekday gifts run over days 6, 7 and 1, so refId gives their sequence and
 * dayOfWeek doesn't. Opening hours in the help texts are plain prose and don't follow from any
 * value here.
 */
export default {
  functionActOpenRef: [
    lastingButton('YUEQIANDAO', '福利', 1),
    eventButton('WeekendFish', '锦鲤', 100),
    { ...eventButton('QIAN_DAO_SONG_QIAN_CHONG', '千抽签到', 130), key: 'qiandaosongqianchong' },
  ],

  startWorkRef: [
    {
      refId: 1,
      dayOfWeek: 6,
      reward: [
        { refId: blessing, number: 1 },
        { refId: diamonds, number: 100 },
        { refId: commonVoucher, number: 5 },
      ],
    },
    {
      refId: 2,
      dayOfWeek: 7,
      reward: [
        { refId: rareVoucher, number: 2 },
        { refId: diamonds, number: 100 },
        { refId: heroExperience, number: 100_000 },
      ],
    },
    {
      refId: 3,
      dayOfWeek: 1,
      reward: [
        { refId: shardsOf5Stars, number: 5 },
        { refId: ascensionPill, number: 100 },
        { refId: gold, number: 200_000 },
      ],
    },
  ],

  limitTimeCardRef: [
    {
      refId: 10_001,
      dayReward: [
        { refId: diamonds, number: 30 },
        { refId: commonVoucher, number: 1 },
        { refId: gold, number: 50_000 },
      ],
    },
    {
      refId: 10_002,
      dayReward: [
        { refId: diamonds, number: 60 },
        { refId: rareVoucher, number: 1 },
        { refId: ascensionPill, number: 30 },
        { refId: heroExperience, number: 50_000 },
      ],
    },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.meiriqiandao,
      '每日签到',
      '每日可签到一次，依次领取本月各日奖励；每月初一重新开始。',
      '当日充值任意金额，签到后可再领一次当日奖励。',
      '累计签到达到天数，可开启上方宝箱。',
    ),
    helpText(
      NormalInfoType.zhoumojinli,
      '周末锦鲤',
      '每周六零点开启，周日二十三点半截止。',
      '活动期间购买锦鲤礼包，即可参与锦鲤大奖的抽取；每期仅有一人中选，大奖经邮件送达。',
      '赐福符可在赐福转盘上转动一次，所得即时入袋。',
    ),
  ],
} satisfies Tables;
