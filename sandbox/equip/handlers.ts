/*
 * Handles requests to list, wear, sell, upgrade and recast equipment, and defines how equipment is
 * created and counted as goods. A piece lives in the player's CmdEquipmentVO records, where
 * monsterUniqueId names the wearer and 0 means that it is in the bag. A hero's equipments list
 * holds separate copies of the worn pieces, so putOn, takeOff and changeKind update both places.
 * Handlers that move pieces call refreshHero afterwards, while changeKind calls it itself if the
 * piece is worn.
 */
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipmentVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';

type Piece = CmdEquipmentVO;

/**
 * The slots that betterPieces goes through, in the order in which it returns pieces. A type that
 * isn't listed here is left out when the best pieces are equipped at once.
 */
const types = [
  CmdEquipmentType.Weapon,
  CmdEquipmentType.Helmet,
  CmdEquipmentType.Clothes,
  CmdEquipmentType.Ring,
];

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.EQUIP]: {
    create({ world, records }, equipmentRefId) {
      const equipmentUniqueId = world.newId();
      // The flag `new` is worked out before the record is stored, so the piece doesn't count
      // itself: the first piece of a kind gets true, a second one false while the first still
      // exists.
      records.CmdEquipmentVO.put({
        equipmentRefId: getRow('equipmentRef', equipmentRefId).refId,
        equipmentUniqueId,
        monsterUniqueId: 0,
        new: !records.CmdEquipmentVO.all().some(piece => piece.equipmentRefId === equipmentRefId),
      });
      return equipmentUniqueId;
    },
    // Worn pieces don't count: with three of a kind and one on a hero, the result is 2.
    count: (player, refId) => unworn(player).filter(piece => piece.equipmentRefId === refId).length,
  },
};

