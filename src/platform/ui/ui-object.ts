import { type Container, Matrix, type PointData } from 'pixi.js';
import { greyBlending } from '../stage/grey-blending';
import type { Component } from './component';
import type { Controller } from './controller';
import type { Growth, PageChange } from './design-data';
import { displaySize } from './display-size';
import { reportMissing, reportMisuse } from './strict';
import type { Transition } from './transition';
import { UIEvent, type UIEventType, type UIListener, UIListeners } from './ui-event';

const scratch = new Matrix();
/** Maximum height of objects with a press effect, in UI units. Higher ones are backgrounds rather than buttons. */
const maxPressHeight = 360;

// biome-ignore lint/suspicious/noExplicitAny: any class of the toolkit, whatever its constructor takes
export type UIClass<T extends UIObject = UIObject> = abstract new (...args: any[]) => T;

/**
 * Base class of everything on the screen. Each object has exactly one display object, its `view`, which also stores the
 * position. Moving thousands of objects is therefore almost as fast as moving the display objects.
 *
 * ```ts
 * const button = com.tm('btn_get');
 * button.text = '领取';
 * button.setClick(this.onGet, this);
 * ```
 */
export class UIObject<View extends Container = Container> {
  name = '';
  parent: Component | null = null;
  growth: Growth | undefined;
  /** Whether this object and its children receive touches. */
  touchable = true;
  /** The question that a tap on this object answers. A quick second tap doesn't answer the next question. */
  question = '';
  destroyed = false;

  protected listeners: UIListeners | undefined;

  private currentWidth = 0;
  private currentHeight = 0;
  private shiftX = 0;
  private shiftY = 0;
  private pivotShareX = 0;
  private pivotShareY = 0;
  private anchored = false;
  private wanted = true;
  private onPage = true;
  private grey = false;
  private order = 0;
  private catchesTouches: boolean | undefined;
  private userData: Record<string, unknown> | undefined;

  constructor(public view: View) {}

  // ---- Position and size

  get x(): number {
    return this.view.position.x - this.shiftX;
  }
  set x(value: number) {
    this.setPosition(value, this.y);
  }

  get y(): number {
    return this.view.position.y - this.shiftY;
  }
  set y(value: number) {
    this.setPosition(this.x, value);
  }

  setPosition(x: number, y: number): void {
    this.view.position.set(x + this.shiftX, y + this.shiftY);
    if (this.listeners?.has('positionChanged')) this.emit('positionChanged');
  }

  get width(): number {
    return this.currentWidth;
  }
  set width(value: number) {
    this.setSize(value, this.currentHeight);
  }

  get height(): number {
    return this.currentHeight;
  }
  set height(value: number) {
    this.setSize(this.currentWidth, value);
  }

  setSize(width: number, height: number): void {
    const growthX = width - this.currentWidth;
    const growthY = height - this.currentHeight;
    if (!growthX && !growthY) return;
    const { x, y } = this;
    this.currentWidth = width;
    this.currentHeight = height;
    this.resized(growthX, growthY);
    if (this.pivotShareX || this.pivotShareY) {
      this.placePivot();
      this.setPosition(x, y);
    }
    if (this.listeners?.has('sizeChanged')) this.emit('sizeChanged');
    this.parent?.childChanged();
  }

  /** Width after scaling. */
  get actualWidth(): number {
    return this.currentWidth * Math.abs(this.scaleX);
  }
  get actualHeight(): number {
    return this.currentHeight * Math.abs(this.scaleY);
  }

