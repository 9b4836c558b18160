import { FriendSupportType } from '#app/enum/friend-support';
import { handlers } from '#sandbox/core/rules';
import { dismissStrangers, friendAid } from '#sandbox/hero/friend-aid';

const ride = friendAid(FriendSupportType.EXPEDITION);
const trial = friendAid(FriendSupportType.ENDLESS_TRIL);

export const afterRequest = dismissStrangers;

/** Friends lend each other heroes for the solo ride and for the endless trial. */
export default handlers({
  CmdExpeditionSupportListReqMsg: ride.list,
  CmdExpeditionSelectSupportReqMsg: ride.hire,
  CmdExpeditionSupportReqMsg: ride.lend,

  CmdEndlessTrialSupportListReqMsg: trial.list,
  CmdEndlessTrialSelectSupportReqMsg: trial.hire,
  CmdEndlessTrialSupportReqMsg: trial.lend,
});
