/*
 * Draws a box from the pieces that the skin supplies for a style, height, quality and hue, with
 * one sprite per piece. A new style, quality or height fetches the pieces again, and a new width
 * only places the sprites anew. Sprites are kept if the new pieces have the same form, otherwise
 * they are replaced.
 */
import { Container, NineSliceSprite, Sprite, TilingSprite } from 'pixi.js';
import type { Quality } from '../look/colours';
import { type SkinName, type SkinPiece, skinPieces } from '../look/skin';
import type { PageChange } from './design-data';
import { UIObject } from './ui-object';

/** A box in a style of the skin, such as a panel or the background of a button. It can have any size. */
export class Shape extends UIObject {
  /**
   * Piece and sprite share an index in `view.children`, so nothing else may add children to the
   * view. Empty until the first drawing.
   */
  private pieces: readonly SkinPiece[] = [];

  constructor(
    private current: SkinName,
    private currentQuality?: Quality,
    readonly hue?: number,
  ) {
    super(new Container());
  }

  get skin(): SkinName {
    return this.current;
  }
  set skin(skin: SkinName) {
    if (skin === this.current) return;
    this.current = skin;
    this.redraw();
  }

  get quality(): Quality | undefined {
    return this.currentQuality;
  }
  set quality(quality: Quality | undefined) {
    if (quality === this.currentQuality) return;
    this.currentQuality = quality;
    this.redraw();
  }

  override applyChange(change: PageChange): void {
    if (change.skin) this.skin = change.skin;
    // A change can carry `quality: undefined` to clear the quality, hence the test for the key
    // rather than the value.
    if ('quality' in change) this.quality = change.quality;
  }

  private redraw(): void {
    const { height, currentQuality: quality, hue, pieces: before } = this;
    this.pieces = skinPieces(this.current, { height, quality, hue });
    if (haveSameForm(this.pieces, before)) {
      this.pieces.forEach(({ texture }, index) => {
        (this.view.children[index] as Sprite).texture = texture;
      });
    } else {
      for (const sprite of this.view.removeChildren()) sprite.destroy();
      for (const piece of this.pieces) this.view.addChild(spriteOf(piece));
    }
    this.place();
  }

  /**
   * The first call draws even if only the width has grown, since there are no pieces yet.
   */
  protected override resized(_growthX: number, growthY: number): void {
    // Some styles are drawn differently for each height.
    if (growthY || !this.pieces.length) this.redraw();
    else this.place();
  }

  private place(): void {
    this.pieces.forEach(({ place, margin }, index) => {
      // A piece without `place` fills the box. With a margin of 5, a box of 100 × 40 gets a sprite
      // of 110 × 50 at (-5, -5).
      const box = place?.(this.width, this.height) ?? { x: 0, y: 0, width: this.width, height: this.height };
      const sprite = this.view.children[index] as Sprite;
      sprite.position.set(box.x - margin, box.y - margin);
      sprite.setSize(box.width + 2 * margin, box.height + 2 * margin);
    });
  }
}

/** Whether the same sprites can show both, so that only the textures change. Qualities mostly differ only in colour. */
function haveSameForm(some: readonly SkinPiece[], others: readonly SkinPiece[]): boolean {
  if (some === others) return true;
  // These values decide the sprite's class and its fixed borders, which a new texture alone can't
  // change.
  const formOf = ({ slices, margin, tiled }: SkinPiece) => `${slices} ${margin} ${tiled}`;
  return some.length === others.length && some.every((piece, at) => formOf(piece) === formOf(others[at]));
}

function spriteOf({ texture, slices, margin, tiled }: SkinPiece): Sprite | NineSliceSprite | TilingSprite {
  if (tiled) return new TilingSprite({ texture });
  if (!slices) return new Sprite(texture);
  // Borders count from the texture's edge, so a slice of 20 with a margin of 4 keeps 24 pixels
  // unstretched.
  const [left, top, right, bottom] = slices;
  return new NineSliceSprite({
    texture,
    leftWidth: left + margin,
    topHeight: top + margin,
    rightWidth: right + margin,
    bottomHeight: bottom + margin,
  });
}
