/*
 * Attaches three tap counters to buttons of the login screen, which unlock the testers' server
 * list, skip the guide, or offer an update. The third button serves two purposes: for a tester it
 * leads to the choice of a version, for others on an internal build it grants tester status.
 * Granting it takes effect at once, as `checkWhiteUser` is asked again on the next tap.
 */
import { DI } from '#app/controller/di';
import { HotUpdateMgr } from '#app/hot-update/hot-update-mgr';
import { ScriptObject } from '#framework/script-object';
import type { LayerLogin } from './login';
import { UpdateProxy } from './update-proxy';
import { UpdateVersionTestProxy } from './update-version-test-proxy';

const guideTaps = 4;
const updateTaps = 4;
const whiteUserTaps = 9;

/** Hidden buttons for testers, which react after a number of taps. */
export class TesterTaps extends ScriptObject {
  /** True until the testers' server list was loaded. */
  private canUpdateWhiteList = true;
  private guideCount = 0;
  private updateCount = 0;
  private whiteUserCount = 0;

  constructor(private readonly screen: LayerLogin) {
    super();
    const { com } = screen;
    com.tm('按钮_测试').setClick(this.clickTest, this);
    com.tm('按钮_测试2').setClick(this.clickTest2, this);
    com.tm('btn_white_update').setClick(this.onBtnWhiteUpdate, this);
    this.updateWhiteUserState();
  }

  /** Loads the testers' server list. */
  private clickTest(): void {
    const { ModelPublicData } = DI.ModelMgr;
    ModelPublicData.addClickTestTime();
    if (!ModelPublicData.isClickTestOK() || !this.canUpdateWhiteList) return;
    // Set before the request starts, so further taps can't load the list a second time.
    this.canUpdateWhiteList = false;
    void this.screen.requestServerList();
  }

  /** Disables the guide. */
  private clickTest2(): void {
    // Comparing for equality makes this fire on the fourth tap only; the fifth and later ones
    // return here.
    if (++this.guideCount !== guideTaps) return;
    this.screen.flow.guideDebug = true;
    this.log('忽略引导！');
  }

  /** Asks a tester which version to update to. On internal builds, anybody can become a tester here. */
  private onBtnWhiteUpdate(): void {
    const { ModelPublicData } = DI.ModelMgr;
    if (ModelPublicData.checkWhiteUser()) {
      // `&&` stops early, so taps count only while an update is needed. The fourth opens the
      // panel.
      if (HotUpdateMgr.inst().NeedUpdate() && ++this.updateCount === updateTaps) this.askForVersion();
    } else if (ModelPublicData.versionData.isNeiWang() && ++this.whiteUserCount === whiteUserTaps) {
      // Reached on the ninth tap. The flag must be set before the button's page is refreshed
      // below.
      ModelPublicData.isCustomWhiteUser = true;
      this.updateWhiteUserState();
    }
  }

  private askForVersion(): void {
    this.screen.proxy.addPanel(UpdateVersionTestProxy, {
      callback: () => {
        this.whiteUserHotUpdate();
        // Starting from 0 again lets four more taps reopen the panel.
        this.updateCount = 0;
      },
    });
  }

  /**
   * Runs after the version was chosen, and the page 状态 follows whether that version needs an
   * update.
   */
  private whiteUserHotUpdate(): void {
    const updates = HotUpdateMgr.inst();
    const isNeeded = updates.isNeedHotUpdateTest();
    this.screen.com.setSelectedPage('状态', isNeeded ? '更新' : '登录');
    if (isNeeded) this.screen.proxy.addPanel(UpdateProxy, { version: updates.resUpdateVersionTest });
    else this.log('白名单,不需要更新!');
  }

  updateWhiteUserState(): void {
    const isTester = DI.ModelMgr.ModelPublicData.checkWhiteUser();
    this.screen.com.tm('btn_white_update').setSelectedPage('白名单', isTester);
  }
}
