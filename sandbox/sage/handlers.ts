import { ePOOL_PRICE } from '#app/enum/summon';
import { isSwapCamp, swapCostKeys } from '#features/Sage/swap-rules';
import type { Int64 } from '#framework/proto/int64';
import { playerState } from '#sandbox/core/feature-state';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import type { Pools } from '#sandbox/economy/pools';
import { addShopRecord } from '#sandbox/economy/shops';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import { checkFree, turnInto, unequip } from '#sandbox/hero/heroes';

/** The unconfirmed swap: the hero with its star at the time, and the kind that it would turn into. */
const swap = playerState('heroSwap', () => ({}) as { hero?: Int64; star?: number; monsterRefId?: number });

/** Draws in the hall are added to the records of its shop. */
export const pools: Pools = Object.fromEntries(
  rows('poolInfoRef')
    .where('type', ePOOL_PRICE.SAGE)!
    .rows.map(({ refId }) => [
      refId,
      {
        drawn(player, goods) {
          const { id } = getRow('shopLabelRef', 'sage', 'key');
          addShopRecord(player, id, { reward: [...goods], isDrawn: true });
        },
      },
    ]),
);

export default handlers({
  CmdMonsterSwapInfoReqMsg(player) {
    const { hero, monsterRefId } = swap(player);
    // The hero may have been used up since.
    const isThere = hero !== undefined && player.records.CmdMonsterVO.find(hero);
    return isThere ? { refId: monsterRefId, uniqueId: hero } : { refId: 0 };
  },

  CmdMonsterSwapPreviewReqMsg(player, { monsterUniqueId }) {
    const pending = swap(player);
    if (pending.hero !== undefined && player.records.CmdMonsterVO.find(pending.hero)) {
      refuse('请先确认或取消上次置换');
    }
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const key = swapCostKeys[hero.star];
    const { camp, initialStar } = getRow('monsterRef', hero.monsterRefId);
    if (!key || !isSwapCamp(camp)) refuse('该武将不能置换');
    checkFree(player, [hero]);
    player.pay(settingOf('constantConfigRef', key));
    const others = rows('monsterRef').rows.filter(
      other =>
        isSwapCamp(other.camp) && other.initialStar === initialStar && other.refId !== hero.monsterRefId,
    );
    const monsterRefId = player.world.random.pick(others).refId;
    Object.assign(pending, { hero: monsterUniqueId, star: hero.star, monsterRefId });
    return { uniqueId: monsterUniqueId, monsterRefId };
  },

  CmdMonsterSwapReqMsg(player, { isConfirm }) {
    const pending = swap(player);
    const { hero: id, monsterRefId } = pending;
    if (id === undefined || !monsterRefId) refuse('没有待确认的置换');
    if (isConfirm) {
      const hero = player.records.CmdMonsterVO.get(id);
      checkFree(player, [hero]);
      // Some heroes need more for their stars than others: don't let the player transfer new stars.
      if (hero.star !== pending.star) refuse('武将已升星，请取消本次置换');
      // The gear may not suit the new hero.
      player.gain(unequip(player, hero));
      turnInto(player, hero, monsterRefId);
      refreshHero(player, hero);
    }
    delete pending.hero;
    delete pending.monsterRefId;
  },
});
