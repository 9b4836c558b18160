import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RequestGuidePass } from '#app/generated/requests';
import { Disposables } from '#framework/disposables';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import type { ClockTimer } from '#platform/time/clock';
import { frames } from '#platform/time/time';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { ClickParams } from './commands';

/** Area on the screen. `x` and `y` are its centre. */
export interface Focus {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export const guidePackage = '新手引导';
const leadingUrl = `ui://${guidePackage}/组件_新手引导`;
const hintUrl = `ui://${guidePackage}/组件_新手引导_添加模式`;
const fingerUrl = `ui://${guidePackage}/组件_新手引导_假手指`;

/** Minimum size of the area that accepts taps, and size of the highlighted spot, in pixels. */
const minSize = 100;
const spotSize = 130;
/** Pixels between target and text: with the hand, and without it for the tip of the speech bubble. */
const handRoom = { x: 160, y: 186 };
const tailRoom = 26;
/** Pixels above the speech bubble for the adviser's head. */
const headRoom = 66;
/** Pixels between the skip button and the screen's edge. */
const margin = 20;
/** Seconds that the finger moves to the next target. */
const moveTime = 0.3;
/** Milliseconds during which taps are blocked after the target was pressed, because a screen may be opening. */
const openingTime = 1000;

/**
 * Overlay of the guide above all screens: a dark layer with a highlighted spot, a hand, and the adviser's text. Hints
 * have no dark layer and don't block touches.
 */
export class GuideOverlay extends ScriptObject {
  private readonly com: Component | undefined;
  private readonly finger: Component | undefined;
  private readonly span = new Disposables();
  private skipKeyReturn: ClockTimer | undefined;

  constructor(private readonly isForced: boolean) {
    super();
    this.com = place(isForced ? leadingUrl : hintUrl);
    this.finger = place(fingerUrl);
    if (this.finger) {
      this.finger.visible = false;
      this.finger.tm('hand').setPosition(this.finger.width / 2, this.finger.height / 2);
    }
    this.hide();
    if (isForced) this.offerToSkip();
  }

  /** Whether the UI package was loaded, so that the overlay can be used. */
  get isReady(): boolean {
    return !!this.com && !!this.finger;
  }

  // ---- Pointing

  /** Moves the finger from its last position to another one. */
  moveFinger({ x, y }: Focus, onArrive: () => void): void {
    const { finger } = this;
    if (!finger) return;
    const hand = finger.tm('hand');
    finger.visible = true;
    if (this.isForced) blockTaps(moveTime * 1000);
    Tween.kill(hand);
    Tween.to([hand.x, hand.y], [x, y], moveTime, {
      target: hand,
      ease: 'quadInOut',
      onStep: (left, top) => hand.setPosition(left, top),
      onEnd: () => {
        finger.visible = false;
        onArrive();
      },
    });
  }

  /**
   * Highlights an area.
   *
   * @param onTap - called when the player taps on it. During the introduction a tap anywhere counts.
   */
  setFocus(focus: Focus, params: Partial<ClickParams>, onTap: () => void): void {
    const { com, isForced } = this;
    if (!com) return;
    const width = Math.max(focus.width, minSize);
    const height = Math.max(focus.height, minSize);
    com.setSelectedPage('显示', '是');
    com.setSelectedPage('显示手指', params.showFinger !== 0);
    const target = com.tm('btn_guide');
    target.visible = true;
    target.setPosition(isForced ? com.width / 2 : focus.x, isForced ? com.height / 2 : focus.y);
    target.setSize(isForced ? com.width : width, isForced ? com.height : height);
    target.setClick(() => {
      if (isForced) blockTaps(openingTime);
      onTap();
    });
    const side = spotSize * (params.fingerScale ?? 1);
    if (isForced) {
      com.tm('com_bg.mask').setSize(side, side);
      com.tm('com_bg.mask').setPosition(focus.x, focus.y);
      this.placeSkipButton(focus);
    }
    // Mirrors the hand near the right and bottom edges.
    const isLeft = params.flipx ? params.flipx === 1 : focus.x > com.width - handRoom.x;
    const isAbove = params.flipy ? params.flipy === 1 : focus.y > com.height - handRoom.y;
    com.tm('com_hand').setPosition(focus.x, focus.y);
    com.tm('com_hand').setScale(isLeft ? -1 : 1, isAbove ? -1 : 1);
    // Large targets count only as high as the highlighted spot.
    this.setWords({ ...focus, height: Math.min(height, side) }, params, isAbove);
  }

