/*
 * Supplies the rows for a recruiting event: its button, the two items and the points currency it
 * uses, and its help texts. The ids come from the shared `soulGoods`, so other tables that use the
 * same constants refer to the same goods.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { currency, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { soulGoods } from './shared/soul-recruit-goods';

const wayToHall = eCARD_FUNCTION_TYPE.soulRecruit;
/**
 * Both items share this object, so their `goto` and their only `obtainMethod` lead to the same
 * function.
 */
const wayThere = { goto: wayToHall, obtainMethod: [wayToHall] };

/**
 * The help texts state rules as plain prose, such as the guaranteed hero after sixty recruitments.
 * Nothing here derives those numbers, so they need editing by hand when the rules change.
 */
export default {
  functionActOpenRef: [eventButton('soulRecruit', '魂招', 380)],

  itemRef_2: [
    item(
      soulGoods.banner,
      '招魂幡',
      5,
      '幡动魂归，可在魂将招募中招募一次。用不完的，下次活动仍可使用。',
      wayThere,
    ),
    item(
      soulGoods.jade,
      '魂玉',
      4,
      '魂火凝成之玉，可在魂将招募的豪礼兑换中换取珍宝。用不完的，下次活动仍可使用。',
      wayThere,
    ),
  ],

  sundriesRef: [
    currency(soulGoods.fire, 'soulFire', '招募积分', 4, '魂将招募期间累积，达到数目即可开启宝箱。'),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.hunjiangzhaomu,
      '魂将招募',
      '每次招募消耗一面招魂幡，可得武将碎片、魂玉等奖励，概率见奖池。',
      '选定心仪魂将后，累计招募六十次必得；更换心仪不影响已累计的次数。',
      '招魂幡可从礼包、馈赠与每日任务中获得，活动结束后仍会保留。',
      '活动结束时已达成而未领取的奖励，将以邮件送达。',
    ),
    helpText(
      NormalInfoType.qiyuanzengli,
      '祈愿赠礼',
      '完成珍宝下方的心愿，即可选择该件珍宝。',
      '每次活动可选三件珍宝，选定后立即获得，不可更改。',
    ),
    helpText(
      NormalInfoType.haoliduihuan,
      '豪礼兑换',
      '使用魂玉可兑换各阶珍宝。购买某一阶的任一商品后，即可解锁下一阶。',
      '魂玉可从招募与超值礼包中获得，活动结束后仍会保留。',
    ),
  ],
} satisfies Tables;
