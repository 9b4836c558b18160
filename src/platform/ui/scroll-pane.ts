import type { Container } from 'pixi.js';
import { frames } from '../time/time';
import type { Component } from './component';
import { ScrollAxis } from './scroll-axis';
import type { Touch } from './touch';
import { Tween } from './tween';
import type { UIEvent } from './ui-event';

/** Distance in UI units from which a tap becomes a scroll. */
const startDistance = 12;
/** Above this speed, in pixels per millisecond, a touch stops the content and doesn't count as a tap. */
const catchSpeed = 0.2;
/** Overscroll in pixels from which `pullDown` and `pullUp` are raised. */
const pullDistance = 30;
/** Duration of an animated scroll in seconds. */
const moveTime = 0.4;
const stepLength = 100;

/**
 * Makes a component's children scrollable. The component raises `scroll` with every movement, `scrollEnd` when the
 * content rests, and `pullDown` or `pullUp` when a finger releases content that it has pulled beyond the upper or lower
 * edge.
 *
 * ```ts
 * list.scrollPane.setPosY(420, true);
 * city.scrollPane.percX = 0.5;
 * ```
 */
export class ScrollPane {
  /** Called after every movement, before the listeners. */
  onMoved: (() => void) | undefined;

  private readonly x = new ScrollAxis();
  private readonly y = new ScrollAxis();
  private finger: Touch | undefined;
  private fingerX = 0;
  private fingerY = 0;
  private stopTicks: (() => void) | undefined;
  private shownHeader: Component | undefined;

  constructor(
    private readonly owner: Component,
    private readonly content: Container,
    private readonly directions: { x: boolean; y: boolean },
  ) {}

  // ---- Positions

  get posX(): number {
    return this.x.limitedPosition;
  }
  set posX(position: number) {
    this.setPosX(position);
  }

  get posY(): number {
    return this.y.limitedPosition;
  }
  set posY(position: number) {
    this.setPosY(position);
  }

  setPosX(position: number, animated = false): void {
    this.moveTo('x', () => position, animated);
  }

  setPosY(position: number, animated = false): void {
    this.moveTo('y', () => position, animated);
  }

  /** Position as a share of the scrollable distance, from 0 to 1. */
  get percX(): number {
    return this.x.max ? this.posX / this.x.max : 0;
  }
  set percX(share: number) {
    this.setPercX(share);
  }

  get percY(): number {
    return this.y.max ? this.posY / this.y.max : 0;
  }
  set percY(share: number) {
    this.setPercY(share);
  }

  setPercX(share: number, animated = false): void {
    this.moveTo('x', () => share * this.x.max, animated);
  }

  setPercY(share: number, animated = false): void {
    this.moveTo('y', () => share * this.y.max, animated);
  }

  /** Scrollable distance, which is the maximum of `posX`. */
  get overlapWidth(): number {
    return this.x.max;
  }

  get overlapHeight(): number {
    return this.y.max;
  }

  get isBottomMost(): boolean {
    return this.y.position >= this.y.max;
  }

  scrollTop(animated = false): void {
    this.setPosY(0, animated);
  }

  scrollBottom(animated = false): void {
    this.setPercY(1, animated);
  }

  scrollUp(steps = 1, animated = false): void {
    this.setPosY(this.posY - steps * stepLength, animated);
  }

  /**
   * Scrolls to a position.
   *
   * @param target - called repeatedly, since the position may change meanwhile: rows that appear for the first time may
   * be
   * larger than estimated
   */
  moveTo(direction: 'x' | 'y', target: () => number, animated = false): void {
    const axis = this[direction];
    Tween.kill(axis);
    axis.hold();
    if (animated) this.animate(axis, target);
    else this.jump(axis, target);
  }

  private jump(axis: ScrollAxis, target: () => number): void {
    let position = target();
    for (let tries = 0; tries < 10; tries++) {
      axis.jump(position);
      this.moved();
      const next = target();
      if (next === position) return;
      position = next;
    }
  }

  private animate(axis: ScrollAxis, target: () => number): void {
    let passed = 0;
    Tween.to(0, 1, moveTime, {
      target: axis,
      ease: 'cubicOut',
      onStep: share => {
        const step = passed < 1 ? (share - passed) / (1 - passed) : 1;
        passed = share;
        axis.jump(axis.position + (target() - axis.position) * step);
        this.moved();
      },
      onEnd: () => {
        this.jump(axis, target);
        this.owner.emit('scrollEnd');
      },
    });
  }

  // ---- Called by the component

  /** Called when the component or its content was resized. */
  setContentSize(width: number, height: number): void {
    this.x.setLengths(this.owner.width, this.directions.x ? width : 0);
    this.y.setLengths(this.owner.height, this.directions.y ? height : 0);
    if (!this.stopTicks) {
      this.x.jump(this.x.position);
      this.y.jump(this.y.position);
    }
    this.shownHeader?.setSize(this.owner.width, this.shownHeader.height);
    this.place();
  }

  /** Keeps the visible rows in place after the content before them has grown by `distance`. */
  shift(direction: 'x' | 'y', distance: number): void {
    this[direction].shift(distance);
    this.place();
  }

