import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { HotUpdateMgr } from '#app/hot-update/hot-update-mgr';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';

interface UpdateVersionTestParams {
  /** Starts the update. */
  callback(): void;
}

/** Asks a tester for the version to update to. */
export class UpdateVersionTestProxy extends GamePanelProxy<UpdateVersionTestParams> {
  override getUIClass = () => PanelUpdateVersionTest;
  override getUrl = () => 'ui://登录/组件_输入测试';
}

class PanelUpdateVersionTest extends GamePanel<UpdateVersionTestProxy> {
  override init(): void {
    this.com.tm('btn_ok').setClick(this.startUpdate, this);
  }

  /** Without an input, updates to the next version. */
  private startUpdate(): void {
    const version = this.com.tm('input_version').text.trim();
    if (version && !Func.checkFormatVersion(version, 3)) {
      FW.showTip(FW.G_W('版本号应为三段数字，例如 1.2.3'));
      return;
    }
    HotUpdateMgr.hotVersionTest = version;
    this.unload();
    this.proxy.initParams.callback();
  }
}