  /** −1 mirrors the object. */
  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.setScale(value, this.scaleY);
  }

  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.setScale(this.scaleX, value);
  }

  setScale(x: number, y: number): void {
    this.view.scale.set(x, y);
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.view.angle;
  }
  set rotation(value: number) {
    this.view.angle = value;
  }

  get pivotX(): number {
    return this.pivotShareX;
  }
  get pivotY(): number {
    return this.pivotShareY;
  }
  /** Whether `x` and `y` are the position of the pivot. Otherwise they are that of the upper left corner. */
  get pivotAsAnchor(): boolean {
    return this.anchored;
  }

  /** Sets the centre of scale and rotation, as a share of the size. */
  setPivot(x: number, y: number, asAnchor = false): void {
    const { x: left, y: top } = this;
    this.pivotShareX = x;
    this.pivotShareY = y;
    this.anchored = asAnchor;
    this.placePivot();
    this.setPosition(left, top);
  }

  private placePivot(): void {
    const x = this.pivotShareX * this.currentWidth;
    const y = this.pivotShareY * this.currentHeight;
    this.movePivot(x, y);
    this.shiftX = this.anchored ? 0 : x;
    this.shiftY = this.anchored ? 0 : y;
  }

  /** Sets the view's pivot to a point of the box, in pixels. */
  protected movePivot(x: number, y: number): void {
    this.view.pivot.set(x, y);
  }

  /** Called after a change of the size, with the difference. */
  protected resized(_growthX: number, _growthY: number): void {}

  /** Makes the object as large as the display and centres it there. */
  toFull(): void {
    this.setSize(displaySize.width, displaySize.height);
    this.toCenter();
  }

  /** Centres the object on the display. */
  toCenter(offsetX = 0, offsetY = 0): void {
    this.centreIn(displaySize.width, displaySize.height, offsetX, offsetY);
  }

  toParent(parent: Component): void {
    parent.addChild(this);
  }

  /** Adds the object to a parent and centres it there. */
  toCenterParent(parent: Component): void {
    parent.addChild(this);
    this.centreIn(parent.width, parent.height);
  }

  /** Adds the object to a parent. It fills the parent from now on, also when that is resized. */
  toFullCenterParent(parent: Component): void {
    parent.addChild(this);
    this.growth = [0, 1, 0, 1];
    this.setSize(parent.width, parent.height);
    this.centreIn(parent.width, parent.height);
  }

  toFullParent(parent: Component): void {
    this.toFullCenterParent(parent);
  }

  /** Fills the current parent, also when that is resized. */
  toFullCenter(): void {
    if (this.parent) this.toFullCenterParent(this.parent);
  }

  private centreIn(width: number, height: number, offsetX = 0, offsetY = 0): void {
    const anchorX = this.anchored ? this.pivotShareX * this.currentWidth : 0;
    const anchorY = this.anchored ? this.pivotShareY * this.currentHeight : 0;
    this.setPosition(
      Math.round((width - this.currentWidth) / 2 + anchorX + offsetX),
      Math.round((height - this.currentHeight) / 2 + anchorY + offsetY),
    );
  }

  /** Converts a point from this object's coordinates to the root's. Default: the upper left corner. */
  localToGlobal(x = 0, y = 0): PointData {
    const point = { x, y };
    for (let at: UIObject | null = this; at?.parent; at = at.parent) {
      at.localMatrix().apply(point, point);
      point.x += at.parent.contentX;
      point.y += at.parent.contentY;
    }
    return point;
  }

  globalToLocal(x: number, y: number): PointData {
    if (!this.parent) return { x, y };
    const above = this.parent.globalToLocal(x, y);
    return this.parentToLocal(above.x - this.parent.contentX, above.y - this.parent.contentY);
  }

  /** Converts a point from the parent's coordinates to this object's. */
  parentToLocal(x: number, y: number): PointData {
    return this.localMatrix().applyInverse({ x, y });
  }

  /** Transforms this object's coordinates to the parent's. */
  protected localMatrix(): Matrix {
    const { position, pivot, scale, rotation } = this.view;
    return scratch.setTransform(position.x, position.y, pivot.x, pivot.y, scale.x, scale.y, rotation, 0, 0);
  }

  // ---- Appearance

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
  }

  get visible(): boolean {
    return this.wanted;
  }
  set visible(value: boolean) {
    this.wanted = value;
    this.showOrHide();
  }

  /** Whether the current pages of the parent's controllers show the object. Independent of `visible`. */
  set shownByPage(value: boolean) {
    this.onPage = value;
    this.showOrHide();
  }

  /** Whether the object is visible and on its page. Its parents may still be hidden. */
  get shown(): boolean {
    return this.wanted && this.onPage;
  }

  private showOrHide(): void {
    if (this.view.visible === this.shown) return;
    this.view.visible = this.shown;
    this.parent?.childChanged();
  }

  /** Whether the object is drawn in grey. It still receives taps. */
  get grayed(): boolean {
    return this.grey;
  }
  set grayed(value: boolean) {
    if (value === this.grey) return;
    this.grey = value;
    this.view.blendMode = value ? greyBlending : 'inherit';
  }

  /** If false, the object is drawn in grey and receives no touches. */
  get enabled(): boolean {
    return !this.grey && this.touchable;
  }
  set enabled(value: boolean) {
    this.grayed = !value;
    this.touchable = value;
  }

  /** Whether the object is blended additively, like light. */
  set additive(value: boolean) {
    this.view.blendMode = value ? 'add' : 'inherit';
  }

  /** Children are drawn by ascending order, those with the same order as they were added. From −10000000 to 9999999. */
  get sortingOrder(): number {
    return this.order;
  }
  set sortingOrder(value: number) {
    if (value === this.order) return;
    this.order = value;
    this.parent?.addChild(this);
  }

  /** The visible text, such as a button's title. */
  get text(): string {
    return '';
  }
  set text(_value: string) {
    reportMisuse(`${this.path()} is a ${this.constructor.name}, which has no text`);
  }

  get title(): string {
    return this.text;
  }
  set title(value: string) {
    this.text = value;
  }

  /** The visible picture: a name, a path or a `ui://` address. */
  get icon(): string {
    return '';
  }
  set icon(_value: string) {
    reportMisuse(`${this.path()} is a ${this.constructor.name}, which has no icon`);
  }

  /** Applies the changes of a controller's page that aren't position, size and the like. See `applyPageChange`. */
  applyChange(change: PageChange): void {
    if (change.text !== undefined) this.text = change.text;
    if (change.icon !== undefined) this.icon = change.icon;
  }

  // ---- Children, controllers and transitions: see Component

  /** Returns the child with this name, or `undefined`. Dots lead to nested children: `find('com_get.按钮_领取')`. */
  find(_path: string): UIObject | undefined {
    return undefined;
  }

  /**
   * Returns the child with this name, which the design must have. Pass its class to access more than the members of
   * every object.
   */
  tm(path: string): UIObject;
  tm<T extends UIObject>(path: string, type: UIClass<T>): T;
  tm(path: string): UIObject {
    return this.reportLacking('child', path) as never;
  }

  /** Like {@link tm}, for names that are composed at run time. */
  tm2(path: string): UIObject;
  tm2<T extends UIObject>(path: string, type: UIClass<T>): T;
  tm2<T extends UIObject>(path: string, type?: UIClass<T>): UIObject {
    return type ? this.tm(path, type) : this.tm(path);
  }

  /** Returns the controller with this name, which the design must have. */
  tmc(name: string): Controller {
    return this.reportLacking('controller', name) as never;
  }

  /** Returns the transition with this name, which the design must have. */
  tmt(name: string): Transition {
    return this.reportLacking('transition', name) as never;
  }

  /** Selects a page of a controller. See {@link Controller.setSelectedPage}. */
  setSelectedPage(controller: string, page: string | number | boolean): void {
    this.tmc(controller)?.setSelectedPage(page);
  }

  setSelectedIndex(controller: string, index: number): void {
    this.tmc(controller)?.setSelectedIndex(index);
  }

  /** Reports that the design lacks something, and lists the names that it has. */
  protected reportLacking(what: string, name: string, known?: Iterable<string>): undefined {
    reportMissing(what, `${this.path()}.${name}`, known);
    return undefined;
  }

  /** Reports an error if the object has another class than expected. */
  expectClass(type: UIClass): void {
    const isExpected: boolean = this instanceof type;
    if (isExpected) return;
    reportMisuse(`${this.path()} is a ${this.constructor.name} in the design, not a ${type.name}`);
  }

  /** Returns the names from the screen down to this object, for error messages. */
  path(): string {
    const own = this.name || this.constructor.name;
    return own.startsWith('ui://') || !this.parent?.name ? own : `${this.parent.path()}.${own}`;
  }

  // ---- Touches and other events

  /**
   * Whether the whole box receives touches, also between the children. Default: true if the object has a touch or click
   * listener.
   */
  get opaque(): boolean {
    return this.catchesTouches ?? this.listensToTouches();
  }
  set opaque(value: boolean) {
    this.catchesTouches = value;
  }

  /**
   * Whether the object shrinks while it is pressed. True for objects that can be tapped, but not for those that handle
   * touches themselves or are as large as a background. `undefined` leaves the decision to the parent.
   */
  get hasPressEffect(): boolean | undefined {
    if (this.hasListener('touchBegin')) return false;
    const canTap = this.hasListener('click') || !!this.parent?.handlesChildTaps;
    return canTap ? this.height <= maxPressHeight : undefined;
  }

  protected listensToTouches(): boolean {
    return this.hasListener('click') || this.hasListener('touchBegin');
  }

  hasListener(type: UIEventType): boolean {
    return !!this.listeners?.has(type);
  }

  /** Sets the only click listener. Replaces others. */
  setClick(listener: UIListener, caller?: unknown): void {
    this.clearClick();
    this.setOn('click', listener, caller);
  }

  clearClick(): void {
    this.listeners?.removeAll('click');
  }

  removeClick(): void {
    this.clearClick();
  }

  setOn(type: UIEventType, listener: UIListener, caller?: unknown): void {
    this.listeners ??= new UIListeners();
    this.listeners.add(type, listener, caller);
  }

  removeOn(type: UIEventType, listener: UIListener, caller?: unknown): void {
    this.listeners?.remove(type, listener, caller);
  }

  /** Calls this object's own listeners. */
  emit(type: UIEventType, data?: unknown): void {
    this.listeners?.call(new UIEvent(type, this, 0, 0, data));
  }

  /**
   * Calls the listeners of this object and then of its parents. A click stops at the first object with a click
   * listener.
   */
  bubble(event: UIEvent): void {
    for (const at of this.selfAndParents()) {
      const tapped = event.type === 'click' && at.hasListener('click');
      at.receive(event);
      if (tapped || event.stopped) return;
    }
  }

  /** Passes an event to the class itself, then to the listeners. */
  receive(event: UIEvent): void {
    event.current = this;
    this.handleEvent(event);
    this.listeners?.call(event);
  }

  /** Iterates over this object and its parents up to the root. */
  *selfAndParents(): Generator<UIObject> {
    for (let at: UIObject | null = this; at; at = at.parent) yield at;
  }

  /** Handles an event in the class itself, before the listeners. */
  protected handleEvent(_event: UIEvent): void {}

  /** Returns the topmost object at a point in the parent's coordinates, or `undefined`. */
  hitTest(x: number, y: number): UIObject | undefined {
    if (!this.touchable || !this.shown || !this.opaque) return undefined;
    const point = this.parentToLocal(x, y);
    return this.contains(point.x, point.y) ? this : undefined;
  }

  protected contains(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.currentWidth && y < this.currentHeight;
  }

  // ---- Other

  /** Returns a custom value that the design or code has set. */
  getUserData<T = unknown>(key: string): T | undefined {
    return this.userData?.[key] as T | undefined;
  }

  setUserData(values: Record<string, unknown>): void {
    this.userData = { ...this.userData, ...values };
  }

  removeFromParent(): void {
    this.parent?.removeChild(this);
  }

  /** Removes the object and destroys it with all its children. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    this.removeFromParent();
    this.listeners = undefined;
    this.view.destroy({ children: true, context: true });
  }
}
