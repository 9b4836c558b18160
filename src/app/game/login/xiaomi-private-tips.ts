/*
 * Shows a consent layer with a yes and a no button, plus two buttons that open the user agreement
 * and the privacy policy. Both answers run through one method, and the page of the 'state'
 * controller is the only memory of an earlier refusal.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { LoginNotice, NoticeType } from './login-notice';

/** Asks for consent to the privacy policy on platforms that require it before login. */
export class XiaomiPrivateTips extends GameLayerProxy {
  override getUIClass = () => LayerXiaomiPrivateTips;
  override getUrl = () => 'ui://登录/组件_登录_小米提示';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerXiaomiPrivateTips extends GameLayer<XiaomiPrivateTips> {
  override init(): void {
    const { com, proxy } = this;
    com.tm('btn_yes').setClick(() => this.answer(true));
    com.tm('btn_no').setClick(() => this.answer(false));
    com.tm('btn_user').setClick(() => proxy.addPanel(LoginNotice, { type: NoticeType.userAgreement }));
    com.tm('bnt_private').setClick(() => proxy.addPanel(LoginNotice, { type: NoticeType.privacyPolicy }));
  }

  /** Asks once more before it accepts a refusal. */
  private answer(isYes: boolean): void {
    const state = this.com.tmc('state');
    const hasRefused = state.selectedPage === 'refuse';
    // Equal values mean that the answer goes against the current page: yes on 'refuse' returns to
    // 'default', and a first no leads to 'refuse'. Only yes on 'default' or no on 'refuse' gets
    // stored.
    if (isYes === hasRefused) {
      state.setSelectedPage(hasRefused ? 'default' : 'refuse');
      return;
    }
    DI.ModelMgr.ModelLogin.savePrivacyState(isYes ? 'true' : 'false');
    this.unload();
  }
}
