/*
 * Buys or claims the open offers of each `rechargeRef` kind up to their limits, then expects one
 * more attempt to be refused. Paid offers go through an order, free ones through `takeFree`.
 */
import { expect, it } from 'vitest';
import { rules } from '#sandbox/core/all-rules';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { offersOf } from './offers';

function buy(player: Player, rechargeType: string, refId: number, product: string): void {
  const { id: goodsId } = getRow('payChannelRef', product, 'key');
  const order = { goodsId, linkId: '', extend: { rechargeType, id: String(refId) } };
  payOrder(player, placeOrder(player, order));
}

it.each(rows('rechargeRef').rows)('$key sells each row as often as it says', ({ refId: type, key }) => {
  const { world, player } = enterAsNewRole({ rules });
  // Meets level conditions up to 120 and VIP conditions up to 15, which would otherwise close
  // offers.
  player.role.level = 120;
  player.role.vipLevel = 15;
  const { rows: offers } = rows(`rechargeTypeRef_${type}` as 'rechargeTypeRef_801');
  // `open` throws for closed offers. It is asked right before a row's turn, because earlier
  // purchases in the loop can change the answer.
  const isOpen = (refId: number) => {
    try {
      return !!offersOf(player, type).open(refId);
    } catch {
      return false;
    }
  };
  for (const { refId, goodsId, count = 0 } of offers) {
    const get = () =>
      world.change(() => {
        if (goodsId) buy(player, key, refId, goodsId);
        else player.gain(offersOf(player, type).takeFree(refId));
      });
    // Some offers require others first, or belong to other rounds.
    if (!isOpen(refId)) continue;
    // With a `count` of 3, three purchases succeed and the fourth throws. Without a limit, one is
    // enough.
    for (let time = 0; time < (count || 1); time++) get();
    if (count || !goodsId) expect(get).toThrow(goodsId ? '已售罄' : '已领取');
  }
});
