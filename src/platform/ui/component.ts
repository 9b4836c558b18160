import { Container } from 'pixi.js';
import { Controller } from './controller';
import type { ComponentData, Overflow, PageChange } from './design-data';
import type { LazyChildren } from './lazy-children';
import type { Line } from './line-up';
import type { PageEffects } from './page-effects';
import { type Clipped, RectClip } from './rect-clip';
import { ScrollPane } from './scroll-pane';
import { Shape } from './shape';
import { Transition } from './transition';
import type { UIEvent } from './ui-event';
import { type UIClass, UIObject } from './ui-object';

/**
 * An object with children, controllers and transitions.
 *
 * ```ts
 * const row = create('ui://军功/组件_行');
 * row.tm('文本_名字').text = name;
 * row.setSelectedPage('状态', '已领取');
 * ```
 */
export class Component extends UIObject {
  /** The children created so far, in drawing order, the lowest first. */
  readonly present: UIObject[] = [];
  readonly controllers = new Map<string, Controller>();
  readonly transitions = new Map<string, Transition>();

  /** Effects of the controllers' pages, by child. */
  readonly pageEffects = new Map<UIObject, PageEffects>();

  /** The children that aren't created yet, if any. */
  lazyChildren: LazyChildren | undefined;

  /** Whether content outside of the box is cut off. */
  clipped = false;

  /** Present if the children can be scrolled. */
  scrollPane: ScrollPane | undefined;

  /** Parent of the children's views: `view` itself, or the scroll pane's container. */
  protected content: Container;
  private lines: readonly Line[] = [];
  private marginBelow: number | undefined;
  private picked: (() => void) | undefined;
  private background: Shape | undefined;
  private byName: Map<string, UIObject> | undefined;

  constructor() {
    super(new Container());
    this.content = this.view;
  }

  // ---- Children

  /** All children in drawing order, the lowest first. Creates those that don't exist yet. */
  get children(): readonly UIObject[] {
    this.createLazyChildren();
    return this.present;
  }

  private createLazyChildren(): void {
    this.lazyChildren?.createAll();
    this.lazyChildren = undefined;
  }

  get numChildren(): number {
    return this.children.length;
  }

  getChildAt(index: number): UIObject {
    return this.children[index];
  }

  getChildIndex(child: UIObject): number {
    return this.children.indexOf(child);
  }

  /** Adds a child on top of those with the same sorting order. Removes it from its old parent. */
  addChild<T extends UIObject>(child: T): T {
    return this.insert(child, this.present.length);
  }

  /** Adds a child at an index, as far as the sorting orders allow. */
  addChildAt<T extends UIObject>(child: T, index: number): T {
    this.createLazyChildren();
    return this.insert(child, index);
  }

  /** Like {@link addChildAt}, but the index counts only the children created so far. */
  insert<T extends UIObject>(child: T, index: number): T {
    if (child.parent === this) this.detach(child);
    else child.removeFromParent();
    let at = Math.min(index, this.present.length);
    while (at > 0 && this.present[at - 1].sortingOrder > child.sortingOrder) at--;
    while (at < this.present.length && this.present[at].sortingOrder < child.sortingOrder) at++;
    this.present.splice(at, 0, child);
    this.content.addChildAt(child.view, this.viewIndex(at));
    child.parent = this;
    this.byName = undefined;
    this.childChanged();
    return child;
  }

  removeChild(child: UIObject): void {
    if (child.parent !== this) return;
    this.detach(child);
    this.pageEffects.delete(child);
    this.childChanged();
  }

  removeChildren(): void {
    this.lazyChildren = undefined;
    while (this.present.length) this.removeChild(this.present[this.present.length - 1]);
  }

  private detach(child: UIObject): void {
    this.present.splice(this.present.indexOf(child), 1);
    this.content.removeChild(child.view);
    child.parent = null;
    this.byName = undefined;
  }

  private viewIndex(index: number): number {
    return this.background && this.content === this.view ? index + 1 : index;
  }

