import { DI } from '#app/controller/di';
import { isPlaying, openWhenIdle } from '#app/widgets/when-idle';
import { FW } from '#framework/fw';
import { clientReplaced, isClientReplaced } from '#platform/host/newer-client';
import { restartClient } from '#platform/host/restart';

/**
 * Asks the player to restart when a new release has replaced the running client, whose files are then gone from the
 * server. Asks at once if the client needs one of those files, otherwise when the player is idle. Never restarts by
 * itself during the game, since the player may be in a battle.
 */
export function askToRestartWhenReplaced(): void {
  FW.askToRestart = askToRestart;
  clientReplaced.add(() => void openWhenIdle(askToRestart));
}

async function askToRestart(): Promise<void> {
  const isReplaced = await isClientReplaced();
  // Before the city the player has nothing to lose. A file that always fails must not cause endless restarts, though.
  if (isReplaced && !isPlaying()) {
    restartClient();
    return;
  }
  const reason = isReplaced ? '游戏已更新，需要重新进入' : '加载失败，需要重新进入游戏';
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: FW.G_W(reason),
    isDouble: true,
    btn1Text: FW.G_W('稍后'),
    btn2Text: FW.G_W('重新进入'),
    rightCallback: restartClient,
  });
}
