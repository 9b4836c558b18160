import { DI } from '#app/controller/di';
import { isPlaying, openWhenIdle } from '#app/widgets/when-idle';
import { FW } from '#framework/fw';
import { clientReplaced, isClientReplaced } from '#platform/host/newer-client';
import { restartClient } from '#platform/host/restart';

/**
 * Lets the player start anew when a newer client has taken the place of his, whose files are gone: at once when he asks
 * for one of them, else when he has time. He may be in a fight, so that he is never made to.
 */
export function askToRestartWhenReplaced(): void {
  FW.askToRestart = askToRestart;
  clientReplaced.add(() => void openWhenIdle(askToRestart));
}

async function askToRestart(): Promise<void> {
  // Who is not in the game yet has nothing to lose.
  if (!isPlaying()) {
    restartClient();
    return;
  }
  const reason = (await isClientReplaced()) ? '游戏已更新，需要重新进入' : '加载失败，需要重新进入游戏';
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: FW.G_W(reason),
    isDouble: true,
    btn1Text: FW.G_W('稍后'),
    btn2Text: FW.G_W('重新进入'),
    rightCallback: restartClient,
  });
}
