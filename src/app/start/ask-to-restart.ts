import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { clientReplaced } from '#platform/host/newer-client';
import { restartClient } from '#platform/host/restart';

/** Lets the player start anew when a newer client has taken the place of his, whose files are gone. */
export function askToRestartWhenReplaced(): void {
  const text = FW.G_W('游戏已更新，请重新进入');
  clientReplaced.add(() => DI.CtrlMgr.CtrlTip.showReconnectFail(text, restartClient));
}
