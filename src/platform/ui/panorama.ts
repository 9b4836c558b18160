import { Container, Sprite, type Texture } from 'pixi.js';
import { boxOf } from '../look/drawings/art-folders';
import { drawingPieces } from '../look/drawings/drawing';
import { release } from '../look/drawings/shared-sheets';
import { UIObject } from './ui-object';

/** A drawing that is too wide for one texture, such as a street. Designs use it like any other picture. */
export class Panorama extends UIObject {
  private readonly pieces: readonly Texture[];
  /** Contains the pieces in their drawn size. */
  private readonly scenery = new Container();

  constructor(private readonly address: string) {
    super(new Container());
    this.pieces = drawingPieces(address);
    for (const piece of this.pieces) this.scenery.addChild(new Sprite(piece));
    this.view.addChild(this.scenery);
  }

  override get icon(): string {
    return this.address;
  }

  protected override resized(): void {
    const [x, y, width, height] = boxOf(this.address);
    const [scaleX, scaleY] = [this.width / width, this.height / height];
    this.scenery.scale.set(scaleX, scaleY);
    this.scenery.position.set(-x * scaleX, -y * scaleY);
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.pieces.forEach(release);
  }
}
