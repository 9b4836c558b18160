import { RechargeType } from '#app/enum/recharge';
import type { GoodsList } from '../goods';
import { noteOffer } from '../offers';
import type { Player } from '../player';
import type { Purchase } from '../purchase';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { systemEffect } from '../system-effects';
import { getRow } from '../tables';

export default handlers({
  /** In one effect, since clients read the first. */
  CmdPlayerSystemEffectInfoReqMsg(player, { key }) {
    const { type } = getRow('systemEffectRef', key, 'key');
    return { effect: [{ type, subType: 0, number: systemEffect(player, key) }] };
  },
});

export function sell(player: Player, { product, extend }: Purchase): GoodsList | undefined {
  if (extend.rechargeType !== RechargeType.Privilege) return undefined;
  const { refId, goodsId, reward } = getRow('rechargeTypeRef_801', Number(extend.id));
  if (goodsId !== product.key) refuse('商品错误');
  noteOffer(player, getRow('rechargeRef', RechargeType.Privilege, 'key').refId, refId);
  return reward;
}
