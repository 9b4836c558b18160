import type { Player } from '../player';
import { handlers } from '../rules';
import { rows } from '../tables';

/** Every group of servers is hosted by the player's own, so that no client needs a second connection. */
export function enter({ records, serverId }: Player): void {
  for (const { refId } of rows('serverGroupFunctionRef').rows) {
    records.CmdServerGroupVO.find(refId) ??
      records.CmdServerGroupVO.put({ type: refId, mainServer: serverId, serverList: [serverId] });
  }
}

export default handlers({
  CmdServerGroupLoginCSReqMsg: (_player, { type }) => ({ type }),
  CmdServerGroupLogoutCSReqMsg: (_player, { type }) => ({ type }),
});
