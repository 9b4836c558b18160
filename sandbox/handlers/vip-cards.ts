import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { Goods } from '#app/ref/row-shapes';
import type { Displays } from '../activities';
import { dailyState } from '../feature-state';
import { sendLetter } from '../letters';
import { offersOfKind } from '../offers';
import type { Player } from '../player';
import { getRow } from '../tables';

export const displays: Displays = { Privilege: () => ({}) };

/** The cards whose goods of the day a player has been sent. */
const sent = dailyState('cardGoods', () => [] as number[]);

export const enter = sendGoods;
export const afterRequest = sendGoods;

/** What cards bring every day waits in the post house. */
function sendGoods(player: Player): void {
  const cards = offersOfKind(player, RechargeType.Privilege).bought();
  for (const { refId } of cards) {
    const { name = '', dayReward } = getRow('rechargeTypeRef_801', refId);
    if (!dayReward || sent(player).includes(refId)) continue;
    sent(player).push(refId);
    const more = refId === PrivilegeType.ZhiZunZhongShenKa ? forVip(player) : [];
    sendLetter(player, {
      title: `${name}：今日供奉`,
      content: `主公亲启：<br/>${name}生效中，今日的供奉已送到，请查收。`,
      goods: [...dayReward, ...more],
    });
  }
}

/** The lifetime card brings more the higher the player has risen. */
function forVip({ role }: Player): Goods[] {
  return Object.values(getRow('vipLevelRef', role.vipLevel, 'id').privilegeCardReward ?? {}).at(-1) ?? [];
}
