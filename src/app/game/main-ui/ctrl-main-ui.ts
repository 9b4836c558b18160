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

/** Bars around the home view. Which ones are visible depends on whether it shows the city or the march. */
export class CtrlMainUI extends CtrlBehavior {
  declare static readonly instance: CtrlMainUI;

  readonly mainUITop = this.createUI(MainUITop);
  readonly mainUITopRight = this.createUI(MainUITopRight);
  readonly mainUIChat = this.createUI(MainUIChat);
  readonly mianUIBottom = this.createUI(MainUIBottom);
  private readonly left = this.createUI(MainUILeft);
  private readonly right = this.createUI(MainUIRight);

  /** Class names of the bars that every home view has. */
  readonly AwaitUINames: readonly string[] = [
    this.right,
    this.left,
    this.mianUIBottom,
    this.mainUITop,
    this.mainUITopRight,
  ].map(({ className }) => className);

  // ---- Opening and closing

  loadMainCityUI(): void {
    this.left.load();
    this.right.load();
    this.mianUIBottom.loadMainCityBottom();
    this.loadUpperBars();
  }

  loadworldUI(): void {
    this.right.load();
    this.left.load();
    this.mianUIBottom.loadWorldBottom();
    this.loadUpperBars();
  }

  private loadUpperBars(): void {
    this.mainUITop.load();
    this.mainUITopRight.load();
    this.mainUIChat.load();
  }

  unloadMainUI(): void {
    this.unloadWorldUI();
    this.mainUITopRight.unload();
    this.mainUIChat.unload();
  }

  /** Closes the bars except for activities and chat. */
  unloadWorldUI(): void {
    this.right.unload();
    this.mianUIBottom.unload();
    this.mainUITop.unload();
    this.left.unload();
  }

  showMainUIBottom(): void {
    this.mianUIBottom.loadMainCityBottom();
  }

  // ---- Hiding

  /** @param withBottom - whether to include the bottom bar */
  setMainUIVisible(visible: boolean, withBottom = true): void {
    this.right.setVisible(visible);
    this.left.setVisible(visible);
    if (withBottom) this.mianUIBottom.setVisible(visible);
    this.mainUITop.setVisible(visible);
    this.mainUITopRight.setVisible(visible);
    this.mainUIChat.setVisible(visible);
    // No battle is running while the bars are visible.
    if (visible) SoldierAni.removeBattleSoldierRes();
  }

  /** Shows only the bars that the march uses. */
  loadStageUI(): void {
    this.right.setVisible(false);
    this.mianUIBottom.setVisible(true);
    this.left.setVisible(false);
    this.mainUITop.setVisible(true);
    this.mainUITopRight.setVisible(false);
    this.mainUIChat.setVisible(true);
  }

  /**
   * Hides all bars but the top and bottom one until a page closes that lies between them. The page needs the order
   * `LayerOrder.Main`.
   */
  surround(page: AnyView): void {
    const others = [this.right, this.left, this.mainUITopRight, this.mainUIChat];
    for (const bar of others) bar.setVisible(false, page.className);
    page.onClose(() => {
      for (const bar of others) bar.setVisible(true, page.className);
    });
  }

  setTopUIVisible(visible: boolean): void {
    this.mainUITop.setVisible(visible);
  }

  /** Lists the tip about the beauties, if the player has unlocked them. */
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
