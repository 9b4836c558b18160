/*
 * Answers with a fixed state: nothing recharged, reward not received.
 */
import { GodDemonState } from '#app/generated/enums';
import { handlers } from '../rules';

export default handlers({
  CmdRechargeGodDemonInfoReqMsg: () => ({ rechargeNum: 0, state: GodDemonState.NOT_RECEIVE }),
});
