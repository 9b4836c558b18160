/*
 * Forges pieces of gear for a price and lets the player equip or dismantle them. Kept pieces are
 * stored in `CmdCompomentVO`, and a stored piece that isn't `on` blocks further forging until it
 * is dealt with. Automatic forging sends its pieces through the player's settings and
 * `bestPerSlot`, and turns the rest into goods at once.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdCompomentVO } from '#app/generated/messages';
import { mergeGoods } from '#app/utils/merge-goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { countAction } from '#sandbox/task/actions';
import { dismantlingGoods, equippedInSlotOf, forgePiece, kindOf, lordOf, setting } from './gear';
import { meetsForgeSettings } from './handlers-wishes';
import { addLordRecord } from './records';

/** `LordRecordType` of forged pieces. */
const forgingRecord = 1;
const wears = 1;

export function enter(player: Player): void {
  lordOf(player);
}

export default handlers({
  /**
   * Forges one piece, or several automatically. Automatic forging keeps only the best piece of each slot that meets the
   * settings, and dismantles the others.
   */
  CmdCompomentMakeReqMsg(player, { times, auto }) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.LordMain)) refuse('功能未开启');
    if (player.records.CmdCompomentVO.all().some(({ on }) => !on)) refuse('请先处理打造出的装备');
    const max = getRow('compomentLevelRef', lordOf(player).level, 'id').makeTimes;
    // The negated range also refuses a missing number, for which both comparisons are false.
    if (auto && !(times >= 1 && times <= max)) refuse('打造等级不足');
    const [price] = setting('makeConsume');
    // The player's stock limits the number: with 25 goods at a price of 10, a request for 10
    // forges 2.
    const count = Math.min(auto ? times : 1, Math.floor(player.count(price.refId) / price.number));
    if (!count) refuse('打造消耗不足');
    player.pay(price, count);
    countAction(player, 'lordGearForged', count);

    const forged = Array.from({ length: count }, () => forgePiece(player));
    const kept = auto ? bestPerSlot(forged.filter(piece => meetsForgeSettings(player, piece))) : forged;
    for (const piece of kept) player.records.CmdCompomentVO.put(piece);
    // `includes` compares by identity, which works because filtering and `bestPerSlot` pass on the
    // same objects.
    const remains = mergeGoods(dismantlingGoods(forged.filter(piece => !kept.includes(piece))));
    const pieces = kept.map(({ refId }) => ({ refId, number: 1 }));
    addLordRecord(player, forgingRecord, [...pieces, ...remains]);
    // The record lists the kept pieces too, but only the goods from dismantling are gained here,
    // as the pieces were stored above.
    return { reward: player.gain(remains) };
  },

  /**
   * Equips or dismantles a piece. The replaced piece has to be decided on next, or is dismantled at once if `spilt` is
   * set.
   */
  CmdCompomentOperateReqMsg(player, { operatorType, id, spilt }) {
    const pieces = player.records.CmdCompomentVO;
    const piece = pieces.get(id);
    if (piece.on) refuse('已穿戴该装备');
    const split: CmdCompomentVO[] = [];
    if (operatorType === wears) {
      // The worn piece is looked up before `piece.on` is set, while the new piece can't yet be
      // taken for it.
      const before = equippedInSlotOf(player, piece);
      // Without `spilt`, the old piece stays stored with `on` unset, and so blocks forging.
      if (before) before.on = false;
      if (before && spilt) split.push(before);
      piece.on = true;
    } else {
      split.push(piece);
    }
    const reward = player.gain(dismantlingGoods(split));
    for (const { id } of split) pieces.delete(id);
    // A dismantled piece wasn't worn, so the heroes need refreshing only after equipping.
    if (piece.on) refreshHeroes(player);
    return { reward };
  },
});

function bestPerSlot(pieces: readonly CmdCompomentVO[]): CmdCompomentVO[] {
  const best = new Map<number, CmdCompomentVO>();
  for (const piece of pieces) {
    const { type } = kindOf(piece.refId);
    // On equal scores the earlier piece stays. A piece with a score of 0 isn't kept.
    if ((best.get(type)?.score ?? 0) < piece.score) best.set(type, piece);
  }
  return [...best.values()];
}
