/*
 * Draws avatar frames in a wardrobe tab and previews the selected one. The proxy ties the tab
 * class to its UI component. The tab only supplies the kind, the prompt and the drawing methods
 * that `LooksTab` leaves to it, and hands clicks on the use button to the inherited `wear`.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { expiryText } from './look-term';
import { type Look, LooksTab } from './looks-tab';

/** Wardrobe tab for avatar frames. */
export class ProxyTabPlayerHeadFrame extends GameTabProxy {
  override getUIClass = () => TabPlayerHeadFrame;
  override getUrl = () => 'ui://角色系统/组件_角色系统_头像框';
}

class TabPlayerHeadFrame extends LooksTab {
  protected override readonly kind = ORNAMENT_TYPE.headFrame;
  protected override readonly requestToChoose = '请选择需要更换的头像框';

  override init(): void {
    super.init();
    this.com.tm('btn_use').setClick(this.wear, this);
  }

  protected override showPicture(item: Component, { icon }: Look): void {
    item.tm('com', ViewNewPlayerHeadItem).setFrame(icon);
  }

  /** Shows the selected frame around the player's avatar. */
  protected override showChosen({ refId, name, desc = '' }: Look): void {
    const { com } = this;
    const { ModelPlayerHead } = DI.ModelMgr;
    com.tm('now.lb_name').text = FW.G_W(name);
    const face = ModelPlayerHead.getWorn(ORNAMENT_TYPE.head);
    // The avatar worn now is combined with the selected frame, so the preview shows a pairing that
    // isn't worn yet. `getWorn` gives 0 if there is no avatar.
    void com.tm('now.com', ViewNewPlayerHeadItem).updateHead2(face, refId, undefined, undefined, true);
    com.tm('lb_tips').text = FW.G_W(desc);
    com.tm('lb_time').text = expiryText(refId);
    // An expired frame counts as inactive here, since `isActive` compares the end time with the
    // server's time.
    com.setSelectedPage('激活', ModelPlayerHead.isActive(refId));
  }
}
