import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { HotUpdateMgr } from '#app/hot-update/hot-update-mgr';
import { FW } from '#framework/fw';
import { restartClient } from '#platform/host/restart';
import { Label } from '#platform/ui/label';
import { showLoginBackground } from './login-background';

interface UpdateParams {
  /** Version to update to. Default: the current release. */
  readonly version?: string;
}

/** Seconds before the download starts. */
const countdown = 3;
/** Width of the bar in pixels per percent. */
const widthPerPercent = 6.2;

/** Shows the progress of an update and stays open until the download ends. */
export class UpdateProxy extends GamePanelProxy<UpdateParams | undefined> {
  override getUIClass = () => PanelUpdate;
  override getUrl = () => 'ui://登录/组件_热更界面';
}

class PanelUpdate extends GamePanel<UpdateProxy> {
  private time = countdown;

  override init(params?: UpdateParams): void {
    const updates = HotUpdateMgr.inst();
    const version = params?.version ?? updates.resUpdateVersion;
    showLoginBackground(this.com);
    this.com.tm('text_updateTip').text = `${updates.clientVersion} -> ${version}`;
    this.updatePrigress('', 0);
    updates.GetCur()?.SetOnProgressFun((percent = 0, text = '') => this.updatePrigress(text, percent));
    if (updates.GetCur()) void this.download(version);
    this.toolSet.addTimer(1000, this.updateTime, this);
  }

  override unload(): void {}

  updatePrigress(text: string, percent: number): void {
    if (!this.isValid) return;
    const shown = Math.min(Math.max(percent, 0), 100);
    this.com.tm('text_updateNum').text = text;
    this.com.tm('bar').width = Math.ceil(shown * widthPerPercent);
  }

  /** Downloads the new files and restarts the client. The update is required, so a failure only offers a retry. */
  private async download(version: string): Promise<void> {
    const isDone = await HotUpdateMgr.inst().CheckAndUpdate(version);
    if (isDone) {
      restartClient();
    } else if (this.isValid) {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        tip: FW.G_W('更新失败，请检查网络后重试'),
        btn2Text: FW.G_W('重试'),
        rightCallback: () => this.download(version),
      });
    }
  }

  private updateTime(): void {
    this.time--;
    this.com.tm('text_timeTips', Label).setVar('s', String(this.time)).flushVars();
    if (this.time > 0) return;
    this.com.tmc('提示').selectedIndex = 1;
    this.toolSet.removeAll();
  }
}
