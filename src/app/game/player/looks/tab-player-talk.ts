/*
 * Shows chat bubbles in a wardrobe tab. The same `showBubble` helper draws the small picture in
 * each list item and the two samples for the selected bubble, so list and preview match. Putting a
 * bubble on is left to the inherited `wear`.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { showBubble } from '#app/widgets/players/show-bubble';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { expiryText } from './look-term';
import { type Look, LooksTab } from './looks-tab';

/** Wardrobe tab for chat bubbles. */
export class ProxyTabPlayerTalk extends GameTabProxy {
  override getUIClass = () => TabPlayerTalk;
  override getUrl = () => 'ui://角色系统/组件_角色系统_聊天气泡';
}

class TabPlayerTalk extends LooksTab {
  protected override readonly kind = ORNAMENT_TYPE.talk;
  protected override readonly requestToChoose = '请选择需要更换的聊天框';

  override init(): void {
    super.init();
    this.com.tm('btn_use').setClick(this.wear, this);
  }

  override enter(): void {
    super.enter();
    this.com.setSelectedPage('审核', DI.ModelMgr.ModelPublicData.isTiShenServer);
  }

  protected override showPicture(item: Component, { icon }: Look): void {
    showBubble(item.tm('com_temp_bubble', Component), icon);
  }

  /**
   * Both samples get the same icon. A bubble without a description still shows the label for the
   * activation condition, followed by whatever `FW.G_W` gives for an empty text.
   */
  protected override showChosen({ refId, icon, desc = '' }: Look): void {
    const { com } = this;
    showBubble(com.tm('com_temp_bubble1', Component), icon);
    showBubble(com.tm('com_temp_bubble2', Component), icon);
    com.tm('lb_time_limit').text = FW.G_W('期限：') + expiryText(refId);
    com.tm('lb_desc').text = FW.G_W('激活条件：') + FW.G_W(desc);
  }
}
