/*
 * Confirms a sign-up with an incomplete team: one button closes the panel, the other sends the
 * request and closes it.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';

/** Asks whether to sign up although a place is still free. */
export class Proxy3v3SignUpTip extends GamePanelProxy {
  override getUIClass = () => Panel3v3SignUpTip;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_结盟大厅_我的队伍_提示';
}

class Panel3v3SignUpTip extends GamePanel<Proxy3v3SignUpTip> {
  override init(): void {
    this.com.tm('btn_cancel').setClick(this.unload, this);
    this.com.tm('btn_sure').setClick(() => {
      // The answer isn't awaited, so the panel closes at once, whether or not the sign-up
      // succeeds.
      void DI.ModelMgr.Model3v3.cmdThreeVThreeSignUpReqMsg();
      this.unload();
    });
  }
}
