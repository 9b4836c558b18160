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
/** What is taller is no key, but a ground. */
const tallestKey = 360;

// biome-ignore lint/suspicious/noExplicitAny: any class of the toolkit, whatever its constructor takes
export type UIClass<T extends UIObject = UIObject> = abstract new (...args: any[]) => T;

/**
 * Whatever stands on the screen. It owns exactly one display object, its `view`; where it lies is kept there
 * and nowhere else, so that moving thousands of them costs little more than moving the display objects.
 *
 * ```ts
 * const key = com.tm('btn_get');
 * key.text = '领取';
 * key.setClick(this.onGet, this);
 * ```
 */
export class UIObject<View extends Container = Container> {
  name = '';
  parent: Component | null = null;
  growth: Growth | undefined;
  /** Whether this object and all in it can be touched. */
  touchable = true;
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

  // ---- Place and size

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

  /** The size on the screen, the scale taken in. */
  get actualWidth(): number {
    return this.currentWidth * Math.abs(this.scaleX);
  }
  get actualHeight(): number {
    return this.currentHeight * Math.abs(this.scaleY);
  }

  /** −1 mirrors. */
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
  /** With it `x` and `y` say where the pivot lies, not the upper left corner. */
  get pivotAsAnchor(): boolean {
    return this.anchored;
  }

  /** The point, as a share of the size, that scale and rotation turn about. */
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

  /** Puts the view's own pivot at this point of the box. */
  protected movePivot(x: number, y: number): void {
    this.view.pivot.set(x, y);
  }

  /** Called when the size changed, with what was added to it. */
  protected resized(_growthX: number, _growthY: number): void {}

  /** Makes it as large as the display and centres it there. */
  toFull(): void {
    this.setSize(displaySize.width, displaySize.height);
    this.toCenter();
  }

  /** Centres it on the display. */
  toCenter(offsetX = 0, offsetY = 0): void {
    this.centreIn(displaySize.width, displaySize.height, offsetX, offsetY);
  }

  toParent(parent: Component): void {
    parent.addChild(this);
  }

  /** Moves it into the parent and centres it there. */
  toCenterParent(parent: Component): void {
    parent.addChild(this);
    this.centreIn(parent.width, parent.height);
  }

  /** Moves it into the parent, as large as the parent is and whenever that grows. */
  toFullCenterParent(parent: Component): void {
    parent.addChild(this);
    this.growth = [0, 1, 0, 1];
    this.setSize(parent.width, parent.height);
    this.centreIn(parent.width, parent.height);
  }

  toFullParent(parent: Component): void {
    this.toFullCenterParent(parent);
  }

  /** Fills its parent. */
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

  /** A point of this object, counted from its upper left corner, in the root's units. */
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

  /** A point of the parent in this object's own box. */
  parentToLocal(x: number, y: number): PointData {
    return this.localMatrix().applyInverse({ x, y });
  }

  /** From this object's box to the parent's. */
  protected localMatrix(): Matrix {
    const { position, pivot, scale, rotation } = this.view;
    return scratch.setTransform(position.x, position.y, pivot.x, pivot.y, scale.x, scale.y, rotation, 0, 0);
  }

  // ---- Looks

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

  /** Whether the parent's controllers stand on a page that shows it; apart from `visible`. */
  set shownByPage(value: boolean) {
    this.onPage = value;
    this.showOrHide();
  }

  /** Visible itself and on its page; its parents may still hide it. */
  get shown(): boolean {
    return this.wanted && this.onPage;
  }

  private showOrHide(): void {
    if (this.view.visible === this.shown) return;
    this.view.visible = this.shown;
    this.parent?.childChanged();
  }

  /** Drawn without colour. A greyed object still takes taps. */
  get grayed(): boolean {
    return this.grey;
  }
  set grayed(value: boolean) {
    if (value === this.grey) return;
    this.grey = value;
    this.view.blendMode = value ? greyBlending : 'inherit';
  }

  /** Off: greyed and deaf to touches. */
  get enabled(): boolean {
    return !this.grey && this.touchable;
  }
  set enabled(value: boolean) {
    this.grayed = !value;
    this.touchable = value;
  }

  /** Light that adds to what lies below it. */
  set additive(value: boolean) {
    this.view.blendMode = value ? 'add' : 'inherit';
  }

  /** Children are drawn by ascending order, equal ones as they were added. From −10000000 to 9999999. */
  get sortingOrder(): number {
    return this.order;
  }
  set sortingOrder(value: number) {
    if (value === this.order) return;
    this.order = value;
    this.parent?.addChild(this);
  }

  /** The words it shows: a text's own, a button's title. */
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

  /** The picture it shows: a name, a path or a `ui://` address. */
  get icon(): string {
    return '';
  }
  set icon(_value: string) {
    reportMisuse(`${this.path()} is a ${this.constructor.name}, which has no icon`);
  }

  /** What a page of the parent's controller changes beyond place and size. */
  applyChange(change: PageChange): void {
    if (change.text !== undefined) this.text = change.text;
    if (change.icon !== undefined) this.icon = change.icon;
  }

