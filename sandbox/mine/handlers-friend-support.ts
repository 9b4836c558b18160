/*
 * Connects the mine's friend support requests to the shared support rules, all bound to the MINE
 * type, so that no support logic lives here.
 */
import { FriendSupportType } from '#app/enum/friend-support';
import { handlers } from '#sandbox/core/rules';
import { friendSupport, hiredHeroes } from '#sandbox/hero/friend-support';

const { MINE } = FriendSupportType;
const support = friendSupport(MINE);

export default handlers({
  CmdMinePlayerMonsterReqMsg: player => ({ friendSupport: hiredHeroes(player, MINE) }),
  CmdMineSupportListReqMsg: support.list,
  CmdMineSupportSelectReqMsg: support.hire,
  CmdMineSupportDispatchReqMsg: support.lend,
});
