import { GameScene, GameSceneProxy } from '#app/base/game-scene';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { loadLettering } from '#platform/look/load-fonts';

/** What an account sees before it has a role: what time it comes into, and the way into the first battle. */
export class GuideStart extends GameSceneProxy {
  override getUIClass = () => SceneGuideStart;
  override getUrl = () => 'ui://新手引导/组件_新手引导_开场';
}

/** How long the player waits for the battle, in milliseconds, before he goes on without it. */
const patience = 12_000;

class SceneGuideStart extends GameScene<GuideStart> {
  /** Whether the server has sent the battle or refused it. */
  private isAnswered = false;

  override init(): void {
    this.com.tm('按钮_出战').setClick(() => this.askOnce(() => this.fight()));
    this.com.tm('按钮_跳过').setClick(() => DI.CtrlMgr.CtrlLogin.regist.load());
    void DI.ModelMgr.ModelGuide.requestCmdGuideBattle().then(() => {
      this.isAnswered = true;
    });
    // The battle reads tables that play needs anyway.
    void DI.Ref.initAsync();
    // Its skills have lettered names.
    void loadLettering();
  }

  /** Without a battle the player makes his role at once. */
  private async fight(): Promise<void> {
    FW.showLoading(this.className);
    await FW.Task.waitUntil(() => !this.isValid || this.isAnswered, undefined, 0, patience);
    FW.removeLoading(this.className);
    if (!this.isValid) return;
    if (DI.ModelMgr.ModelGuide.isGuideBattleReportReady()) DI.CtrlMgr.CtrlBattle.guideBattle.load();
    else DI.CtrlMgr.CtrlLogin.regist.load();
  }
}
