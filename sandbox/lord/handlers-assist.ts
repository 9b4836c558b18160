/*
 * Raises the level of the lord's adviser, records what its packs deliver, and sets up its daily
 * tasks and the badge for free packs. Level and experience are kept as goods of the player, so
 * they are read with `count` and changed with `pay` and `gain`. Level rewards and goods from packs
 * go into the same kind of record, which the client can ask for.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow } from '#sandbox/core/tables';
import { type OfferKinds, type OfferRules, offersOfKind } from '#sandbox/economy/offers';
import { setBadge } from '#sandbox/red-dot/badges';
import { dailyExpiryMail, everyDay, type TaskLists } from '#sandbox/task/progress';
import { addLordRecord, lordRecords } from './records';

const [level, experience] = [1500022, 1500023];
/** `LordRecordType` of the adviser's rewards. */
const assistRecord = 2;
const kinds: readonly string[] = [RechargeType.LordAssist, RechargeType.LordAssistDayLimit];

const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.LordMain);

export const taskLists: TaskLists = {
  [TaskShowType.LordAssist]: { isOpen, cycle: everyDay, expiryMail: dailyExpiryMail },
};

export default handlers({
  /** Raises the adviser's level. Excess experience counts towards the next level. */
  CmdCompomentAssistLevelUpReqMsg(player) {
    // A player who never raised the level owns none of this good, which counts as level 1.
    const current = player.count(level) || 1;
    // The row of the level to be reached holds its price and reward. Without such a row the level
    // is at its maximum.
    const next = findRow('compomentAssistLevelRef', current + 1, 'id') ?? refuse('已满级');
    if (player.count(experience) < next.needExp) refuse('升级积分不足');
    player.pay({ refId: experience, number: next.needExp });
    // Adds the difference to what is owned, not simply 1. The first time this is 1 + 1 - 0 = 2,
    // which makes up for the level 1 that was only assumed; from level 5 it is 6 - 5 = 1.
    player.gain({ refId: level, number: current + 1 - player.count(level) });
    player.gain(next.reward);
    addLordRecord(player, assistRecord, next.reward);
  },

  CmdCompomentRecordReqMsg: (player, { type }) => ({ record: [...lordRecords(player, type)] }),
});

const recorded: OfferRules = {
  // `goods` may be a single item or a list, and `flat` makes a list of either.
  sold: (player, _pack, goods) => addLordRecord(player, assistRecord, [goods].flat()),
};

export const offers: OfferKinds = Object.fromEntries(kinds.map(kind => [kind, recorded]));

/** Counts the free packs that can be claimed. */
export function afterRequest(player: Player): void {
  // Sets 0 while the function is closed, so that free packs behind a closed function show no
  // badge.
  setBadge(player, CmdRedPointType.compoment_recharge, isOpen(player) ? freePacks(player) : 0);
}

function freePacks(player: Player): number {
  return kinds.reduce((sum, kind) => sum + offersOfKind(player, kind).countFree(), 0);
}
