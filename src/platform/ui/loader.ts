/*
 * Holds one piece of content at a time, either a component or a picture, and keeps it at the
 * loader's own size. Setting an address creates the content and hands it to `show`, which destroys
 * the previous one. Content made elsewhere takes the same path, so the loader owns whatever it
 * shows.
 */
import { Container } from 'pixi.js';
import type { PictureFit } from './design-data';
import { createObject, defineKind } from './factory';
import { Picture } from './picture';
import { UIObject } from './ui-object';

/**
 * Shows the component at a `ui://` address, or else a picture.
 *
 * ```ts
 * com.tm('loader_ani', Loader).url = 'ui://武将/组件_升星成功';
 * ```
 */
export class Loader extends UIObject {
  private address = '';
  private shownFit: PictureFit = 'fill';
  private shownContent: UIObject | undefined;

  constructor() {
    super(new Container());
  }

  get url(): string {
    return this.address;
  }
  set url(address: string) {
    // Setting the same address again keeps the current content instead of creating it anew.
    if (address === this.address) return;
    this.address = address;
    this.show(address ? this.load(address) : undefined);
  }

  override get icon(): string {
    return this.url;
  }
  override set icon(address: string) {
    this.url = address;
  }

  get fit(): PictureFit {
    return this.shownFit;
  }
  set fit(fit: PictureFit) {
    // Kept even while a component or nothing is shown, because `load` gives it to the next
    // picture.
    this.shownFit = fit;
    if (this.shownContent instanceof Picture) this.shownContent.fit = fit;
  }

  /** The current {@link Picture} or component. */
  get content(): UIObject | undefined {
    return this.shownContent;
  }

  /**
   * Shows an object that was created elsewhere. The loader destroys it when it shows something else or is destroyed.
   */
  show(content: UIObject | undefined): void {
    this.shownContent?.destroy();
    this.shownContent = content;
    if (!content) return;
    this.view.addChild(content.view);
    // The loader may have got its size long before, so new content has to be fitted right away.
    this.resized();
  }

  override hitTest(x: number, y: number): UIObject | undefined {
    if (!this.touchable || !this.shown) return undefined;
    const point = this.parentToLocal(x, y);
    // Content is asked first, so that its own parts can be hit. Otherwise the loader itself is
    // tested.
    return this.shownContent?.hitTest(point.x, point.y) ?? super.hitTest(x, y);
  }

  protected override resized(): void {
    this.shownContent?.setSize(this.width, this.height);
  }

  private load(address: string): UIObject {
    const component = address.startsWith('ui://') ? createObject(address) : undefined;
    if (component) return component;
    const picture = new Picture();
    picture.fit = this.shownFit;
    picture.icon = address;
    return picture;
  }

  override destroy(): void {
    this.show(undefined);
    super.destroy();
  }
}

defineKind('loader', data => {
  const loader = new Loader();
  if (data.fit) loader.fit = data.fit;
  loader.url = data.url;
  return loader;
});
