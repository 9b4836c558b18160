import type { Player } from '../player';
import { handlers } from '../rules';
import { rows } from '../tables';

/** Shows every button of the main screen that a server may hide. */
export function enter({ records }: Player): void {
  for (const { refId, disappear } of rows('functionActOpenRef').rows) {
    if (!disappear || records.CmdDisplayVO.find(refId)) continue;
    records.CmdDisplayVO.put({ actFunctionOpenRefId: refId, display: true });
  }
}

export default handlers({
  // Nothing here ends by itself.
  CmdDisplayCheckReqMsg() {},
});
