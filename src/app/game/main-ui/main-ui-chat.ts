/*
 * Draws a floating chat button together with an entry to the small games. The proxy only supplies
 * the layer class, its resource and its sort order; the layer does the rest. Clicks, appearance
 * and dragging are set up in init, and enter then subscribes to events. From there the chat
 * panel's state toggles the chat button, a change of view toggles the games entry, and the chat
 * badge updates the count.
 */
import { GameLayerUI, GameLayerUIProxy } from '#app/base/game-layer-ui';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdChatChannel } from '#app/generated/enums';
import { LayerOrder } from '#framework/ui/layer-order';
import { Button } from '#platform/ui/button';
import { makeDraggable } from '#platform/ui/drag';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.CHAT_PANEL_STATE]: [isOpen: boolean];
  }
}

/** Chat button, which the player can drag. */
export class MainUIChat extends GameLayerUIProxy {
  override getUIClass = () => LayerMainChat;
  override getUrl = () => 'ui://主界面/组件_下UI_聊天';
  override getSortOrder = () => LayerOrder.Special;
}

class LayerMainChat extends GameLayerUI<MainUIChat> {
  private chat!: Button;
  /**
   * Ends the current dragging; undefined until enableDragging has run once.
   */
  private stopDragging: (() => void) | undefined;

  override init(): void {
    this.chat = this.com.tm('按钮_功能_聊天', Button);
    this.chat.soundCustom = 'sound_ui_xiaotubiao';
    this.chat.setClick(() => DI.CtrlMgr.CtrlChatNew.showChat({ CmdChatChannel: CmdChatChannel.World }));
    this.com.tm('按钮_功能_小游戏入口').setClick(() => DI.CtrlMgr.CtrlMainCity.try2EnterGame(true));
    this.com.setSelectedIndex('马甲包', DI.ModelMgr.ModelPublicData.vestPage);
    // The event subscribed to in enter reports only later changes, so the current view is applied
    // here.
    this.showSmallGame(DI.CtrlMgr.CtrlMainCity.mianCityUiType);
    this.enableDragging();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.CHAT_PANEL_STATE, this.changeShow);
    this.listen(DI.DIEvent, DIEventType.MAINCITY_TYPE_CHANGE, this.showSmallGame);
    watchBadges(this, [RedDotType.RDChatAll], this.onRefreshRedDot);
  }

  override onViewResize(): void {
    this.enableDragging();
  }

  /** Keeps the button between the bars. On wide displays, it stays within the game's area. */
  private enableDragging(): void {
    const { width, height } = this.com;
    const margin = (width - 720) / 2;
    // A width of 720 gives x from 2 to 720, and a width of 1000 gives a margin of 140 and x from
    // 142 to 860. The area ends at height - 162 plus the button's own height, so a button kept
    // wholly inside has its top edge no lower than height - 162.
    const bounds = { x: margin + 2, y: 55, width: 718, height: height - 162 - 55 + this.chat.height };
    // This runs again after a resize, so the dragging with the old bounds has to end before a new
    // one is attached.
    this.stopDragging?.();
    this.stopDragging = makeDraggable(this.chat, { bounds });
  }

  /** Hides the small games in the campaign, which has a button of its own there. */
  private showSmallGame(view: MainCityUiType): void {
    const hasGame = !!DI.ModelMgr.ModelPublicData.versionData.getMiniGameType();
    this.com.tm('按钮_功能_小游戏入口').visible = hasGame && view === MainCityUiType.City;
  }

  private onRefreshRedDot(): void {
    const [isLit, number] = DI.ModelMgr.ModelRedDot.getIsActiveAndNumber([RedDotType.RDChatAll]);
    this.chat.setSelectedPage('红点', isLit);
    // 99 is shown as it is, 100 becomes 99+.
    this.chat.tm('lb_num').text = number > 99 ? '99+' : String(number);
  }

  private changeShow(isOpen: boolean): void {
    this.chat.visible = !isOpen;
  }
}