  // ---- The header

  /** A component above the content that becomes visible while it is pulled down. */
  get header(): Component | undefined {
    return this.shownHeader;
  }
  set header(header: Component | undefined) {
    this.shownHeader?.destroy();
    this.shownHeader = header;
    if (!header) return;
    this.owner.view.addChildAt(header.view, this.owner.view.getChildIndex(this.content));
    header.setSize(this.owner.width, 0);
    this.place();
  }

  /** Keeps the header open at this height. 0 closes it. */
  lockHeader(height: number): void {
    const wasAtTop = this.y.position <= 0;
    this.y.min = -height;
    if (wasAtTop) this.start();
  }

  private place(): void {
    this.content.position.set(-this.x.position, -this.y.position);
    const header = this.shownHeader;
    if (!header) return;
    header.setSize(header.width, Math.max(-this.y.position, 0));
    header.visible = header.height > 0;
  }

  private moved(): void {
    this.place();
    this.onMoved?.();
    this.owner.emit('scroll');
  }

  // ---- Fingers and the mouse wheel

  /** Handles the component's events. */
  handleEvent(event: UIEvent): void {
    const { touch } = event;
    if (event.type === 'wheel') this.wheel(event);
    else if (!touch) return;
    else if (event.type === 'touchBegin') this.begin(touch);
    else if (touch !== this.finger) return;
    else if (event.type === 'touchMove') this.drag(touch);
    else if (event.type === 'touchEnd' || event.type === 'touchCancel') this.release(touch);
  }

  private begin(touch: Touch): void {
    if (this.finger) return;
    this.finger = touch;
    if (Math.max(Math.abs(this.x.speed), Math.abs(this.y.speed)) > catchSpeed) this.grip(touch);
  }

  private drag(touch: Touch): void {
    if (touch.capturedBy && touch.capturedBy !== this.owner) {
      this.finger = undefined;
      return;
    }
    if (!touch.capturedBy) {
      if (this.canScrollAlong(touch)) this.grip(touch);
      return;
    }
    if (this.canScrollX) this.x.drag(this.fingerX - touch.x);
    if (this.canScrollY) this.y.drag(this.fingerY - touch.y);
    this.fingerX = touch.x;
    this.fingerY = touch.y;
    this.moved();
  }

  /** Whether the finger moves along an axis of this pane. Outer panes may scroll along the other one. */
  private canScrollAlong(touch: Touch): boolean {
    if (touch.distance < startDistance) return false;
    const isAcross = Math.abs(touch.x - touch.startX) > Math.abs(touch.y - touch.startY);
    return isAcross ? this.canScrollX : this.canScrollY;
  }

  private get canScrollX(): boolean {
    return this.directions.x && this.x.max > 0;
  }

  private get canScrollY(): boolean {
    const canBePulled =
      this.shownHeader || this.owner.hasListener('pullDown') || this.owner.hasListener('pullUp');
    return this.directions.y && (this.y.max > 0 || !!canBePulled);
  }

  private grip(touch: Touch): void {
    if (!touch.capture(this.owner)) return;
    Tween.kill(this.x);
    Tween.kill(this.y);
    this.x.hold();
    this.y.hold();
    this.fingerX = touch.x;
    this.fingerY = touch.y;
    this.start();
  }

  private release(touch: Touch): void {
    this.finger = undefined;
    if (touch.capturedBy !== this.owner) return;
    if (this.y.overscroll <= -pullDistance) this.owner.emit('pullDown');
    else if (this.y.overscroll >= pullDistance) this.owner.emit('pullUp');
  }

  /** The wheel scrolls vertically. It scrolls a horizontal pane only if no outer pane scrolls vertically. */
  private wheel(event: UIEvent): void {
    const direction = this.y.max > 0 ? 'y' : 'x';
    if (direction === 'x' && this.liesInColumn()) return;
    const axis = this[direction];
    const position = axis.limit(axis.position + (event.data as number));
    if (position === axis.position) return;
    event.stop();
    this.moveTo(direction, () => position);
    this.owner.emit('scrollEnd');
  }

  private liesInColumn(): boolean {
    for (let at = this.owner.parent; at; at = at.parent) if (at.scrollPane?.overlapHeight) return true;
    return false;
  }

  // ---- Movement without a finger

  private start(): void {
    this.stopTicks ??= frames.onTick(elapsed => this.turn(elapsed));
  }

  private turn(elapsed: number): void {
    if (this.finger?.capturedBy === this.owner) {
      this.x.measure(elapsed);
      this.y.measure(elapsed);
      return;
    }
    const moves = [this.x.turn(elapsed), this.y.turn(elapsed)].includes(true);
    if (!moves) this.stop();
    this.moved();
    if (!moves) this.owner.emit('scrollEnd');
  }

  private stop(): void {
    this.stopTicks?.();
    this.stopTicks = undefined;
  }

  destroy(): void {
    this.stop();
    Tween.kill(this.x);
    Tween.kill(this.y);
    this.header = undefined;
  }
}