  // ---- Children, controllers and transitions: see Component

  /** The child of that name, or nothing. Dots descend: `find('com_get.按钮_领取')`. */
  find(_path: string): UIObject | undefined {
    return undefined;
  }

  /** The child of that name; it must be in the design. Name its class to use more than every object has. */
  tm(path: string): UIObject;
  tm<T extends UIObject>(path: string, type: UIClass<T>): T;
  tm(path: string): UIObject {
    return this.lacking('child', path) as never;
  }

  /** As {@link tm}, for names put together at run time. */
  tm2(path: string): UIObject;
  tm2<T extends UIObject>(path: string, type: UIClass<T>): T;
  tm2<T extends UIObject>(path: string, type?: UIClass<T>): UIObject {
    return type ? this.tm(path, type) : this.tm(path);
  }

  /** The controller of that name; it must be in the design. */
  tmc(name: string): Controller {
    return this.lacking('controller', name) as never;
  }

  /** The transition of that name; it must be in the design. */
  tmt(name: string): Transition {
    return this.lacking('transition', name) as never;
  }

  /** Selects a page of the named controller, by name or by index. */
  setSelectedPage(controller: string, page: string | number | boolean): void {
    this.tmc(controller)?.setSelectedPage(page);
  }

  setSelectedIndex(controller: string, index: number): void {
    this.tmc(controller)?.setSelectedIndex(index);
  }

  /** Reports that the design lacks something of this name, with the names that it has. */
  protected lacking(what: string, name: string, known?: Iterable<string>): undefined {
    reportMissing(what, `${this.path()}.${name}`, known);
    return undefined;
  }

  /** Reports an object of another class than the code expects. */
  expectClass(type: UIClass): void {
    const isExpected: boolean = this instanceof type;
    if (isExpected) return;
    reportMisuse(`${this.path()} is a ${this.constructor.name} in the design, not a ${type.name}`);
  }

  /** The names from the screen down to this object, for messages. */
  path(): string {
    const own = this.name || this.constructor.name;
    return own.startsWith('ui://') || !this.parent?.name ? own : `${this.parent.path()}.${own}`;
  }

  // ---- Touches and other events

  /** Whether its whole box takes touches, also where no child lies. By default: when anything listens. */
  get opaque(): boolean {
    return this.catchesTouches ?? this.listensToTouches();
  }
  set opaque(value: boolean) {
    this.catchesTouches = value;
  }

  /**
   * Whether it gives way to a finger, as what can be tapped does; nothing where whatever it lies in decides. Who follows
   * touches himself shows them in his own way, and a ground that much else lies on stands firm.
   */
  get hasPressEffect(): boolean | undefined {
    if (this.hasListener('touchBegin')) return false;
    const canTap = this.hasListener('click') || !!this.parent?.hearsTapsOnChildren;
    return canTap ? this.height <= tallestKey : undefined;
  }

  protected listensToTouches(): boolean {
    return this.hasListener('click') || this.hasListener('touchBegin');
  }

  /** Whether anybody listens to an event of this object. */
  hasListener(type: UIEventType): boolean {
    return !!this.listeners?.has(type);
  }

  /** Makes `listener` the one that hears taps. */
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

  /** Tells this object's own listeners. */
  emit(type: UIEventType, data?: unknown): void {
    this.listeners?.call(new UIEvent(type, this, 0, 0, data));
  }

  /** Tells this object's listeners, then its parents'. A tap goes no further than to the first who want it. */
  bubble(event: UIEvent): void {
    for (const at of this.lineage()) {
      const tapped = event.type === 'click' && at.hasListener('click');
      at.receive(event);
      if (tapped || event.stopped) return;
    }
  }

  /** Lets the class and the listeners know of an event that reaches this object. */
  receive(event: UIEvent): void {
    event.current = this;
    this.heard(event);
    this.listeners?.call(event);
  }

  /** This object, its parent and so on up to the root. */
  *lineage(): Generator<UIObject> {
    for (let at: UIObject | null = this; at; at = at.parent) yield at;
  }

  /** What a class itself does with an event that reaches it, before the listeners. */
  protected heard(_event: UIEvent): void {}

  /** The topmost object at a point of the parent, or nothing. */
  hitTest(x: number, y: number): UIObject | undefined {
    if (!this.touchable || !this.shown || !this.opaque) return undefined;
    const point = this.parentToLocal(x, y);
    return this.contains(point.x, point.y) ? this : undefined;
  }

  protected contains(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.currentWidth && y < this.currentHeight;
  }

  // ---- Anything else

  /** A value given in the design or set by code. */
  getUserData<T = unknown>(key: string): T | undefined {
    return this.userData?.[key] as T | undefined;
  }

  setUserData(values: Record<string, unknown>): void {
    this.userData = { ...this.userData, ...values };
  }

  removeFromParent(): void {
    this.parent?.removeChild(this);
  }

  /** Takes it off the screen for good, with everything in it. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    this.removeFromParent();
    this.listeners = undefined;
    this.view.destroy({ children: true, context: true });
  }
}
