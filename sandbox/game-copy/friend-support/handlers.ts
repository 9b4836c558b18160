/*
 * Serves two game modes with one implementation of lending and hiring, created once for each mode.
 * The messages differ by mode, the logic doesn't.
 */
import { FriendSupportType } from '#app/enum/friend-support';
import { handlers } from '#sandbox/core/rules';
import { friendSupport, removeUnavailableHeroes } from '#sandbox/hero/friend-support';

/**
 * The functions are passed on without their object, so they can't rely on `this`.
 */
const ride = friendSupport(FriendSupportType.EXPEDITION);
const trial = friendSupport(FriendSupportType.ENDLESS_TRIL);

export const afterRequest = removeUnavailableHeroes;

/** Lending heroes to friends, for the solo ride and the endless trial. */
export default handlers({
  CmdExpeditionSupportListReqMsg: ride.list,
  CmdExpeditionSelectSupportReqMsg: ride.hire,
  CmdExpeditionSupportReqMsg: ride.lend,

  CmdEndlessTrialSupportListReqMsg: trial.list,
  CmdEndlessTrialSelectSupportReqMsg: trial.hire,
  CmdEndlessTrialSupportReqMsg: trial.lend,
});
