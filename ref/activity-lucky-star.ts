/*
 * Supplies the button, the star item, the shop ware and the help page of a lucky wheel. Players
 * pay for draws with the star, which the item shop sells for diamonds.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, itemShop, wareRow } from './shared/wares';

/**
 * The item row and the shop ware must share this id, or the shop would sell something other than
 * the star described here.
 */
const star = 201551;
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;
/**
 * The star leads here when used, while its sources list both the wheel and the shop.
 */
const wayToWheel = eCARD_FUNCTION_TYPE.luckStar;

export default {
  functionActOpenRef: [eventButton('luckStar', '转盘', 260)],

  itemRef_2: [
    item(star, '福星', 5, '天官赐福，可在福星转盘中抽取奖励。用不完的，下次活动仍可使用。', {
      goto: wayToWheel,
      obtainMethod: [wayToWheel, wayToShop],
    }),
  ],

  shopRef: [wareRow(itemShop, 521, Currency.diamonds, ['福星', star, 1, 60, daily(30)])],

  systemDescRef: [
    helpText(
      NormalInfoType.fuxingzhuanpan,
      '福星转盘',
      '先为十二颗星各选一份奖励，再逐一抽取。每份奖励每轮只会抽中一次。',
      '同一轮中，越往后的抽取所需福星越多；越珍贵的奖励往往来得越晚。',
      '随时可以重置，重置后须重新选择奖励，所需福星也从头算起。',
      '福星可从礼包和道具商城中获得，活动结束后仍会保留。',
    ),
  ],
} satisfies Tables;
