import { GameScene, GameSceneProxy } from '#app/base/game-scene';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { loadLettering } from '#platform/look/load-fonts';

/** First screen of accounts without a role: introduces the story and starts the opening battle. */
export class GuideStart extends GameSceneProxy {
  override getUIClass = () => SceneGuideStart;
  override getUrl = () => 'ui://新手引导/组件_新手引导_开场';
}

/** Milliseconds to wait for the battle's reports. Then the player creates a role without the battle. */
const reportTimeout = 12_000;

class SceneGuideStart extends GameScene<GuideStart> {
  /** Whether the request for the reports has ended, successfully or not. */
  private isAnswered = false;

  override init(): void {
    this.com.tm('按钮_出战').setClick(() => this.askOnce(() => this.fight()));
    this.com.tm('按钮_跳过').setClick(() => DI.CtrlMgr.CtrlLogin.regist.load());
    void DI.ModelMgr.ModelGuide.requestCmdGuideBattle().then(() => {
      this.isAnswered = true;
    });
    // Preloads the tables, which the battle needs, too.
    void DI.Ref.initAsync();
    // Preloads the font for the names of skills.
    void loadLettering();
  }

  /** Starts the battle. If its reports are missing, opens the screen to create a role. */
  private async fight(): Promise<void> {
    FW.showLoading(this.className);
    await FW.Task.waitUntil(() => !this.isValid || this.isAnswered, undefined, 0, reportTimeout);
    FW.removeLoading(this.className);
    if (!this.isValid) return;
    if (DI.ModelMgr.ModelGuide.isGuideBattleReportReady()) DI.CtrlMgr.CtrlBattle.guideBattle.load();
    else DI.CtrlMgr.CtrlLogin.regist.load();
  }
}