  get hasOwnBackground(): boolean {
    return !!this.background;
  }

  /** Sets the background, which fills the component behind all children. It doesn't count as a child. */
  setBackground(background: Shape | undefined): void {
    this.background?.destroy();
    this.background = background;
    if (!background) return;
    background.setSize(this.width, this.height);
    this.view.addChildAt(background.view, 0);
  }

  override applyChange(change: PageChange): void {
    this.background?.applyChange(change);
    super.applyChange(change);
  }

  /** Called when a child was added, removed, resized, shown or hidden. */
  childChanged(): void {
    this.lineUp();
    if (this.marginBelow !== undefined) this.hug(this.marginBelow);
    this.fitScrollPane();
  }

  /**
   * From now on the component is as high as its children plus a margin. Children that follow its height don't count.
   */
  hug(marginBelow: number): void {
    this.marginBelow = marginBelow;
    let lowest = 0;
    for (const { shown, growth, y, height } of this.present) {
      if (shown && !growth?.[2] && !growth?.[3]) lowest = Math.max(lowest, y + height);
    }
    this.height = lowest + marginBelow;
  }

  override find(path: string): UIObject | undefined {
    const child = this.childNamed(path);
    const dot = path.indexOf('.');
    if (child || dot < 0) return child;
    return this.childNamed(path.slice(0, dot))?.find(path.slice(dot + 1));
  }

  private childNamed(name: string): UIObject | undefined {
    this.lazyChildren?.createNamed(name);
    this.byName ??= new Map([...this.present].reverse().map(child => [child.name, child]));
    return this.byName.get(name);
  }

  override tm(path: string): UIObject;
  override tm<T extends UIObject>(path: string, type: UIClass<T>): T;
  override tm(path: string, type?: UIClass): UIObject {
    const child = this.find(path);
    if (!child) return this.reportLackingChild(path) as never;
    if (type) child.expectClass(type);
    return child;
  }

  private reportLackingChild(path: string): undefined {
    const dot = path.indexOf('.');
    const child = dot < 0 ? undefined : this.childNamed(path.slice(0, dot));
    if (child) return void child.tm(path.slice(dot + 1));
    return this.reportLacking(
      'child',
      path,
      this.children.map(({ name }) => name),
    );
  }

  // ---- Controllers and transitions

  override tmc(name: string): Controller {
    return (
      this.controllers.get(name) ?? (this.reportLacking('controller', name, this.controllers.keys()) as never)
    );
  }

  override tmt(name: string): Transition {
    return (
      this.transitions.get(name) ?? (this.reportLacking('transition', name, this.transitions.keys()) as never)
    );
  }

  addController(name: string, pages: readonly string[]): Controller {
    const controller = new Controller(name, pages, this);
    this.controllers.set(name, controller);
    return controller;
  }

  /** Applies the pages of a controller to the children. Default: of all controllers. */
  showPage(changed?: Controller): void {
    for (const effects of this.pageEffects.values()) effects.apply(this.controllers, changed);
    this.lazyChildren?.createVisible();
  }

  /** From now on a tap on this component selects a page of the parent's controller. */
  selectPageOnTap(controller: Controller, page: string): void {
    this.opaque = true;
    this.picked = () => controller.setSelectedPage(page);
  }

  protected override handleEvent(event: UIEvent): void {
    if (event.type === 'click') this.picked?.();
    this.scrollPane?.handleEvent(event);
  }

  /** Applies the design's properties of the component itself, before its children exist. */
  build(design: ComponentData): void {
    if (design.overflow) this.setOverflow(design.overflow);
    if (design.skin) this.setBackground(new Shape(design.skin, design.quality, design.hue));
    for (const [name, data] of Object.entries(design.transitions ?? {})) {
      this.transitions.set(name, new Transition(name, data, this));
    }
  }

