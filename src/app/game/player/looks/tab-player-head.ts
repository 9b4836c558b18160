/*
 * Draws avatars in a wardrobe tab and lets the player put one on. The tab builds on `LooksTab` and
 * adds just the kind, the prompt and the list picture; the use button calls the inherited `wear`.
 * Unlike the tab for frames, it doesn't override `showChosen`.
 */
import { GameTabProxy } from '#app/base/game-tab';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Component } from '#platform/ui/component';
import { type Look, LooksTab } from './looks-tab';

/** Wardrobe tab for avatars. */
export class ProxyTabPlayerHead extends GameTabProxy {
  override getUIClass = () => TabPlayerHead;
  override getUrl = () => 'ui://角色系统/组件_角色系统_头像';
}

class TabPlayerHead extends LooksTab {
  protected override readonly kind = ORNAMENT_TYPE.head;
  protected override readonly requestToChoose = '请选择需要更换的头像';

  override init(): void {
    super.init();
    this.com.tm('btn_use').setClick(this.wear, this);
  }

  protected override showPicture(item: Component, { icon }: Look): void {
    item.tm('com', ViewNewPlayerHeadItem).setIcon(icon);
  }
}
