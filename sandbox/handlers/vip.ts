/*
 * Sells privilege cards and derives the effects that a player gets from his VIP level and his
 * cards. `sell` notes a bought card as an offer, and `privileges` later finds it there and looks
 * up its effects. The handler reports the resulting number for one effect key.
 */
import { RechargeType } from '#app/enum/recharge';
import type { SystemEffect } from '#app/ref/row-shapes';
import type { GoodsList } from '../goods';
import { boughtOffers, noteOffer } from '../offers';
import type { Player } from '../player';
import type { Purchase } from '../purchase';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { systemEffect } from '../system-effects';
import { findRow, getRow } from '../tables';

export default handlers({
  /** In one effect, since clients read the first. */
  CmdPlayerSystemEffectInfoReqMsg(player, { key }) {
    const { type } = getRow('systemEffectRef', key, 'key');
    return { effect: [{ type, subType: 0, number: systemEffect(player, key) }] };
  },
});

/** What his VIP level gives a player, and what the privileges that he has bought do. */
export function privileges(player: Player): SystemEffect[] {
  // A level or card without a row or effect contributes nothing.
  const ofVip = findRow('vipLevelRef', player.role.vipLevel, 'id')?.effect ?? [];
  const ofCards = boughtOffers(player, cardOffers()).flatMap(
    ({ refId }) => findRow('privilegeRef', refId)?.effect ?? [],
  );
  return [...ofVip, ...ofCards];
}

/**
 * `sell` and `privileges` have to use this same id, or bought cards would have no effect.
 */
const cardOffers = (): number => getRow('rechargeRef', RechargeType.Privilege, 'key').refId;

export function sell(player: Player, { product, extend }: Purchase): GoodsList | undefined {
  if (extend.rechargeType !== RechargeType.Privilege) return undefined;
  const { refId, goodsId, reward } = getRow('rechargeTypeRef_801', Number(extend.id));
  // The product has to belong to the card that `extend` names, so that one card can't be bought as
  // another.
  if (goodsId !== product.key) refuse('商品错误');
  noteOffer(player, cardOffers(), refId);
  return reward;
}
