/*
 * Counts skins as goods, puts them on and raises their level. A skin belongs to one kind of hero
 * and applies to all the player's heroes of that kind. Wearing, levelling or unlocking a skin
 * therefore ends in `heroesChanged`, which passes the worn skin on to each of them.
 */
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { SkinOperation } from '#app/game/hero/skins/skin-operations';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from './handlers-growth';
import { wornSkin } from './heroes';

export const goods: GoodsKinds = {
  /** The first copy of a skin unlocks it. The record's `number` counts only further copies, which raise its star. */
  [BAG_ITEM_TYPE.HERO_SKIN]: {
    count({ records }, refId) {
      const owned = records.CmdSkinVO.find(refId);
      // A record with `number` 2 means three copies, the first of which unlocked the skin.
      return owned ? owned.number + 1 : 0;
    },
    change(player, refId, difference) {
      const skins = player.records.CmdSkinVO;
      const owned = skins.find(refId);
      // The copy that unlocked the skin can't be spent: with `number` 2, at most two can go.
      if (difference < 0 && (owned?.number ?? 0) < -difference) refuse('皮肤不足');
      if (owned) {
        owned.number += difference;
      } else {
        // Gaining three copies of a new skin stores 2, as one is used to unlock it.
        skins.put({ refId, level: 1, number: difference - 1 });
        heroesChanged(player, getRow('skinRef', refId).monsterRefId);
      }
    },
  },
};

export default handlers({
  /** Puts a skin on all of the player's heroes of its kind, or takes it off. */
  CmdSkinUpOrDownReqMsg(player, { operatorType, skinRefId }) {
    const { monsterRefId } = getRow('skinRef', skinRefId);
    const worn = player.records.CmdMonsterSkinVO;
    if (operatorType === SkinOperation.takeOff) {
      if (worn.find(monsterRefId)?.skinRefId !== skinRefId) refuse('该皮肤未穿戴');
      worn.delete(monsterRefId);
    } else {
      player.records.CmdSkinVO.find(skinRefId) ?? refuse('未获得该皮肤');
      // The record is found by the kind of hero, so a new skin replaces the one worn before.
      worn.put({ playerId: player.id, monsterRefId, skinRefId });
    }
    heroesChanged(player, monsterRefId);
  },

  CmdSkinLevelUpReqMsg(player, { refId, useOther }) {
    const skin = player.records.CmdSkinVO.find(refId) ?? refuse('未获得该皮肤');
    const next = rows('skinLevelRef')
      .where('refId', refId)
      ?.where('level', skin.level + 1)?.rows[0];
    if (!next) refuse('已达最高星级');
    player.pay(useOther ? next.levelUpOtherConsume : next.levelUpConsume);
    skin.level++;
    heroesChanged(player, getRow('skinRef', refId).monsterRefId);
  },
});

function heroesChanged(player: Player, kind: number): void {
  // Reads the worn skin from the records, so callers have to change those first.
  const skinRefId = wornSkin(player, kind);
  for (const hero of player.records.CmdMonsterVO.all()) {
    if (hero.monsterRefId !== kind) continue;
    hero.skinRefId = skinRefId;
    refreshHero(player, hero);
  }
}