export default handlers({
  CmdEquipmentListReqMsg: ({ records }) => ({ equipment: records.CmdEquipmentVO.all() }),

  CmdEquipmentPutOnOrTakeOffReqMsg(player, { operatorType, equipmentUniqueId, monsterUniqueId }) {
    const piece = player.records.CmdEquipmentVO.get(equipmentUniqueId);
    const isPutOn = operatorType === EquipPutOnOrTakeOffType.PutOn;
    // When a piece is taken off, its own record tells the hero, and the monsterUniqueId of the
    // request is ignored.
    const hero = player.records.CmdMonsterVO.get(isPutOn ? monsterUniqueId : piece.monsterUniqueId);
    if (isPutOn && piece.monsterUniqueId) refuse('该装备已被穿戴');
    if (isPutOn) putOn(player, hero, piece);
    else takeOff(player, hero, worn => worn.equipmentUniqueId === equipmentUniqueId);
    refreshHero(player, hero);
    return { operatorType, equipmentUniqueId, monsterUniqueId: hero.monsterUniqueId };
  },

  /** Equips the best pieces from the bag where they are better, or takes off everything. */
  CmdEquipmentOncePutOnOrTakeOffReqMsg(player, { operatorType, monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const isPutOn = operatorType === EquipPutOnOrTakeOffType.PutOn;
    const moved = isPutOn ? betterPieces(player, hero) : hero.equipments;
    const equipmentUniqueId = moved.map(piece => piece.equipmentUniqueId);
    if (!moved.length) refuse(isPutOn ? '暂无更好的装备' : '未穿戴装备');
    // The pieces have different types, so no putOn in this loop removes what an earlier one
    // equipped.
    if (isPutOn) for (const piece of moved) putOn(player, hero, piece);
    else takeOff(player, hero, () => true);
    refreshHero(player, hero);
    return { operatorType, equipmentUniqueId, monsterUniqueId };
  },

  CmdEquipSaleReqMsg(player, { idList }) {
    for (const id of idList) {
      const { equipmentRefId } = freePiece(player, id);
      player.records.CmdEquipmentVO.delete(id);
      player.gain(getRow('equipmentRef', equipmentRefId).sale ?? refuse('该装备不能出售'));
    }
  },

  CmdEquipmentGradeReqMsg(player, { id, refId }) {
    const { equipmentRefId } = player.records.CmdEquipmentVO.get(id);
    const { cost, targetRefId } = getRow('equipmentGradeRef', equipmentRefId);
    // The kind that the client asks for must be the single target in the table. Recasting instead
    // accepts any kind from a list.
    if (refId !== targetRefId) refuse('该装备无法进阶');
    player.pay(cost);
    changeKind(player, id, targetRefId);
  },

  CmdEquipmentRecastReqMsg(player, { id, refId }) {
    const { equipmentRefId } = player.records.CmdEquipmentVO.get(id);
    const { cost, targetRefIds } = getRow('equipmentRecastRef', equipmentRefId);
    if (!targetRefIds.includes(refId)) refuse('该装备无法重铸');
    player.pay(cost);
    changeKind(player, id, refId);
  },
});

/**
 * Empties all slots of a hero for other features. It doesn't call refreshHero itself.
 */
export function unequip(player: Player, hero: Hero): undefined {
  takeOff(player, hero, () => true);
}

/** Returns the pieces that no hero wears. */
export function unworn({ records }: Player): Piece[] {
  return records.CmdEquipmentVO.all().filter(({ monsterUniqueId }) => !monsterUniqueId);
}

function freePiece({ records }: Player, id: Int64): Piece {
  const piece = records.CmdEquipmentVO.get(id);
  return piece.monsterUniqueId ? refuse('该装备已被穿戴') : piece;
}

function betterPieces(player: Player, hero: Hero): Piece[] {
  const free = unworn(player);
  return types.flatMap(type => {
    // The filter creates a new array, so sorting it leaves `free` untouched. The highest score
    // comes first, and `best` is undefined if the bag has nothing of this type.
    const [best] = free
      .filter(piece => rowOf(piece).type === type)
      .sort((left, right) => rowOf(right).score - rowOf(left).score);
    const worn = hero.equipments.find(piece => rowOf(piece).type === type);
    // An equal score is no improvement. With 50 worn, a best piece of 50 yields nothing and one of
    // 70 is returned; an empty slot takes any piece.
    return best && (!worn || rowOf(best).score > rowOf(worn).score) ? [best] : [];
  });
}

/** Equips a piece. It replaces the one in the same slot. */
function putOn(player: Player, hero: Hero, piece: Piece): void {
  // The slot must be emptied before the push below, or this filter would also match the new piece
  // and remove it again.
  takeOff(player, hero, worn => rowOf(worn).type === rowOf(piece).type);
  piece.monsterUniqueId = hero.monsterUniqueId;
  piece.new = false;
  // The copy is made last so that it includes the wearer and the cleared `new` flag.
  hero.equipments.push({ ...piece });
}

function takeOff({ records }: Player, hero: Hero, isMeant: (piece: Piece) => boolean): void {
  for (const { equipmentUniqueId } of hero.equipments.filter(isMeant)) {
    // The list only has copies, so the record is looked up by id; otherwise the piece would still
    // count as worn.
    records.CmdEquipmentVO.get(equipmentUniqueId).monsterUniqueId = 0;
  }
  // Assigns a new array instead of changing the old one, so a caller that still holds the previous
  // list keeps its contents.
  hero.equipments = hero.equipments.filter(piece => !isMeant(piece));
}

/** Turns a piece into another kind, even while a hero wears it. */
function changeKind(player: Player, id: Int64, equipmentRefId: number): void {
  const piece = player.records.CmdEquipmentVO.get(id);
  piece.equipmentRefId = equipmentRefId;
  // A piece in the bag has no copy on a hero, so changing the record is enough.
  if (!piece.monsterUniqueId) return;
  const hero = player.records.CmdMonsterVO.get(piece.monsterUniqueId);
  // Replaces the hero's outdated copy at the same position, since the change above only reached
  // the record.
  hero.equipments = hero.equipments.map(worn => (worn.equipmentUniqueId === id ? { ...piece } : worn));
  refreshHero(player, hero);
}

function rowOf({ equipmentRefId }: Piece): RefRow<'equipmentRef'> {
  return getRow('equipmentRef', equipmentRefId);
}