  private setWords({ x, y, height }: Focus, params: Partial<ClickParams>, isHandAbove: boolean): void {
    const com = this.com!;
    const info = com.tm('com_info');
    com.setSelectedPage('显示信息', !!params.tips);
    info.tm('text_desc').text = FW.G_W(params.tips ?? '');
    const top = y - height / 2 - info.height - (isHandAbove ? handRoom.y - height / 2 : tailRoom);
    const bottom = y + Math.max(height / 2, isHandAbove ? 0 : handRoom.y) + tailRoom;
    const hasRoomBelow = bottom + info.height <= com.height;
    const isBelow =
      hasRoomBelow && (params.tipsFlipy === undefined ? top < headRoom : params.tipsFlipy === 1);
    const isRight = params.tipsFlipx === undefined ? x > com.width / 2 : params.tipsFlipx === 1;
    info.setSelectedPage('方向', isRight ? '右' : '左');
    info.setSelectedPage('上下', isBelow ? '上' : '下');
    const left = x - info.tm(isRight ? 'pos_r' : 'pos_l').x;
    info.setPosition(Math.min(Math.max(left, 0), com.width - info.width), isBelow ? bottom : top);
  }

  /** Hides the overlay, so that the player can use the screens. */
  hide(): void {
    const { com } = this;
    if (!com) return;
    com.setSelectedPage('显示', '否');
    com.setSelectedPage('显示手指', '否');
    com.tm('btn_guide').visible = false;
    if (this.finger) this.finger.visible = false;
    // Delayed, so that the player doesn't hit the skip button with a second tap on the old target.
    this.skipKeyReturn?.stop();
    if (this.isForced) this.skipKeyReturn = frames.after(openingTime, () => this.placeSkipButton());
  }

  // ---- Skip button

  /** Moves the skip button to the left if it would cover the target. */
  private placeSkipButton(focus?: Focus): void {
    this.skipKeyReturn?.stop();
    const key = this.com!.tm('按钮_跳过');
    const right = this.com!.width - margin - key.width;
    const isInTheWay =
      !!focus &&
      focus.x + focus.width / 2 > right - margin &&
      focus.y - focus.height / 2 < key.y + key.height + margin;
    key.x = isInTheWay ? margin : right;
  }

  private offerToSkip(): void {
    const com = this.com!;
    const ask = (isAsking: boolean) => com.setSelectedPage('跳过提示', isAsking);
    const question = com.tm('组件_跳过提示');
    question.opaque = true;
    ask(false);
    const key = com.tm('按钮_跳过');
    key.setClick(() => ask(true));
    // During a battle the button would seem to skip the battle.
    this.span.listen(DI.DIEvent, DIEventType.BATTLE_IN, this, () => {
      key.visible = false;
    });
    this.span.listen(DI.DIEvent, DIEventType.BATTLE_OUT, this, () => {
      key.visible = true;
    });
    question.tm('btn_close').setClick(() => ask(false));
    question.tm('按钮_取消').setClick(() => ask(false));
    question.tm('按钮_确定').setClick(async () => {
      if (await DI.Net.send(new RequestGuidePass())) DI.ModelMgr.ModelLogin.isSkipGuide = true;
      else if (this.isValid) ask(false);
    });
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.span.end();
    this.skipKeyReturn?.stop();
    for (const component of [this.com, this.finger]) {
      if (component && !component.destroyed) FW.UIPackageMgr.deleteObject(component);
    }
    super.destroy();
  }
}

let takingTaps: ClockTimer | undefined;

/** Blocks taps on all screens for a while, so that hasty players don't press something else. */
function blockTaps(milliseconds: number): void {
  const { guideRoot } = DI;
  if (!guideRoot) return;
  guideRoot.opaque = true;
  takingTaps?.stop();
  takingTaps = frames.after(milliseconds, () => {
    guideRoot.opaque = false;
  });
}

/** Adds a component to the guide's layer. Returns `undefined` if its package isn't loaded. */
function place(url: string): Component | undefined {
  const component = FW.UIPackageMgr.createCom(url);
  if (component && DI.guideRoot) component.toFullCenterParent(DI.guideRoot);
  return component;
}
