/*
 * Answers NOT_ACHIEVE to whoever asks, and keeps nothing about it.
 */
import { CmdCollectRewardStatus } from '#app/generated/enums';
import { handlers } from '../rules';

export default handlers({
  CmdCollectInfoReqMsg: () => ({ collectStatus: CmdCollectRewardStatus.NOT_ACHIEVE }),
});
