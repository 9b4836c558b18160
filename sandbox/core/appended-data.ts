import { CmdClientAppendDataModelEnum } from '#app/generated/enums';
import type { Player } from './player';
import { decode } from './wire';

/** Keeps what rode along with a request: how far the player has come in the guide. */
export function takeAppendedData(player: Player, bytes: Uint8Array): void {
  for (const appended of decode('CmdClientAppendData', bytes).tlCmdClientAppendDataModel) {
    if (appended.cmdClientAppendDataModelEnum !== CmdClientAppendDataModelEnum.CmdGuideList) continue;
    for (const progress of decode('CmdGuideList', appended.appendData).tlCmdGuide) {
      player.records.CmdGuideVO.put(progress);
    }
  }
}
