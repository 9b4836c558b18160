import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { AnyView } from '#framework/ui/ui-base';
import { MainUIBottom } from './main-ui-bottom';
import { MainUIChat } from './main-ui-chat';
import { MainUILeft, MainUILeftTipType } from './main-ui-left';
import { MainUIRight } from './main-ui-right';
import { MainUITop } from './main-ui-top';
import { MainUITopRight } from './main-ui-top-right';

/** Holds the bars around the home view. Which ones are there depends on whether it shows the city or the march. */
export class CtrlMainUI extends CtrlBehavior {
  static override __cname = 'CtrlMainUI';
  declare static readonly instance: CtrlMainUI;

  private readonly _mainUIRight = this.createUI(MainUIRight);
  private readonly _mainUILeft = this.createUI(MainUILeft);
  private readonly _mainUIBottom = this.createUI(MainUIBottom);
  private readonly _mainUITop = this.createUI(MainUITop);
  private readonly _mainUITopRight = this.createUI(MainUITopRight);
  private readonly _mainUIChat = this.createUI(MainUIChat);

  /** The class names of the bars that belong to every home view. */
  readonly AwaitUINames: readonly string[] = [
    this._mainUIRight,
    this._mainUILeft,
    this._mainUIBottom,
    this._mainUITop,
    this._mainUITopRight,
  ].map(({ className }) => className);

  get mainUITop(): MainUITop {
    return this._mainUITop;
  }

  get mianUIBottom(): MainUIBottom {
    return this._mainUIBottom;
  }

  get mainUIChat(): MainUIChat {
    return this._mainUIChat;
  }

  get mainUITopRight(): MainUITopRight {
    return this._mainUITopRight;
  }

  // ---- Opening and closing

  loadMainCityUI(): void {
    this._mainUILeft.load();
    this._mainUIRight.load();
    this._mainUIBottom.loadMainCityBottom();
    this.loadUpperBars();
    DI.CtrlMgr.CtrlAudio.playMainCityBgm();
  }

  loadworldUI(): void {
    this._mainUIRight.load();
    this._mainUILeft.load();
    this._mainUIBottom.loadWorldBottom();
    this.loadUpperBars();
  }

  private loadUpperBars(): void {
    this._mainUITop.load();
    this._mainUITopRight.load();
    this._mainUIChat.load();
  }

  unloadMainUI(): void {
    this.unloadWorldUI();
    this._mainUITopRight.unload();
    this._mainUIChat.unload();
  }

  /** Leaves the activities and the chat where they are. */
  unloadWorldUI(): void {
    this._mainUIRight.unload();
    this._mainUIBottom.unload();
    this._mainUITop.unload();
    this._mainUILeft.unload();
  }

  showMainUIBottom(): void {
    this._mainUIBottom.loadMainCityBottom();
  }

  // ---- Hiding

  /** @param withBottom - whether the lower bar goes with the others */
  setMainUIVisible(visible: boolean, withBottom = true): void {
    this._mainUIRight.setVisible(visible);
    this._mainUILeft.setVisible(visible);
    if (withBottom) this._mainUIBottom.setVisible(visible);
    this._mainUITop.setVisible(visible);
    this._mainUITopRight.setVisible(visible);
    this._mainUIChat.setVisible(visible);
    // Nobody fights while they can be seen.
    if (visible) SoldierAni.removeBattleSoldierRes();
  }

  /** Shows the bars that belong to the march, too, and hides the others. */
  loadStageUI(): void {
    this._mainUIRight.setVisible(false);
    this._mainUIBottom.setVisible(true);
    this._mainUILeft.setVisible(false);
    this._mainUITop.setVisible(true);
    this._mainUITopRight.setVisible(false);
    this._mainUIChat.setVisible(true);
  }

  /**
   * Leaves only the player's bar and the keys around a page that lies between them, until it is left. The order of
   * such a page is `LayerOrder.Main`.
   */
  surround(page: AnyView): void {
    const others = [this._mainUIRight, this._mainUILeft, this._mainUITopRight, this._mainUIChat];
    for (const bar of others) bar.setVisible(false, page.className);
    page.whenLeft(() => {
      for (const bar of others) bar.setVisible(true, page.className);
    });
  }

  setTopUIVisible(visible: boolean): void {
    this._mainUITop.setVisible(visible);
  }

  /** Reminds the player of the beauties, once he can visit them. */
  showWife(): void {
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ningxiangge, false)) return;
    DI.DIEvent.dispatchEvent(DIEventType.MAIN_UI_WIFE, true, MainUILeftTipType.wife);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMainUI: CtrlMainUI;
  }
}