  /**
   * Restarts the entrance animations of the component and its children, because they started while it was still hidden.
   */
  playEntrances(): void {
    for (const transition of this.transitions.values()) transition.playEntrance();
    for (const child of this.present) if (child instanceof Component) child.playEntrances();
  }

  private setOverflow(overflow: Overflow): void {
    this.clip();
    if (overflow === 'hidden') return;
    this.makeScrollable({ x: overflow !== 'scroll-y', y: overflow !== 'scroll-x' });
  }

  /** Sets lines of children that are arranged again whenever a child changes its size or visibility. */
  setLines(lines: readonly Line[]): void {
    this.lines = lines;
    this.lineUp();
  }

  private lineUp(): void {
    for (const line of this.lines) line.lineUp();
  }

  /** Called once when the component is built. Subclasses look up their children here. */
  setupAfterAdd(): void {}

  // ---- Clipping and scrolling

  /** Cuts off what lies outside of a box. Default: the component's own box. */
  protected clip(box: Clipped = this): void {
    this.clipped = true;
    this.view.addEffect(new RectClip(box));
  }

  /** Makes the children scrollable. Call it before adding any. */
  protected makeScrollable(directions: { x: boolean; y: boolean }): ScrollPane {
    // A clipped area is drawn separately anyway. As a render group, its changes don't affect the rest of the screen.
    this.content = this.view.addChild(new Container({ isRenderGroup: this.clipped }));
    this.scrollPane = new ScrollPane(this, this.content, directions);
    return this.scrollPane;
  }

  /** Updates the size of the scrollable content. */
  protected fitScrollPane(): void {
    if (!this.scrollPane) return;
    let width = 0;
    let height = 0;
    for (const child of this.present) {
      if (!child.shown) continue;
      width = Math.max(width, child.x + child.width);
      height = Math.max(height, child.y + child.height);
    }
    this.scrollPane.setContentSize(width, height);
  }

  /** Horizontal offset of the children in a scroll pane. */
  get contentX(): number {
    return this.scrollPane ? this.content.x : 0;
  }
  get contentY(): number {
    return this.scrollPane ? this.content.y : 0;
  }

  // ---- Size and touches

  /** Whether this component handles taps on children that have no click listener. */
  get handlesChildTaps(): boolean {
    return false;
  }

  protected override resized(growthX: number, growthY: number): void {
    this.background?.setSize(this.width, this.height);
    for (const child of this.present) this.growChild(child, growthX, growthY);
    this.lineUp();
    this.fitScrollPane();
  }

  /** Adapts a child to a change of the component's size, as its `growth` says. */
  growChild(child: UIObject, growthX: number, growthY: number): void {
    if (!child.growth) return;
    const [x, width, y, height] = child.growth;
    if (width || height) child.setSize(child.width + width * growthX, child.height + height * growthY);
    if (x || y) child.setPosition(child.x + x * growthX, child.y + y * growthY);
  }

  /** A scrollable component takes touches everywhere in its box. */
  protected override listensToTouches(): boolean {
    return !!this.scrollPane || super.listensToTouches();
  }

  override hitTest(x: number, y: number): UIObject | undefined {
    if (!this.touchable || !this.shown) return undefined;
    const point = this.parentToLocal(x, y);
    const inside = this.contains(point.x, point.y);
    if (this.clipped && !inside) return undefined;
    return this.hitChildren(point.x, point.y) ?? (this.opaque && inside ? this : undefined);
  }

  /** Returns the topmost object at a point of this component's box. */
  protected hitChildren(x: number, y: number): UIObject | undefined {
    for (let i = this.present.length - 1; i >= 0; i--) {
      const hit = this.present[i].hitTest(x - this.contentX, y - this.contentY);
      if (hit) return hit;
    }
    return undefined;
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.lines = [];
    for (const transition of this.transitions.values()) transition.stop();
    this.scrollPane?.destroy();
    this.lazyChildren = undefined;
    while (this.present.length) this.present[this.present.length - 1].destroy();
    this.background?.destroy();
    super.destroy();
  }
}
