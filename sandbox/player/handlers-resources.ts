import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { Player } from '#sandbox/core/player';
import { findRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds, Stack } from '#sandbox/economy/goods';

const sundries: Stack = {
  count: (player, refId) => player.records.CmdSundriesVO.find(refId)?.number ?? 0,
  change(player, refId, difference) {
    const records = player.records.CmdSundriesVO;
    (records.find(refId) ?? records.put({ refId })).number += difference;
  },
};

const tactics: Stack = {
  count: (player, refId) => player.records.CmdTacticsVO.find(refId)?.number ?? 0,
  change(player, refId, difference) {
    const records = player.records.CmdTacticsVO;
    (records.find(refId) ?? records.put({ refId, new: true })).number += difference;
  },
};

/** Resources in fields of the player's record, such as gold. Those without a field are sundries. */
const playerResources: Stack = {
  count(player, refId) {
    const field = fieldOf(refId);
    return field ? player.role[field] : sundries.count(player, refId);
  },
  change(player, refId, difference) {
    const field = fieldOf(refId);
    if (field) player.role[field] += difference;
    else sundries.change(player, refId, difference);
    if (field === 'levelExp') riseInLevel(player);
    if (field === 'vipExp') riseAsVip(player);
  },
};

/** Levels up while there is enough experience. At the highest level, experience accumulates. */
function riseInLevel({ role }: Player): void {
  for (;;) {
    const { experience = 0 } = findRow('playerLevelRef', role.level, 'playerLevelRefId') ?? {};
    const isHighest = !findRow('playerLevelRef', role.level + 1, 'playerLevelRefId');
    if (isHighest || role.levelExp < experience) return;
    role.levelExp -= experience;
    role.level++;
  }
}

/** Raises the VIP level. VIP experience isn't used up. */
function riseAsVip({ role }: Player): void {
  const reached = rows('vipLevelRef').rows.filter(({ vipScore }) => vipScore <= role.vipExp);
  role.vipLevel = Math.max(role.vipLevel, ...reached.map(({ id }) => id));
}

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.PLAYER_RES]: playerResources,
  [BAG_ITEM_TYPE.NEW_RES]: sundries,
  [BAG_ITEM_TYPE.TACTICS]: tactics,
};

/** The field of a resource in the player's record. */
function fieldOf(refId: number): NumberField | undefined {
  return findRow('playerResRef', refId)?.key as NumberField | undefined;
}

type NumberField = 'gold' | 'diamond' | 'levelExp' | 'vipExp';
