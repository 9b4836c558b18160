import { CmdClientAppendDataModelEnum } from '#app/generated/enums';
import type { Player } from './player';
import { decode } from './wire';

/** Stores the progress of the guide, which clients append to their requests. */
export function takeAppendedData(player: Player, bytes: Uint8Array): void {
  for (const appended of decode('CmdClientAppendData', bytes).tlCmdClientAppendDataModel) {
    if (appended.cmdClientAppendDataModelEnum !== CmdClientAppendDataModelEnum.CmdGuideList) continue;
    for (const progress of decode('CmdGuideList', appended.appendData).tlCmdGuide) {
      player.records.CmdGuideVO.put(progress);
    }
  }
}
