import { Container } from 'pixi.js';
import { Controller } from './controller';
import type { ComponentData, Overflow, PageChange } from './design-data';
import type { LaterChildren } from './later-children';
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
  /** Those of its children that were made, in drawing order, the lowest first. */
  readonly present: UIObject[] = [];
  readonly controllers = new Map<string, Controller>();
  readonly transitions = new Map<string, Transition>();

  /** What pages do to the children that they concern. */
  readonly pageEffects = new Map<UIObject, PageEffects>();

  /** Its other children, if there are any. */
  later: LaterChildren | undefined;

  /** Whether what stands out of its box is cut off. */
  clipped = false;

  /** Present when the children can be scrolled. */
  scrollPane: ScrollPane | undefined;

  /** Where the children's views are: the own view, unless a scroll pane puts another in between. */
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

  /** All its children in drawing order, the lowest first. */
  get children(): readonly UIObject[] {
    this.makeLater();
    return this.present;
  }

  private makeLater(): void {
    this.later?.makeAll();
    this.later = undefined;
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

  /** Adds a child on top of those with the same sorting order, or moves it there from wherever it is. */
  addChild<T extends UIObject>(child: T): T {
    return this.insert(child, this.present.length);
  }

  /** As {@link addChild}, below the child that stands at `index`, as far as the sorting orders allow. */
  addChildAt<T extends UIObject>(child: T, index: number): T {
    this.makeLater();
    return this.insert(child, index);
  }

  /** As {@link addChildAt}, counting only those that were made. */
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
    this.later = undefined;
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

  /** Whether a ground of its own lies behind its children. */
  get hasGround(): boolean {
    return !!this.background;
  }

  /** Puts an object behind all children, as large as the component. It doesn't count as a child. */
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

  /** Told when a child was added, removed, resized, shown or hidden. */
  childChanged(): void {
    this.lineUp();
    if (this.marginBelow !== undefined) this.hug(this.marginBelow);
    this.fitScrollPane();
  }

  /** From now on it is as high as its children reach, with a margin. Those that follow its height have no say. */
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
    this.later?.makeNamed(name);
    this.byName ??= new Map([...this.present].reverse().map(child => [child.name, child]));
    return this.byName.get(name);
  }

  override tm(path: string): UIObject;
  override tm<T extends UIObject>(path: string, type: UIClass<T>): T;
  override tm(path: string, type?: UIClass): UIObject {
    const child = this.find(path);
    if (!child) return this.lackingChild(path) as never;
    if (type) child.expectClass(type);
    return child;
  }

  private lackingChild(path: string): undefined {
    const dot = path.indexOf('.');
    const child = dot < 0 ? undefined : this.childNamed(path.slice(0, dot));
    if (child) return void child.tm(path.slice(dot + 1));
    return this.lacking(
      'child',
      path,
      this.children.map(({ name }) => name),
    );
  }

  // ---- Controllers and transitions

  override tmc(name: string): Controller {
    return this.controllers.get(name) ?? (this.lacking('controller', name, this.controllers.keys()) as never);
  }

  override tmt(name: string): Transition {
    return this.transitions.get(name) ?? (this.lacking('transition', name, this.transitions.keys()) as never);
  }

  addController(name: string, pages: readonly string[]): Controller {
    const controller = new Controller(name, pages, this);
    this.controllers.set(name, controller);
    return controller;
  }

  /** Brings the children in line with a controller's page; with all controllers when none is given. */
  showPage(changed?: Controller): void {
    for (const effects of this.pageEffects.values()) effects.apply(this.controllers, changed);
    this.later?.makeSeen();
  }

  /** Lets a tap on this component select a page of a controller of its parent. */
  pickPage(controller: Controller, page: string): void {
    this.opaque = true;
    this.picked = () => controller.setSelectedPage(page);
  }

  protected override heard(event: UIEvent): void {
    if (event.type === 'click') this.picked?.();
    this.scrollPane?.heard(event);
  }

  /** Takes in what the design says of the component itself, before its children exist. */
  build(design: ComponentData): void {
    if (design.overflow) this.setOverflow(design.overflow);
    if (design.skin) this.setBackground(new Shape(design.skin, design.quality, design.hue));
    for (const [name, data] of Object.entries(design.transitions ?? {})) {
      this.transitions.set(name, new Transition(name, data, this));
    }
  }

  /** Lets all that it is made of come in as when it was made: nobody may have seen that. */
  playEntrances(): void {
    for (const transition of this.transitions.values()) transition.playEntrance();
    for (const child of this.present) if (child instanceof Component) child.playEntrances();
  }

  private setOverflow(overflow: Overflow): void {
    this.clip();
    if (overflow === 'hidden') return;
    this.makeScrollable({ x: overflow !== 'scroll-y', y: overflow !== 'scroll-x' });
  }

  /** From now on these lines of children close up whenever a child changes its size or visibility. */
  keepLinedUp(lines: readonly Line[]): void {
    this.lines = lines;
    this.lineUp();
  }

  private lineUp(): void {
    for (const line of this.lines) line.lineUp();
  }

  /** Called once when all children exist: where a class looks them up. */
  setupAfterAdd(): void {}

  // ---- What is larger than the box

  /** Cuts off what stands out of the box, or of another one. */
  protected clip(box: Clipped = this): void {
    this.clipped = true;
    this.view.addEffect(new RectClip(box));
  }

  /** Lets the children be scrolled. To be called before there are any. */
  protected makeScrollable(directions: { x: boolean; y: boolean }): ScrollPane {
    // A clip is drawn apart anyway: as a group of its own, what moves and comes in there leaves the rest alone.
    this.content = this.view.addChild(new Container({ isRenderGroup: this.clipped }));
    this.scrollPane = new ScrollPane(this, this.content, directions);
    return this.scrollPane;
  }

  /** Tells the scroll pane how much there is to scroll. */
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

  /** How far the children are shifted by the scroll pane. */
  get contentX(): number {
    return this.scrollPane ? this.content.x : 0;
  }
  get contentY(): number {
    return this.scrollPane ? this.content.y : 0;
  }

  // ---- Size and touches

  /** Whether a tap on a child that has no use for it is heard here as one on that child. */
  get hearsTapsOnChildren(): boolean {
    return false;
  }

  protected override resized(growthX: number, growthY: number): void {
    this.background?.setSize(this.width, this.height);
    for (const child of this.present) this.letGrow(child, growthX, growthY);
    this.lineUp();
    this.fitScrollPane();
  }

  /** Lets a child follow what was added to the component's size. */
  letGrow(child: UIObject, growthX: number, growthY: number): void {
    if (!child.growth) return;
    const [x, width, y, height] = child.growth;
    if (width || height) child.setSize(child.width + width * growthX, child.height + height * growthY);
    if (x || y) child.setPosition(child.x + x * growthX, child.y + y * growthY);
  }

  /** What can be scrolled takes fingers everywhere in its box. */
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

  /** The topmost child's part at a point of this component's own box. */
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
    this.later = undefined;
    while (this.present.length) this.present[this.present.length - 1].destroy();
    this.background?.destroy();
    super.destroy();
  }
}
