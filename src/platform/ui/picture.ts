import { Matrix, Sprite, Texture } from 'pixi.js';
import type { Quality } from '../look/colours';
import { hasDrawing, needsPieces } from '../look/drawings/drawing';
import { release } from '../look/drawings/shared-sheets';
import { pictureByName } from '../look/pictures';
import type { PageChange, PictureFit } from './design-data';
import { defineKind } from './factory';
import { Panorama } from './panorama';
import { RectClip } from './rect-clip';
import { UIObject } from './ui-object';

/**
 * A picture by name or path. Without a file it is drawn from its name.
 *
 * ```ts
 * com.tm('img_res').icon = 'res/uiIcon/道具_金币';
 * ```
 */
export class Picture extends UIObject<Sprite> {
  private address = '';
  /** Texture for the current address and size. */
  private named: Texture | undefined;
  /** Texture for the old size, which stays visible until the new one is drawn. */
  private former: Texture | undefined;
  private portraitQuality: Quality | undefined;
  private shownFit: PictureFit = 'fill';
  private wantedScaleX = 1;
  private wantedScaleY = 1;
  private pivotPointX = 0;
  private pivotPointY = 0;
  /** With the fit `cover`: the part of the picture that lies in the box. */
  private visiblePart: { view: Sprite; left: number; top: number; width: number; height: number } | undefined;

  constructor() {
    super(new Sprite(Texture.EMPTY));
  }

  override get icon(): string {
    return this.address;
  }
  override set icon(address: string) {
    if (address === this.address) return;
    this.address = address;
    this.loadPicture();
  }

  /** Whether its texture is drawn. A picture without an address counts as drawn. */
  get isDrawn(): boolean {
    return !this.address || isDrawn(this.view.texture);
  }

  /** Colour behind a portrait. Other pictures ignore it. */
  set quality(quality: Quality | undefined) {
    if (quality === this.portraitQuality) return;
    this.portraitQuality = quality;
    if (this.address) this.loadPicture();
  }

  /** Shows a texture without an address. */
  set texture(texture: Texture) {
    this.view.texture = texture;
    this.fitView();
  }

  get fit(): PictureFit {
    return this.shownFit;
  }
  set fit(fit: PictureFit) {
    this.shownFit = fit;
    if (fit === 'cover') this.cutToBox();
    this.fitView();
  }

  /** With the fit `cover` the picture is larger than its box. */
  private cutToBox(): void {
    if (this.visiblePart) return;
    this.visiblePart = { view: this.view, left: 0, top: 0, width: 0, height: 0 };
    this.view.addEffect(new RectClip(this.visiblePart));
  }

  set color(color: string) {
    this.view.tint = color;
  }

  override applyChange(change: PageChange): void {
    if (change.icon !== undefined) this.icon = change.icon;
    if (change.color) this.color = change.color;
    if (change.quality) this.quality = change.quality;
  }

  override get scaleX(): number {
    return this.wantedScaleX;
  }
  override set scaleX(value: number) {
    this.setScale(value, this.wantedScaleY);
  }

  override get scaleY(): number {
    return this.wantedScaleY;
  }
  override set scaleY(value: number) {
    this.setScale(this.wantedScaleX, value);
  }

  override setScale(x: number, y: number): void {
    this.wantedScaleX = x;
    this.wantedScaleY = y;
    this.fitView();
  }

  protected override resized(): void {
    if (this.address) this.loadPicture(true);
    else this.fitView();
  }

  protected override movePivot(x: number, y: number): void {
    this.pivotPointX = x;
    this.pivotPointY = y;
    this.fitView();
  }

  protected override localMatrix(): Matrix {
    const { x, y } = this.view.position;
    const { pivotPointX, pivotPointY, wantedScaleX, wantedScaleY } = this;
    return new Matrix().setTransform(
      x,
      y,
      pivotPointX,
      pivotPointY,
      wantedScaleX,
      wantedScaleY,
      this.view.rotation,
      0,
      0,
    );
  }

  /** @param isShown - whether the same picture is visible already, in another size */
  private loadPicture(isShown = false): void {
    const { width, height, portraitQuality: quality, named: before } = this;
    const isSeen = this.address && width && height;
    const named = isSeen ? pictureByName(this.address, { width, height, quality }) : undefined;
    this.named = named;
    if (isShown && before && named && isDrawn(this.view.texture) && !isDrawn(named)) {
      this.former ??= before;
      if (before !== this.former) release(before);
      named.once('update', () => {
        if (this.named === named) this.showNamed();
      });
      this.fitView();
      return;
    }
    this.showNamed();
    // Released last, so that a texture that stays in use isn't drawn again.
    if (before) release(before);
  }

  private showNamed(): void {
    this.texture = this.named ?? Texture.EMPTY;
    this.releaseFormer();
  }

  private releaseFormer(): void {
    if (this.former) release(this.former);
    this.former = undefined;
  }

  override destroy(): void {
    super.destroy();
    if (this.named) release(this.named);
    this.named = undefined;
    this.releaseFormer();
  }

  /** The sprite's own scale also sets its size, so the scale of this object is stored separately. */
  private fitView(): void {
    const { texture } = this.view;
    if (!texture.width || !texture.height) return;
    const fillX = this.width / texture.width;
    const fillY = this.height / texture.height;
    const even = { contain: Math.min(fillX, fillY), cover: Math.max(fillX, fillY), none: 1 };
    const shareX = this.shownFit === 'fill' ? fillX : even[this.shownFit];
    const shareY = this.shownFit === 'fill' ? fillY : even[this.shownFit];
    this.view.scale.set(shareX * this.wantedScaleX, shareY * this.wantedScaleY);
    const marginX = (this.width - shareX * texture.width) / 2;
    const marginY = (this.height - shareY * texture.height) / 2;
    this.view.pivot.set((this.pivotPointX - marginX) / shareX, (this.pivotPointY - marginY) / shareY);
    if (!this.visiblePart) return;
    this.visiblePart.left = -marginX / shareX;
    this.visiblePart.top = -marginY / shareY;
    this.visiblePart.width = this.width / shareX;
    this.visiblePart.height = this.height / shareY;
  }
}

const isDrawn = (texture: Texture): boolean => texture.source !== Texture.EMPTY.source;

defineKind('picture', data => {
  if (hasDrawing(data.icon) && needsPieces(data.icon)) return new Panorama(data.icon);
  const picture = new Picture();
  if (data.fit) picture.fit = data.fit;
  if (data.color) picture.color = data.color;
  picture.icon = data.icon;
  return picture;
});
